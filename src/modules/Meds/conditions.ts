/*
 * Decides which conditions are shown, under which name and in which order. Sorting goes by dates
 * first and falls back on names, compared by the rules of the current language.
 */
import { collatorOf } from '@/core/catalogs/collatorOf';
import { readStoredDay } from './days';
import type { PainCondition } from './model';
import { Meds } from './texts';

export function isConditionShown({ isShow }: Pick<PainCondition, 'isShow'>): boolean {
  return isShow !== 0;
}

type Named = Pick<PainCondition, 'value' | 'translated_value' | 'localized_values'>;

export function conditionName({ localized_values, translated_value, value }: Named): string {
  return localized_values?.[Meds.getLanguage()] || translated_value || value;
}

function laterFirst(a?: string | null, b?: string | null): number {
  const [first, second] = [readStoredDay(a), readStoredDay(b)];
  // A readable day sorts before a missing one: without the first, 1 - 0 gives 1. Two missing days
  // give 0, which lets the caller's || go on to its next criterion.
  return first && second ? second.valueOf() - first.valueOf() : Number(!first) - Number(!second);
}

/** The latest diagnosis first, then the latest first symptom. */
export function byConditionDates(a: PainCondition, b: PainCondition): number {
  return laterFirst(a.diagnosed, b.diagnosed) || laterFirst(a.first_symptom, b.first_symptom);
}

export function sortConditions(conditions: readonly PainCondition[]): PainCondition[] {
  const { compare } = collatorOf(Meds.getLanguage());
  // Leaves out translated_value, so a condition without a localized name sorts by value.
  const nameOf = ({ localized_values, value }: Named) => conditionName({ localized_values, value });
  return [...conditions].sort((a, b) => byConditionDates(a, b) || compare(nameOf(a), nameOf(b)));
}
