// Draws screens to pictures, or lets the app be used by hand. `npm run phone` starts it.
import { mkdirSync, writeFileSync } from 'node:fs';
import { findFaults } from '../faults/findFaults';
import { openAllScreens, openScreen } from '../openScreens';
import { draw } from '../picture/draw';
import { startApp } from '../startApp';
import { becomeNext, type UserName, users } from '../users';
import { readOptions } from './options';
import { run } from './run';
import { walk } from './walk';

const folder = 'dist/phone/pictures';

run(async (print) => {
  // The screens must come before the user here, since the default user is worked out from them.
  const { phone, screens, user = userFor(screens), walks } = readOptions();
  const app = await startApp(phone);
  // With the wanted user at place 1, the slice holds places 0 and 1: the app goes through the
  // earlier users first.
  for (const next of users.slice(0, users.indexOf(user) + 1)) await becomeNext(app, next);

  function picture(name: string): void {
    mkdirSync(folder, { recursive: true });
    // A slash would ask for a folder that mkdirSync hasn't made, so "menu/settings" becomes
    // "menu-settings.png".
    const file = `${folder}/${name.replaceAll('/', '-')}.png`;
    writeFileSync(file, draw(app.screen, { keyboardHeight: app.user.keyboard.height }));
    print([file, ...findFaults(app.screen)].join('\n  '));
  }
  for (const screen of screens) {
    const isOpen = await openScreen(app, screen.split('/'));
    if (!isOpen) print(`${screen} didn't stay open`);
    picture(screen);
  }
  // This resolves as soon as the server listens, and the open server then keeps the process
  // running.
  if (walks) await walk(app, picture, print);
  else if (screens.length === 0) await openAllScreens(app, (path) => picture(path.join('/')));
  [...app.crashes, ...app.log].forEach(print);
});

/** Only somebody new sees the introduction. */
function userFor(screens: readonly string[]): UserName {
  return screens.some((screen) => screen.startsWith('intro')) ? 'newcomer' : 'patient';
}
