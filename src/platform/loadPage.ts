import { loadSurveyPage } from './surveyPage';

interface BuiltPage {
  readonly html: string;
}

/** One line for each folder of `pages`, which `scripts/generate.cjs` builds into a module. */
const pages = {
  // Not `import()`: a browser would fetch it as a file of its own, and the charts must work offline.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  chart: async (): Promise<BuiltPage> => require('./pages/chart.generated'),
  survey: loadSurveyPage,
};

export type PageName = keyof typeof pages;

/** The HTML text of one of the app's own pages. Its module is loaded on first use. */
export async function loadPage(name: PageName): Promise<string> {
  return (await pages[name]()).html;
}
