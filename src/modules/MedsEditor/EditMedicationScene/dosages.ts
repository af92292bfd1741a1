import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { tidyAmount } from '@/core/decimals';
import { type FrequencyInfo, isFrequency } from '@/core/frequency';
import { withDecimalMark } from '@/core/numbers';
import { omit } from '@/core/omit';
import type { Dosage } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import {
  type DosageUnit,
  findDosageUnit,
  getDosageUnitsDisplayValue,
  medicationsDosageUnits,
} from '@/modules/Meds/units';

/** A form that the table lacks counts in units, its last row. */
export function formOf(unit: string): DosageUnit {
  return findDosageUnit(unit) ?? medicationsDosageUnits.at(-1)!;
}

const knownFields = new Set<string>([
  'frequency',
  'repeat_every',
  'time',
  'time_start',
  'time_end',
  'days_of_week',
  'day_of_month',
] satisfies (keyof FrequencyInfo)[]);

/**
 * A stored schedule holds only the fields of its frequency, and what only a newer app knows of it. One of a frequency
 * that only a newer app knows keeps all that was `stored`.
 */
export function toStoredSchedule(edited: FrequencyInfo, stored?: FrequencyInfo): FrequencyInfo {
  const { frequency, time = null, time_start = null, time_end = null } = edited;
  const unknown = stored?.frequency === frequency ? omit({ ...stored }, knownFields) : {};
  const common = { ...unknown, frequency, repeat_every: edited.repeat_every || 1 };
  switch (frequency) {
    case 'daily':
      return { ...common, time };
    case 'weekly':
      return { ...common, time, days_of_week: [...(edited.days_of_week ?? [])] };
    case 'monthly':
      return { ...common, time, day_of_month: edited.day_of_month ?? null };
    case 'hourly':
      return { ...common, time_start, time_end };
    default:
      return { ...stored, ...common, time };
  }
}

const fill = (key: Parameters<typeof Meds.text>[0], ...values: (string | number)[]) =>
  Meds.formatString(Meds.text(key), ...values);

const join = (separator: string, ...parts: (string | null | undefined)[]) =>
  parts.filter(Boolean).join(separator);

function timeText({ time_start, time_end, time }: FrequencyInfo): string | null | undefined {
  const key = 'medication_instructions_dosage_time_string';
  if (time_start && time_end) return fill(`${key}_start_time_and_end_time`, time_start, time_end);
  if (time_start) return fill(`${key}_start_time`, time_start);
  return time_end ? fill(`${key}_end_time`, time_end) : time;
}

/** "2 tablets, between 08:00 and 20:00". An amount that is no number shows as it is written. */
export function amountLine({ value, frequency_info }: Dosage, unit: string): string {
  const amount = tidyAmount(value);
  return join(
    Meds.text('medication_instructions_dosage_dosage_and_time_separator'),
    amount && Meds.plurals[getDosageUnitsDisplayValue(unit)](Number(amount), withDecimalMark(amount)),
    timeText(frequency_info ?? {}),
  );
}

const weekdayText = (day: string) =>
  SharedStrings.find(`frequency_selector_weekdays_${day.toLowerCase()}`) ?? day;

/** "Every 2 weeks, Monday, Friday". A frequency that only a newer app knows shows as it is written. */
export function scheduleLine({ frequency_info }: Dosage): string {
  const { frequency, repeat_every, days_of_week, day_of_month } = frequency_info ?? {};
  if (!frequency) return '';
  const count = Number.parseInt(String(repeat_every), 10);
  if (!isFrequency(frequency)) return count > 1 ? `${frequency} (${count})` : frequency;
  const rhythm = count
    ? Meds.plurals[`medication_instructions_${frequency}_count`](count, count === 1 ? '' : count)
    : Meds.text(`medication_instructions_frequencies_${frequency}`);

  if (frequency === 'weekly') {
    const days = days_of_week
      ?.map(weekdayText)
      .join(Meds.text('medication_instructions_dosage_week_days_separator'));
    return join(
      Meds.text('medication_instructions_dosage_repeat_every_and_week_days_separator'),
      rhythm,
      days,
    );
  }
  if (frequency !== 'monthly' || !day_of_month) return rhythm;
  const separator = count
    ? Meds.text('medication_instructions_dosage_repeat_every_and_month_day_separator')
    : ' ';
  return join(separator, rhythm, fill('medication_instructions_dosage_day_of_moth_string', day_of_month));
}
