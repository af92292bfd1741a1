/**
 * Answers the same id at each call, so tests can compare results that contain it.
 */
export function uniqueId(): string {
  return '00c0ffee';
}
