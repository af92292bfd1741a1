/**
 * The timeline's series, by the class of their drawing. The page draws with these, the switches show them, and
 * each stands out against the cards of both themes.
 */
export const seriesColors = {
  pathline: '#1f8ac8',
  trendline: '#8a8a8a',
  dailyhighline: '#f25555',
  dailylowline: '#4f9e1c',
  'secondary-pathline': '#2f9a8c',
  'secondary-trendline': '#8c8ad6',
} as const;

export type SeriesKey = keyof typeof seriesColors;
