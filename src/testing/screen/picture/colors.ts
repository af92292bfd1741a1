/** React Native sends colours as numbers. */
export function cssColor(color: number): string {
  const [blue, green, red, alpha] = [0, 8, 16, 24].map((shift) => (color >>> shift) & 255);
  return `rgba(${red},${green},${blue},${alpha! / 255})`;
}

export const black = 0xff000000;
