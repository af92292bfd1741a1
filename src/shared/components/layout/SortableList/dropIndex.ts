/** How far a row travels from its place to another one. */
function distanceTo(heights: readonly number[], from: number, to: number): number {
  const passed = to > from ? heights.slice(from + 1, to + 1) : heights.slice(to, from);
  return Math.sign(to - from) * passed.reduce((sum, height) => sum + height, 0);
}

/** The place nearest to where a row is held. A row without height is drawn elsewhere and gives up no place. */
export function dropIndex(heights: readonly number[], from: number, distance: number): number {
  const missedBy = (to: number) => Math.abs(distanceTo(heights, from, to) - distance);
  return heights.reduce(
    (best, height, to) => (height > 0 && missedBy(to) < missedBy(best) ? to : best),
    from,
  );
}
