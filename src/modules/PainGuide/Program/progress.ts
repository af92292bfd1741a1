import { isSameJson } from '@/core/isSameJson';
import { omit } from '@/core/omit';
import { type Fields, isObject } from '@/core/persistence/shape';
import { currentSession } from '@/core/server/session';
import type { AppThunk } from '@/core/store/types';
import { showErrorDialog } from '@/shared/components';
import { getProgramProgressById, listPrograms, updateProgramProgress } from '../actions';
import {
  isCompleted,
  type PainGuideProgram,
  type ProgramProgressRecord,
  type UnsentProgress,
} from '../model';
import { TaskQueue } from './TaskQueue';

/** A save takes two calls, each of which may take a minute. The next must not overtake it. */
const programProgressQueue = new TaskQueue(120_000);

/** What tells how far one module has come, and nothing about the next. */
const position = ['currentPageNo', 'progress'] as const;

/** Keeps whatever a page has written, except what the app reads and can't use. */
export function toRecord(value: unknown): ProgramProgressRecord {
  if (!isObject(value)) return {};
  const unusable = position.filter((key) => typeof value[key] !== 'number');
  return omit(value, new Set<string>(unusable));
}

/** Neither page nor progress falls when the user pages backwards, or has come further on another device. */
function keepFurthest(before: ProgramProgressRecord, record: ProgramProgressRecord): ProgramProgressRecord {
  const furthest = position
    .filter((key) => before[key] !== undefined)
    .map((key) => [key, Math.max(before[key]!, record[key] ?? 0)]);
  return { ...record, ...Object.fromEntries(furthest) };
}

/** What was changed between `opened` and `record`, laid over `stored`. What only one of them knows stays. */
function layChanges(stored: Fields = {}, opened: Fields = {}, record: Fields = {}): Fields {
  const changed = Object.keys({ ...opened, ...record }).filter(
    (key) => !isSameJson(opened[key], record[key]),
  );
  const changes = Object.entries(record).filter(([key]) => changed.includes(key));
  return { ...omit({ ...record, ...stored }, new Set(changed)), ...Object.fromEntries(changes) };
}

/** The module's record with the answers given here, whatever another device has answered meanwhile. */
function layAnswers(
  stored: ProgramProgressRecord,
  { opened, record }: UnsentProgress,
): ProgramProgressRecord {
  const data = layChanges(stored.data, opened.data, record.data);
  return keepFurthest(stored, { ...layChanges({ ...stored }, { ...opened }, { ...record }), data });
}

/**
 * What the module's answers were made over. One that is changed again counts as changed, also when it is taken back:
 * the save before it may have arrived without an answer.
 */
function openedBefore(
  { opened, record }: UnsentProgress,
  next: ProgramProgressRecord,
): ProgramProgressRecord {
  const again = Object.entries(next.data ?? {}).filter(
    ([key, answer]) => !isSameJson(answer, record.data?.[key]),
  );
  return { ...opened, data: omit(opened.data ?? {}, new Set(again.map(([key]) => key))) };
}

function fetchRecord(programId: number): AppThunk<Promise<ProgramProgressRecord>> {
  return async (dispatch) => {
    const { data } = await dispatch(getProgramProgressById(programId));
    return toRecord(JSON.parse(data || 'null'));
  };
}

/** Sends the answers that the server may lack, if there are any. */
function sendModule(program_id: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const sent = getState().answers[program_id];
    if (!sent) return;
    const record = layAnswers(await dispatch(fetchRecord(program_id)), sent);
    await dispatch(updateProgramProgress(program_id, record));
    dispatch({ type: 'PAIN_GUIDE_ANSWERS_SENT', payload: { program_id, sent } });
  };
}

/**
 * Keeps what a page reports until the server has it, and returns the module's record with it. The queued calls
 * belong to the user who is signed in now: after a logout they are dropped.
 */
export function saveProgress(
  program_id: number,
  before: ProgramProgressRecord,
  reported: ProgramProgressRecord,
): AppThunk<ProgramProgressRecord> {
  return (dispatch, getState) => {
    const session = dispatch(currentSession());
    // A report without answers takes none away.
    const data = isObject(reported.data) ? reported.data : before.data;
    const record = keepFurthest(before, { ...reported, data });
    const waiting = getState().answers[program_id];
    const opened = waiting ? openedBefore(waiting, record) : before;
    dispatch({ type: 'PAIN_GUIDE_KEEP_ANSWERS', payload: { program_id, unsent: { opened, record } } });
    programProgressQueue.add(async () => {
      try {
        await session.dispatch(sendModule(program_id));
      } catch (failure) {
        // Only after the last page does something depend on it: the next module stays locked.
        if (isCompleted(reported) && session.isCurrent()) showErrorDialog(null, failure);
      }
    });
    if (isCompleted(reported)) programProgressQueue.add(() => session.dispatch(listPrograms()));
    return record;
  };
}

/** Sends again what was lost on its way. What is lost once more waits for the next time. */
export function sendAnswers(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const session = dispatch(currentSession());
    const waiting = Object.keys(getState().answers).map(Number);
    if (waiting.length === 0) return;
    waiting.forEach((id) => programProgressQueue.add(() => session.dispatch(sendModule(id))));
    await programProgressQueue.ended();
  };
}

function withAnswersOf(record: ProgramProgressRecord, other: ProgramProgressRecord): ProgramProgressRecord {
  const answers = [record.data, other.data].filter(isObject);
  return { ...record, ...other, data: Object.assign({}, ...answers) };
}

export interface ModuleProgress {
  /** Absent when the server's list doesn't know the module. */
  readonly program?: PainGuideProgram;
  readonly record: ProgramProgressRecord;
}

/** A module's own place, with the answers given in it and in the modules before it. */
export function loadProgress(programId: number): AppThunk<Promise<ModuleProgress>> {
  return async (dispatch, getState) => {
    const session = dispatch(currentSession());
    const findIn = (programs?: readonly PainGuideProgram[]) =>
      programs?.find(({ program_id }) => program_id === programId);
    // Taken first: what arrives at the server from now on may be missing from its answers.
    const unsent = getState().answers;
    async function loadRecord(id: number) {
      const stored = await session.dispatch(fetchRecord(id));
      return unsent[id] ? layAnswers(stored, unsent[id]) : stored;
    }

    void dispatch(sendAnswers());
    const program =
      findIn(getState().guide.programs) ??
      (await session.dispatch(listPrograms()).then(findIn, () => undefined));
    let record = withAnswersOf({}, await loadRecord(programId));
    for (const id of program?.related_program_ids ?? []) {
      record = withAnswersOf(record, omit(await loadRecord(id), new Set(position)));
    }
    return { program, record };
  };
}

/** Looks again whether a module is locked: the end of the one before it may just have been on its way. */
export function isStillLocked(programId: number): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    await dispatch(sendAnswers());
    const programs = await dispatch(listPrograms());
    return !programs.find(({ program_id }) => program_id === programId)?.available;
  };
}
