import { runInThisContext } from 'node:vm';

const environment = runInThisContext('process.env') as NodeJS.ProcessEnv;

/**
 * For tests: runs them as on a device in that zone, until a promise that they return is settled. Jest's own
 * `process.env` is a copy that no clock heeds.
 */
export function inTimeZone<Result>(zone: string, run: () => Result): Result {
  const before = environment.TZ;
  const restore = () => {
    environment.TZ = before;
  };
  environment.TZ = zone;
  let result: Result | undefined;
  try {
    result = run();
  } finally {
    if (!(result instanceof Promise)) restore();
  }
  return result instanceof Promise ? (result.finally(restore) as Result) : result;
}
