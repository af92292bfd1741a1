/** The timeline's series, by the class of their drawing. The page draws with these, the switches show them. */
export const seriesColors = {
  pathline: '#1f8ac8',
  trendline: '#bbbbbb',
  dailyhighline: '#ff6464',
  dailylowline: '#62f162',
  'secondary-pathline': '#82c1ac',
  'secondary-trendline': '#bfddf7',
} as const;

export type SeriesKey = keyof typeof seriesColors;
