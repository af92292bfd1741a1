/** The device's offset from UTC at an instant, in ms east of UTC. */
export function getOffset(instant: number): number {
  return -new Date(instant).getTimezoneOffset() * 60_000;
}
