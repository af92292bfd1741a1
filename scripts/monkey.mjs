// Presses at random in the browser build. `npm run monkey -- <first seed> [walks]` repeats a run.
import { randomInt } from 'node:crypto';
import { ensurePackages, run } from './lib/run.mjs';

const [seed = String(randomInt(1_000_000_000)), walks = '32'] = process.argv.slice(2);

ensurePackages();
run('node', ['scripts/export.mjs']);
console.log(`${walks} walks from seed ${seed}`);
const options = ['--testRegex=monkey/walks', '--testTimeout=3600000', '--maxConcurrency=4'];
run('jest', ['--config=e2e/jest.config.js', ...options], { env: { MONKEY_SEED: seed, MONKEY_WALKS: walks } });
