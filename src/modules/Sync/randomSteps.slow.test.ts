/*
 * Plays seeded worlds of random steps and, when one fails, throws its log, the stack and the
 * command that repeats it.
 */
import { crashReporter } from '@/core/reporting/crashReporter';
import { stopTheClock } from '@/testing/server/twoPhones';
import { World } from '@/testing/soak/World';

const STEPS_BETWEEN_CHECKS = 50;
const STEPS_IN_A_WORLD = 250;

const firstSeed = Number(process.env.SOAK_SEED ?? 1);
/**
 * Rounded up, so the default 500 steps give two worlds with seeds 1 and 2, and 501 would give
 * three.
 */
const worlds = Math.ceil(Number(process.env.SOAK_STEPS ?? 500) / STEPS_IN_A_WORLD);
const seeds = Array.from({ length: worlds }, (_, world) => firstSeed + world);

beforeEach(stopTheClock);
afterEach(() => jest.clearAllTimers());

test.each(seeds)(
  'three phones lose, double and mix up nothing, whatever happens with seed %i',
  async (seed) => {
    const world = await World.create(seed);
    // Reports land in the world's own log, so a failure shows them among the steps that led to
    // them.
    jest
      .spyOn(crashReporter, 'notify')
      .mockImplementation((report) => world.log.push(`  reported: ${report}`));
    try {
      // Five rounds of 50 steps fill a world of 250.
      for (let steps = 0; steps < STEPS_IN_A_WORLD; steps += STEPS_BETWEEN_CHECKS)
        await world.play(STEPS_BETWEEN_CHECKS);
    } catch (failure) {
      const reason = failure instanceof Error ? failure.stack : JSON.stringify(failure);
      const repeat = `npm run soak -- ${seed} ${STEPS_IN_A_WORLD}`;
      throw new Error([...world.log, reason, `To repeat: ${repeat}`].join('\n'), { cause: failure });
    } finally {
      world.close();
    }
  },
);
