// Opens every screen on a tablet, and on phones that differ in width, language and size of letters. It fails when one
// of them shows something that can't be read or pressed.
import { once } from 'node:events';
import { text } from 'node:stream/consumers';
import { buildPhone, phoneCommand } from './lib/phone.mjs';
import { start } from './lib/run.mjs';

const phones = ['360', '320'].flatMap((width) =>
  ['en', 'de'].flatMap((language) =>
    ['1', '1.3'].map((font) => ['--width', width, '--language', language, '--font', font]),
  ),
);
const devices = [...phones, ['--width', '800', '--height', '1280', '--language', 'de']];

await buildPhone();
/** Each fault with the screens and the devices that show it. */
const faults = new Map();
await Promise.all(devices.map(check));
for (const [fault, { screens, shownOn }] of faults) {
  const others = screens.size > 1 ? ` and ${screens.size - 1} more` : '';
  console.log(`${fault}\n  ${[...screens][0]}${others}\n  ${[...shownOn].join('\n  ')}`);
}
console.log(`${devices.length} devices, ${faults.size} faults`);
process.exitCode = faults.size && 1;

async function check(options) {
  // Each phone takes over the globals of its process. More room for short-lived objects saves it a tenth of its time.
  const phone = start('node', ['--max-semi-space-size=64', phoneCommand('check'), ...options], {
    stdio: ['ignore', 'pipe', 'inherit'],
    timeout: 600_000,
  });
  const [output, [code]] = await Promise.all([text(phone.stdout), once(phone, 'close')]);
  const lines = output.split('\n').filter(Boolean);
  if (code !== 0 && lines.length === 0) lines.push('The phone has crashed, or it hangs');
  for (const line of lines) {
    const [fault, screen = ''] = line.split('\t');
    const { screens, shownOn } = faults.get(fault) ?? { screens: new Set(), shownOn: new Set() };
    faults.set(fault, { screens: screens.add(screen), shownOn: shownOn.add(options.join(' ')) });
  }
}
