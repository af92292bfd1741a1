/** The phone's bundle holds the page, and reads it on first use. */
export async function loadSurveyPage(): Promise<{ readonly html: string }> {
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  return require('./pages/survey.generated');
}
