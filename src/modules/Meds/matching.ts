/*
 * Decides whether two records stand for the same medication, condition or dosage, and merges lists
 * of dosages and purposes. Medications and conditions match by id or by what they say, except that
 * two with negative ids never match. Both merges go through mergeLists, which takes anything but
 * an array as missing.
 */
import { isSameJson } from '@/core/isSameJson';
import type { Dosage, Medication, PainCondition } from './model';

type Comparable = string | number | null | undefined;

/** Compares numbers and strings alike, as the server sends both; a missing value equals only another. */
export function isSameValue(a: Comparable, b: Comparable): boolean {
  return a == null || b == null ? a == null && b == null : String(a) === String(b);
}

type MedicationFacts = Pick<Medication, 'common_name' | 'dosage_units' | 'strength' | 'strength_units'> & {
  readonly brand_name: string | null;
};

/** The same drug in the same form and strength. */
export function isDuplicateMedication(a: MedicationFacts, b: MedicationFacts): boolean {
  return (
    a.brand_name === b.brand_name &&
    a.common_name === b.common_name &&
    a.dosage_units === b.dosage_units &&
    (a.strength || null) === (b.strength || null) &&
    a.strength_units === b.strength_units
  );
}

export function isSameMedication(a: Medication, b: Medication): boolean {
  // Both were created on the device, so they stay two entries even if all their facts agree.
  // Number is needed because a nid may be text.
  if (Number(a.nid) < 0 && Number(b.nid) < 0) return false;
  return isSameValue(a.nid, b.nid) || isDuplicateMedication(a, b);
}

export function isSameCondition(a: PainCondition, b: PainCondition): boolean {
  if (a.fid < 0 && b.fid < 0) return false;
  return a.fid === b.fid || a.value === b.value;
}

/** Whether the server's condition is what an upload without an answer has left there, or what it was sent over. */
export function isAddedCondition(
  copy: PainCondition,
  { flag_created, synced, sent_over }: PainCondition,
): boolean {
  // A missing version yields undefined, which equals no value, so an item without synced and
  // sent_over is never matched.
  return Boolean(flag_created) && [synced, sent_over].some((version) => version?.value === copy.value);
}

export function isAddedMedication(
  copy: Medication,
  { flag_created, synced, sent_over }: Medication,
): boolean {
  const isSame = (version?: Medication | null) => Boolean(version && isDuplicateMedication(copy, version));
  return Boolean(flag_created) && [synced, sent_over].some(isSame);
}

function isSameDosage(a: Dosage, b: Dosage): boolean {
  const [first, second] = [a.frequency_info, b.frequency_info];
  // Without a schedule on both sides nothing shows that they are the same, so such a dosage
  // doesn't even equal itself and both are kept.
  if (!first || !second || !isSameValue(a.value, b.value)) return false;
  const fields = ['frequency', 'repeat_every', 'time', 'time_start', 'time_end', 'day_of_month'] as const;
  return (
    fields.every((field) => isSameValue(first[field], second[field])) &&
    isSameJson(first.days_of_week, second.days_of_week)
  );
}

/** Either may say more than this app knows. */
function joinDosages(one: Dosage, other: Dosage): Dosage {
  // Joined on its own, because spreading the dosages alone would replace the whole nested object
  // and lose fields that just the other one has. Where both have a field, the first one's wins.
  const frequency_info = { ...other.frequency_info, ...one.frequency_info };
  return { ...other, ...one, frequency_info };
}

export function mergeDosages(first: unknown, second: unknown): readonly Dosage[] {
  return mergeLists<Dosage>(first, second, (merged, added) => {
    for (const dosage of added) {
      // Searches the list as it has grown so far, so equal dosages within added also fall
      // together: [] and [daily, daily] give [daily].
      const place = merged.findIndex((known) => isSameDosage(known, dosage));
      if (place < 0) merged.push(dosage);
      else merged[place] = joinDosages(merged[place]!, dosage);
    }
    return merged;
  });
}

export function mergePurposes(first: unknown, second: unknown): readonly number[] {
  // A Set keeps the order of first appearance: [3, 5] and [5, 7] give [3, 5, 7].
  return mergeLists<number>(first, second, (a, b) => [...new Set([...a, ...b])]);
}

/** With one list missing, the other one holds as it is. */
function mergeLists<Item>(
  first: unknown,
  second: unknown,
  merge: (first: Item[], second: readonly Item[]) => Item[],
): readonly Item[] {
  if (!Array.isArray(first)) return Array.isArray(second) ? second : [];
  // The copy lets merge change its first argument without touching the caller's array. With one
  // list missing, the given array itself is returned, duplicates included.
  return Array.isArray(second) ? merge([...first], second) : first;
}
