/** A line with round ends in a square of 100: colour, radius, then x and y of each point. One point is a dot. */
export type Stroke = readonly [color: string, radius: number, ...coordinates: number[]];

const [sky, blue, green, sun, rose, white] = [
  '#dff2fd',
  '#137cc3',
  '#52c975',
  '#f7b538',
  '#ff8282',
  '#ffffff',
];
const disc: Stroke = [sky, 48, 50, 50];

/** Each on a pale disc, so that it stands as well on a dark page as on a light one. */
export const drawings = {
  scale: [disc, [green, 6, 30, 68, 30, 60], [sun, 6, 50, 68, 50, 46], [rose, 6, 70, 68, 70, 32]],
  words: [
    disc,
    [blue, 17, 36, 46, 64, 46],
    [blue, 4, 40, 58, 32, 73, 50, 60],
    [white, 4, 36, 46],
    [white, 4, 50, 46],
    [white, 4, 64, 46],
  ],
  cup: [
    disc,
    [blue, 3, 62, 50, 73, 50, 76, 56, 73, 62, 62, 62],
    [blue, 10, 37, 52, 37, 64, 55, 64, 55, 52, 37, 52],
    [rose, 2, 40, 34, 37, 29, 40, 23],
    [rose, 2, 53, 34, 50, 29, 53, 23],
  ],
  list: [
    disc,
    [green, 3, 25, 34, 30, 39, 38, 29],
    [green, 3, 25, 52, 30, 57, 38, 47],
    [sun, 4, 31, 69],
    [blue, 3, 48, 34, 72, 34],
    [blue, 3, 48, 52, 72, 52],
    [blue, 3, 48, 69, 64, 69],
  ],
  people: [
    disc,
    [rose, 8, 37, 36],
    [rose, 12, 37, 60, 37, 66],
    [blue, 8, 63, 36],
    [blue, 12, 63, 60, 63, 66],
  ],
  sprout: [disc, [green, 2.5, 50, 74, 50, 52], [green, 6, 57, 49, 65, 43], [blue, 3, 32, 76, 68, 76]],
  plant: [
    disc,
    [green, 2.5, 50, 74, 50, 38],
    [green, 6, 57, 37, 65, 30],
    [green, 6, 43, 53, 34, 46],
    [blue, 3, 32, 76, 68, 76],
  ],
  flower: [
    disc,
    [green, 2.5, 50, 74, 50, 40],
    [green, 5, 56, 62, 64, 57],
    [rose, 7, 50, 25, 50, 43],
    [rose, 7, 41, 34, 59, 34],
    [sun, 6, 50, 34],
    [blue, 3, 32, 76, 68, 76],
  ],
} satisfies Record<string, readonly Stroke[]>;

export type DrawingName = keyof typeof drawings;
