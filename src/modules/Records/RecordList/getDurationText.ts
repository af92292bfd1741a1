import { withDecimalMark } from '@/core/numbers';
import { FieldNames } from '@/modules/Fields/fieldNames';
import { durationText, secondsIn, shownUnit } from '../duration';
import type { PainRecord } from '../model';
import { Records } from '../texts';

const plurals = { Seconds: 'seconds', Minutes: 'minutes', Hours: 'hours' } as const;

/** How long and of what kind the pain was, such as "Constant for 1.5 Hours"; empty when neither is known. */
export function getDurationText(record: PainRecord): string {
  const { durationType, lengthOfPainType, lengthOfPainValue, lengthOfPainUnit } = record;
  const unit = shownUnit(lengthOfPainUnit);
  const length =
    lengthOfPainValue &&
    Records.plurals[plurals[unit]](
      lengthOfPainValue / secondsIn[unit],
      withDecimalMark(durationText(lengthOfPainValue, unit)),
    );
  const amount = durationType === 'all_day' ? Records.text('record_card_all_day_timing') : length;

  const type = lengthOfPainType && FieldNames.find(lengthOfPainType);
  if (!type || !amount) return type || amount || '';
  return Records.formatString(Records.text('record_card_record_timing'), type, amount);
}
