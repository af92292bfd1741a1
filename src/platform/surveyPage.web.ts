/** The page is large and only a clinic's patients need it, so the browser fetches it as a file of its own. */
export function loadSurveyPage(): Promise<{ readonly html: string }> {
  return import('./pages/survey.generated');
}
