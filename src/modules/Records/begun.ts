import { clockReading, dayOf } from '@/core/dates/clock';
import type { AppAction } from '@/core/store/types';
import { hasChanges, timeOf } from './applyEdits';
import { ownDay } from './joinReflections';
import type { DailyReflectionDraft, PainRecordDraft, RecordDraft, RecordsState } from './model';
import { bufferTime } from './times';

type Drafts = RecordsState['current'];

/**
 * Reduces what the open editors hold, in the form in which it outlives the app: it follows each change of the
 * buffers, until the entry is saved or the editor is left.
 */
export function reduceBegun(begun: Drafts, before: Drafts, current: Drafts, action: AppAction): Drafts {
  switch (action.type) {
    case 'ENTRY_EDITOR_OPENED':
      return withDraft(begun, action.payload, current);
    case 'ENTRY_EDITOR_CLOSED':
      return begun[action.payload] ? { ...begun, [action.payload]: undefined } : begun;
    case 'SAVE_RECORD_SUCCESS':
      return { ...begun, record: undefined };
    case 'SAVE_DAILY_REFLECTION_SUCCESS':
      return { ...begun, reflection: undefined };
    default:
      return (['record', 'reflection'] as const).reduce(
        (kept, kind) =>
          kept[kind] && current[kind] !== before[kind] ? withDraft(kept, kind, current) : kept,
        begun,
      );
  }
}

function withDraft(begun: Drafts, kind: keyof Drafts, current: Drafts): Drafts {
  const draft = current[kind];
  return { ...begun, [kind]: draft && toBegun(draft) };
}

/** With its instant, as the app may next start in another time zone. Without a chosen time, that is now. */
function toBegun(draft: RecordDraft): RecordDraft {
  return { ...draft, ...timeOf({ ...draft, recordTime: draft.recordTime ?? Date.now() }) };
}

/**
 * Whether an entry being written keeps its day and the time that was shown when the device comes into another time
 * zone. Only a new pain record keeps its instant instead, unless it lasts all day.
 */
export function keepsShownTime(draft: RecordDraft): boolean {
  return (
    draft.type === 'DailyReflection' || draft.createDate !== undefined || draft.durationType === 'all_day'
  );
}

function toBuffer<Draft extends RecordDraft>(begun: Draft): Draft {
  const { recordTime } = begun;
  if (recordTime === undefined) return begun;
  if (keepsShownTime(begun)) return { ...begun, recordTime: bufferTime({ ...begun, recordTime }) };
  // A time ahead that nobody chose comes from a clock that was wrong.
  return begun.time_set || recordTime <= Date.now() ? begun : { ...begun, recordTime: undefined };
}

/**
 * The time of the pain that is being written, if that is on another day. Without a chosen time it is that of the last
 * change.
 */
export function timeOnAnotherDay({ record }: Drafts, now: number): number | undefined {
  if (record?.recordTime === undefined || !hasChanges(record)) return undefined;
  const { recordTime, timeOffset } = record;
  return ownDay({ recordTime, timeOffset }) === dayOf(clockReading(now)) ? undefined : recordTime;
}

/** What was being written when the screens closed, for the buffers. Editors in which nothing was done don't count. */
export function draftsOf({ record, reflection }: Drafts): Drafts {
  const changed = <Draft extends RecordDraft>(begun?: Draft) => {
    const draft = begun && toBuffer(begun);
    return hasChanges(draft) ? draft : undefined;
  };
  return { record: changed<PainRecordDraft>(record), reflection: changed<DailyReflectionDraft>(reflection) };
}
