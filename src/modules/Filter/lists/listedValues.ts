import { sortFieldsByPostition } from '@/modules/Fields/display';
import type { FieldItem, FieldList } from '@/modules/Fields/model';

export const medicationEffects = ['alleviating', 'ineffective', 'aggravating'] as const;

/** The values that can be chosen from a list, hidden ones included, in the order of display. */
export function valuesOf(list: FieldList): FieldItem[] {
  return sortFieldsByPostition(list).filter(({ deleted, medication }) => !deleted && !medication);
}
