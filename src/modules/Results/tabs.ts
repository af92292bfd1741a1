/** The ways to look at the results, in the order of the tab bar. */
export const resultsTabs = ['insights', 'timeline', 'charts', 'calendar', 'records'] as const;

export type ResultsTab = (typeof resultsTabs)[number];

/** The tab that a route's parameter asks for; a link may have named anything. */
export function toResultsTab(parameter: unknown): ResultsTab {
  return resultsTabs.find((tab) => tab === parameter) ?? 'insights';
}
