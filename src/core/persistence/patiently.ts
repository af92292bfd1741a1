import { pause } from '../pause';

const pauses = [50, 250, 1000];

/** Tries again after a growing pause: storages are busy or locked for a moment now and then. */
export async function patiently<Result>(call: () => Promise<Result>): Promise<Result> {
  for (const milliseconds of pauses) {
    try {
      return await call();
    } catch (error) {
      console.log('Trying the storage again', (error as Error).name);
      await pause(milliseconds);
    }
  }
  return call();
}
