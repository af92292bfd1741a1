import { sortFieldsByPostition } from '@/modules/Fields/display';
import type { FactorMedication, FieldItem, FieldList } from '@/modules/Fields/model';

export const medicationEffects = ['alleviating', 'ineffective', 'aggravating'] as const;

type MedicationItem = FieldItem & {
  readonly medication: readonly [FactorMedication, ...FactorMedication[]];
};

/** The values that can be chosen from a list, hidden ones included, in the order of display. */
export function valuesOf(list: FieldList): FieldItem[] {
  return sortFieldsByPostition(list).filter(({ deleted, medication }) => !deleted && !medication);
}

/** The medications of a factor list, hidden ones included, in the list's own order. */
export function medicationsOf(list: FieldList): MedicationItem[] {
  return list.filter((item): item is MedicationItem => Boolean(item?.medication?.length && !item.deleted));
}
