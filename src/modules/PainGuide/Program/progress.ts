import { omit } from '@/core/omit';
import { isObject } from '@/core/persistence/shape';
import { currentSession } from '@/core/server/session';
import type { AppThunk } from '@/core/store/types';
import { showErrorDialog } from '@/shared/components';
import { getProgramProgressById, listPrograms, updateProgramProgress } from '../actions';
import { isCompleted, type PainGuideProgram, type ProgramProgressRecord } from '../model';
import { TaskQueue } from './TaskQueue';

/** Every save carries the whole record, so the saves must reach the server in their order. */
const programProgressQueue = new TaskQueue(60_000);

/** What tells how far one module has come, and nothing about the next. */
const position = new Set(['currentPageNo', 'progress'] as const);

/** Keeps whatever a page has written, except what the app reads and can't use. */
export function toRecord(value: unknown): ProgramProgressRecord {
  if (!isObject(value)) return {};
  const unusable = [...position].filter((key) => typeof value[key] !== 'number');
  return omit(value, new Set<string>(unusable));
}

/** The saved page number never falls when the user pages backwards. */
export function keepFurthestPage(
  before: ProgramProgressRecord,
  record: ProgramProgressRecord,
): ProgramProgressRecord {
  if (before.currentPageNo === undefined || record.currentPageNo === undefined) return record;
  return { ...record, currentPageNo: Math.max(before.currentPageNo, record.currentPageNo) };
}

/** The queued calls belong to the user who is signed in now: after a logout they are dropped. */
export function saveProgress(programId: number, record: ProgramProgressRecord): AppThunk {
  return (dispatch) => {
    const session = dispatch(currentSession());
    programProgressQueue.add(async () => {
      try {
        await session.dispatch(updateProgramProgress(programId, record));
      } catch (failure) {
        // The next save makes up for a failed one, but after the last there is none.
        if (isCompleted(record) && session.isCurrent()) showErrorDialog(null, failure);
      }
    });
    if (isCompleted(record)) programProgressQueue.add(() => session.dispatch(listPrograms()));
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
    async function fetchRecord(id: number) {
      const { data } = await session.dispatch(getProgramProgressById(id));
      return toRecord(JSON.parse(data || 'null'));
    }

    await programProgressQueue.ended();
    const program =
      findIn(getState().guide.programs) ??
      (await session.dispatch(listPrograms()).then(findIn, () => undefined));
    let record = withAnswersOf({}, await fetchRecord(programId));
    for (const id of program?.related_program_ids ?? []) {
      record = withAnswersOf(record, omit(await fetchRecord(id), position));
    }
    return { program, record };
  };
}
