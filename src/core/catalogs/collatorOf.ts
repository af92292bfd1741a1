import { memoize } from '../memoize';
import { localeTag, type Language } from './languages';

/** Puts texts in the order of the language. Making a collator takes longer than sorting with it. */
export const collatorOf = memoize((language: Language) => new Intl.Collator(localeTag(language)));
