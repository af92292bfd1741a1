import { collatorOf } from '@/core/catalogs/collatorOf';
import { readStoredDay } from '@/modules/Meds/days';
import type { Medication, PainCondition } from '@/modules/Meds/model';
import { formatStrength } from '@/modules/Meds/units';
import { Feed } from '../texts';

export function localizedName({ localized_values }: PainCondition): string | undefined {
  return localized_values?.[Feed.getLanguage()];
}

function compareNames(one = '', other = ''): number {
  return collatorOf(Feed.getLanguage()).compare(one, other);
}

/** The later date first, and any date before none. Undefined leaves the order to the next rule. */
function compareDates(one?: string | null, other?: string | null): number | undefined {
  if (one && other) {
    if (one === other) return undefined;
    const [oneDay, otherDay] = [readStoredDay(one), readStoredDay(other)];
    return oneDay && otherDay ? otherDay.diff(oneDay) : 0;
  }
  if (one) return -1;
  return other ? 1 : undefined;
}

/** The conditions that the card lists: the latest diagnoses, then the latest first symptoms, then by name. */
export function filterConditions(conditions: readonly PainCondition[], count: number): PainCondition[] {
  const nameOf = (condition: PainCondition) => localizedName(condition) || condition.value;
  const compare = (one: PainCondition, other: PainCondition) =>
    compareDates(one.diagnosed, other.diagnosed) ??
    compareDates(one.first_symptom, other.first_symptom) ??
    compareNames(nameOf(one), nameOf(other));
  return [...conditions].sort(compare).slice(0, count);
}

function sortKey({ brand_name, common_name, strength, strength_units }: Medication): string {
  const name = brand_name === 'Generic' ? common_name : brand_name;
  return strength ? `${name} - ${formatStrength(strength, strength_units, ' ')}` : name;
}

/** The medications that the card lists: the first by their untranslated name and their strength. */
export function filterMedication(medications: readonly Medication[], count: number): Medication[] {
  return [...medications].sort((one, other) => compareNames(sortKey(one), sortKey(other))).slice(0, count);
}
