// Runs the sync's random steps at length. `npm run soak -- <seed> [steps]` repeats a run.
import { randomInt } from 'node:crypto';
import { ensurePackages, run } from './lib/run.mjs';

const [seed = String(randomInt(1_000_000_000)), steps = '10000'] = process.argv.slice(2);

ensurePackages();
console.log(`${steps} steps with seed ${seed}`);
run('jest', ['--silent', 'src/modules/Sync/randomSteps.slow.test.ts'], {
  env: { SOAK_SEED: seed, SOAK_STEPS: steps },
});
