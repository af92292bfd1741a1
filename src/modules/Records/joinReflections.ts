import { dayOf } from '@/core/dates/clock';
import { layTicks } from '@/core/layEdits';
import { layText } from '@/core/layText';
import { omit } from '@/core/omit';
import { layEntry } from './layEntry';
import type { DailyReflection, DiaryRecord, RecordsState } from './model';
import { asChanged, asDeleted, stampAfter, versionOnServer } from './unsentChange';

export function isReflection(entry: DiaryRecord): entry is DailyReflection {
  return entry.type === 'DailyReflection';
}

/** The day on the entry's own clock. */
export function ownDay({ recordTime, timeOffset }: Pick<DiaryRecord, 'recordTime' | 'timeOffset'>): number {
  return dayOf(recordTime + timeOffset);
}

/**
 * Gives each day one reflection, as two devices may each have written one. The one created first stays and takes in
 * the others. One that is new on the day gives way to one that the server has there, which may refuse a second; and
 * one that the server lacks to one that it has of another day, so that no text leaves it before it has arrived anew.
 */
export function joinReflections(state: RecordsState, now: number): RecordsState {
  const byDay = new Map<number, DailyReflection[]>();
  for (const reflection of state.list.filter(isReflection)) {
    const day = byDay.get(ownDay(reflection));
    if (day) day.push(reflection);
    else byDay.set(ownDay(reflection), [reflection]);
  }
  const shared = [...byDay.values()].filter(({ length }) => length > 1);
  if (shared.length === 0) return state;

  const joined = new Map<DiaryRecord, DailyReflection>();
  for (const reflections of shared) {
    const [first, ...others] = reflections.sort(
      (one, other) =>
        Number(isNewOnDay(one)) - Number(isNewOnDay(other)) ||
        Number(!one.idOnServer) - Number(!other.idOnServer) ||
        one.createDate - other.createDate,
    );
    const whole = join(first!, others, now);
    reflections.forEach((reflection) => joined.set(reflection, whole));
  }
  const isGone = (entry: DiaryRecord) => joined.has(entry) && joined.get(entry)?.id !== entry.id;
  /** What is being written into one of them goes on in the joined one. */
  const follow = (drafts: RecordsState['current']) => {
    const { reflection } = drafts;
    const edited = [...joined].find(([{ createDate }]) => createDate === reflection?.createDate)?.[1];
    return reflection && edited
      ? { ...drafts, reflection: { ...reflection, ...identityOf(edited) } }
      : drafts;
  };
  return {
    ...state,
    current: follow(state.current),
    begun: follow(state.begun),
    list: state.list.filter((entry) => !isGone(entry)).map((entry) => joined.get(entry) ?? entry),
    deleted: [...state.deleted, ...state.list.filter(isGone).map(asDeleted)],
  };
}

/** Whether the server doesn't have it on its day yet. */
export function isNewOnDay(entry: DailyReflection): boolean {
  const onServer = versionOnServer(entry);
  return !entry.idOnServer || (onServer !== undefined && ownDay(onServer) !== ownDay(entry));
}

function identityOf({ id, createDate, idOnServer }: DiaryRecord) {
  return { id, createDate, idOnServer };
}

/** What the first one decides, or each adds to. */
const laidByAge = new Set(['recordTime', 'timeOffset', 'note', 'fields'] as const);

function join(first: DailyReflection, others: readonly DailyReflection[], now: number): DailyReflection {
  const byAge = [first, ...others].sort((one, other) => one.createDate - other.createDate);
  const bySaving = [...byAge].sort((one, other) => other.localUpdated - one.localUpdated);
  // Of two answers to one question, the later one stays.
  const answers = bySaving.reduceRight((joined, each) => layEntry({}, omit(each, laidByAge), joined), first);
  return asChanged(first, {
    ...answers,
    note: byAge.reduce((text, { note }) => (text.includes(note) ? text : layText('', note, text)), ''),
    fields: {
      ...first.fields,
      meaningful_activities: byAge.reduce<readonly number[]>(
        (chosen, { fields }) => layTicks([], fields.meaningful_activities, chosen),
        [],
      ),
    },
    localUpdated: stampAfter(now, ...byAge),
  });
}
