import { getOffset } from '@/core/dates/clock';
import { omit } from '@/core/omit';
import type { FieldsState } from '@/modules/Fields/model';
import { withoutContradictions } from './contradictions';
import { isAllDayChecked, isEmpty } from './entries';
import { layEntry } from './layEntry';
import type { DiaryRecord, PainRecordDraft, RecordDraft, TimedDraft } from './model';
import { bufferTime, instantOf, SECONDS_IN_DAY, startOfOwnDay } from './times';

/**
 * The copy of an entry that its editor changes, with the entry itself if it is a stored one. Both are stored at each
 * letter, so they leave out the versions before it.
 */
export function toDraft<Entry extends TimedDraft>(entry: Entry): Entry {
  const opened = { ...entry, synced: undefined };
  return {
    ...opened,
    recordTime: bufferTime(entry),
    ...(entry.type === 'PainRecord' && { allDayChecked: isAllDayChecked(entry) }),
    ...(entry.createDate !== undefined && { as_opened: opened }),
  };
}

/**
 * What saving an editor is to store: what its user changed, laid over the entry as it is `stored` by then. Nothing
 * when that changes nothing. An entry that has gone meanwhile is stored whole, if anything was changed in it.
 */
export function applyEdits(
  draft: TimedDraft,
  stored: DiaryRecord | undefined,
  fields: FieldsState,
): TimedDraft | undefined {
  const edited = toStored(draft);
  if (!draft.as_opened) return edited;
  const opened = toStored(toDraft(draft.as_opened));
  if (!stored) return layEntry(opened, edited, opened) === opened ? undefined : edited;
  const laid = layEntry(opened, edited, stored);
  return laid === stored ? undefined : withoutContradictions(laid, stored, fields);
}

/** True when leaving the editor would lose something that its user did. */
export function hasChanges(draft?: RecordDraft): boolean {
  if (!draft?.as_opened) return !isEmpty(draft);
  const opened = toDraft(draft.as_opened);
  return layEntry(opened, draft, opened) !== opened;
}

const editorOnly = new Set(['as_opened', 'isDuplicate', 'pickedFor', 'lengthBeforeAllDay'] as const);

/** What an editor holds, in the form in which entries are stored. */
function toStored(draft: TimedDraft): TimedDraft {
  const { recordTime, timeOffset } = timeOf(draft);
  if (draft.type === 'DailyReflection')
    return { ...omit(draft, editorOnly), score: whole(draft.score), recordTime, timeOffset };
  return {
    ...omit(draft, editorOnly),
    ...durationOf(draft),
    severity: whole(draft.severity),
    recordTime: draft.durationType === 'all_day' ? startOfOwnDay(draft.recordTime, timeOffset) : recordTime,
    timeOffset,
  };
}

/** The instant that the editor's time means, and the offset of the entry's own clock. */
export function timeOf({
  as_opened: opened,
  createDate,
  recordTime: time,
  timeOffset: ownOffset,
}: Pick<TimedDraft, 'as_opened' | 'createDate' | 'recordTime' | 'timeOffset'>) {
  const timeOffset = createDate === undefined ? getOffset(time) : ownOffset;
  // A time that the user left alone stays exact, also where the device's clock can't show it.
  const recordTime = opened && time === bufferTime(opened) ? opened.recordTime : instantOf(time, timeOffset);
  return { recordTime, timeOffset };
}

function whole(value: number | null): number | null {
  return value && Math.round(value);
}

function durationOf({ durationType, lengthOfPainValue, lengthOfPainUnit }: PainRecordDraft) {
  if (!durationType) return { lengthOfPainValue: 0, lengthOfPainUnit: null, allDayChecked: false };
  const allDayChecked = durationType === 'all_day';
  return {
    lengthOfPainValue: allDayChecked ? SECONDS_IN_DAY : lengthOfPainValue,
    lengthOfPainUnit: lengthOfPainUnit ?? ('Minutes' as const),
    allDayChecked,
  };
}
