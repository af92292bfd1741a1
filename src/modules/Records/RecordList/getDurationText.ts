import { FieldNames } from '@/modules/Fields/fieldNames';
import { formatTiming } from '../formatTiming';
import type { PainRecord } from '../model';
import { Records } from '../texts';

/** Of what kind and how long the pain was, such as "Constant for 1 h 30 min"; empty when neither is known. */
export function getDurationText(record: PainRecord): string {
  const isAllDay = record.durationType === 'all_day';
  const length = isAllDay
    ? Records.text('record_card_all_day_timing')
    : formatTiming(record.lengthOfPainValue);
  return withPainType(record, length);
}

export function withPainType({ lengthOfPainType }: PainRecord, length: string): string {
  const type = lengthOfPainType && FieldNames.find(lengthOfPainType);
  if (!type || !length) return type || length;
  return Records.formatString(Records.text('record_card_record_timing'), type, length);
}
