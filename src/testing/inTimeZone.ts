import { runInThisContext } from 'node:vm';

const environment = runInThisContext('process.env') as NodeJS.ProcessEnv;

/** For tests: runs them as on a device in that zone. Jest's own `process.env` is a copy that no clock heeds. */
export function inTimeZone<Result>(zone: string, run: () => Result): Result {
  const before = environment.TZ;
  environment.TZ = zone;
  try {
    return run();
  } finally {
    if (before === undefined) delete environment.TZ;
    else environment.TZ = before;
  }
}
