// Opens every screen on phones that differ in width, language and size of letters, and fails when one of them shows
// something that can't be read or pressed.
import { once } from 'node:events';
import { text } from 'node:stream/consumers';
import { buildPhone, phoneCommand } from './lib/phone.mjs';
import { start } from './lib/run.mjs';

const phones = ['360', '320'].flatMap((width) =>
  ['en', 'de'].flatMap((language) =>
    ['1', '1.3'].map((font) => ['--width', width, '--language', language, '--font', font]),
  ),
);

await buildPhone();
/** Each fault with the phones that show it. */
const faults = new Map();
await Promise.all(phones.map(check));
for (const [fault, shownOn] of faults) {
  console.log(`${fault}\n  ${shownOn.length === phones.length ? 'on all phones' : shownOn.join('\n  ')}`);
}
console.log(`${phones.length} phones, ${faults.size} faults`);
process.exitCode = faults.size && 1;

async function check(options) {
  // Each phone takes over the globals of its process.
  const phone = start('node', [phoneCommand('check'), ...options], { stdio: ['ignore', 'pipe', 'inherit'] });
  const [output, [code]] = await Promise.all([text(phone.stdout), once(phone, 'close')]);
  const lines = output.split('\n').filter(Boolean);
  if (code !== 0 && lines.length === 0) lines.push('The phone has crashed');
  for (const line of new Set(lines)) faults.set(line, [...(faults.get(line) ?? []), options.join(' ')]);
}
