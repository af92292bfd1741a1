import { memoize } from '../memoize';
import { byLanguage, type Language, localeTag } from './languages';

/** Puts texts in the order of the language. Making a collator takes longer than sorting with it. */
export const collatorOf = memoize((language: Language) => new Intl.Collator(localeTag(language), byLanguage));
