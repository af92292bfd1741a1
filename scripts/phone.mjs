// Shows the Android app on a phone made of Node. `npm run phone -- common/settings --width 320` draws that screen;
// docs/add-a-screen.md tells more.
import { buildPhone, phoneCommand } from './lib/phone.mjs';
import { ensurePackages, run } from './lib/run.mjs';

ensurePackages();
console.log('Building the app …');
await buildPhone();
run('node', [phoneCommand('phone'), ...process.argv.slice(2)]);
