import type { Phrase } from './phrases/en';
import { shared } from './shared';
import { SharedStrings } from './SharedStrings';

/** A common phrase in the app's language, where no catalog's text is needed. */
export function phrase(name: Phrase): string {
  return shared(name, SharedStrings.getLanguage());
}
