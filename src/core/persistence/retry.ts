import { pause } from '../pause';

const pauses = [50, 250, 1000];

/** Retries with growing delays, because a storage can be briefly busy or locked. */
export async function retry<Result>(call: () => Promise<Result>): Promise<Result> {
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
