import type { PainRecordDraft } from '../model';

/** What the counters beside the sections' titles say. */

export function countMedications({ no_medications, medications }: PainRecordDraft): number {
  return no_medications ? 1 : Object.keys(medications).length;
}

/** "Nothing" is an answer, too. */
export function countInterventions({ fields }: PainRecordDraft, nothingId: number): number {
  const { alleviating_factor: helpful = [], ineffective_factor: useless = [] } = fields;
  return helpful[0] === nothingId ? 1 : helpful.length + useless.length;
}

/** A kind of duration says nothing yet without a duration, which "All day" brings along by itself. */
export function hasTiming(record: PainRecordDraft): boolean {
  const { durationType, lengthOfPainValue, lengthBeforeAllDay, lengthOfPainType } = record;
  const length = durationType === 'all_day' ? (lengthBeforeAllDay ?? lengthOfPainValue) : lengthOfPainValue;
  return Boolean((durationType && length) || lengthOfPainType);
}
