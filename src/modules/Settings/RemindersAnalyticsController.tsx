/** Reminders aren't scheduled yet: there is nothing to report of them. */
export function RemindersAnalyticsController() {
  return null;
}
