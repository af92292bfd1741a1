import { toSentenceCase } from '@/shared/components';
import { Meds } from './texts';
import type { DosageUnit } from './units';

/** A form's name where it stands alone. "mL" is a symbol and keeps its case. */
export function formLabel({ value, display_value }: DosageUnit, ending: '' | '_plural' = ''): string {
  const text = Meds.text(`${display_value}${ending}`);
  return value === 'mL' ? text : toSentenceCase(text);
}
