/*
 * Turns a record's length, held in seconds, into words in the record's own unit and joins them
 * with the kind of pain through a translated template.
 */
import { localeTag } from '../../../core/catalogs/languages';
import { FieldNames } from '../../Fields/fieldNames';
import type { PainRecord } from '../model';
import { Records } from '../texts';

const seconds = { Seconds: 1, Minutes: 60, Hours: 3600 } as const;
const plurals = { Seconds: 'seconds', Minutes: 'minutes', Hours: 'hours' } as const;

/** How long and of what kind the pain was, such as "Constant for 1.5 Hours"; empty when neither is known. */
export function getDurationText(record: PainRecord): string {
  const { durationType, lengthOfPainType, lengthOfPainValue, lengthOfPainUnit } = record;
  const unit = lengthOfPainUnit ?? 'Minutes';
  // With unit Hours, 5400 gives 1.5; without a unit the same length counts as 90 Minutes.
  const value = lengthOfPainValue / seconds[unit];
  // Hours keep two decimals, so 5000 seconds become 1.39; smaller units are shown whole.
  const rounded = unit === 'Hours' ? Math.round(value * 100) / 100 : Math.round(value);
  const amount =
    durationType === 'all_day'
      ? Records.text('record_card_all_day_timing')
      : value &&
        Records.plurals[plurals[unit]](value, Number.isInteger(rounded) ? rounded : decimal(rounded));

  const type = lengthOfPainType && FieldNames.find(lengthOfPainType);
  // A length of 0 makes the amount 0, which counts as unknown, so the kind then stands alone.
  if (!type || !amount) return type || amount || '';
  return Records.formatString(Records.text('record_card_record_timing'), type, amount);
}

function decimal(amount: number): string {
  return amount.toLocaleString(localeTag(Records.getLanguage()));
}
