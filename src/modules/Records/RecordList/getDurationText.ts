import { FieldNames } from '@/modules/Fields/fieldNames';
import { formatTiming } from '../formatTiming';
import type { PainRecord } from '../model';
import { Records } from '../texts';

/** How long and of what kind the pain was, such as "Constant for 1 h 30 min"; empty when neither is known. */
export function getDurationText({ durationType, lengthOfPainType, lengthOfPainValue }: PainRecord): string {
  const length =
    durationType === 'all_day' ? Records.text('record_card_all_day_timing') : formatTiming(lengthOfPainValue);
  const type = lengthOfPainType && FieldNames.find(lengthOfPainType);
  if (!type || !length) return type || length;
  return Records.formatString(Records.text('record_card_record_timing'), type, length);
}
