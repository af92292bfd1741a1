/*
 * Answers a tiny page titled with the name asked for, so a test can recognise it.
 */
import type { PageName } from '../loadPage';

export async function loadPage(name: PageName): Promise<string> {
  return `<title>${name}</title>`;
}
