import { SharedStrings } from '../../core/catalogs/SharedStrings';
import { shared, type Phrase } from '../../core/catalogs/shared';

/** A common phrase in the app's language, for what the kit itself says or shows. */
export function phrase(name: Phrase): string {
  return shared(name, SharedStrings.getLanguage());
}
