/** From Android 14 on, large letters grow less than small ones. For each size in the first row: what it becomes. */
const sizesAt: Readonly<Record<number, readonly number[]>> = {
  1: [8, 10, 12, 14, 18, 20, 24, 30, 100],
  1.15: [9.2, 11.5, 13.8, 16.4, 19.8, 21.8, 25.2, 30, 100],
  1.3: [10.4, 13, 15.6, 18.8, 21.6, 23.6, 26.4, 30, 100],
  1.5: [12, 15, 18, 22, 24, 26, 28, 30, 100],
  1.8: [14.4, 18, 21.6, 24.4, 27.6, 30.8, 32.8, 34.8, 100],
  2: [16, 20, 24, 26, 30, 34, 36, 38, 100],
};

/** The size that letters get when the user's settings ask for larger or smaller ones. */
export function enlarge(size: number, fontScale: number): number {
  const from = sizesAt[1]!;
  const to = sizesAt[fontScale];
  const next = from.findIndex((stop) => size <= stop);
  if (!to || next < 1) return size * fontScale;
  const share = (size - from[next - 1]!) / (from[next]! - from[next - 1]!);
  return to[next - 1]! + (to[next]! - to[next - 1]!) * share;
}
