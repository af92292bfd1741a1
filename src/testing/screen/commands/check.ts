// Opens every screen on one phone, and prints what can't be read or pressed, each with its place after a tab.
import { findFaults } from '../faults/findFaults';
import { openFolded } from '../openFolded';
import { openAllScreens } from '../openScreens';
import { startApp } from '../startApp';
import { becomeNext, users } from '../users';
import { readOptions } from './options';
import { run } from './run';

run(async (print) => {
  const app = await startApp(readOptions().phone);
  const opened = new Set<string>();
  for (const user of users) {
    await becomeNext(app, user);
    await openAllScreens(app, async (path) => {
      const look = () => {
        for (const fault of findFaults(app.screen)) print(`${fault}\t${path.join('/')} (${user})`);
      };
      look();
      // A guest's screens have nothing to open that a patient's haven't, and some screens have several routes.
      const name = path.at(-1)!;
      if (user === 'guest' || opened.has(name)) return;
      opened.add(name);
      await openFolded(app, look);
    });
  }
  app.crashes.forEach(print);
});
