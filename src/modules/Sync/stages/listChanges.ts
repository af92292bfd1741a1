import { crashReporter } from '@/core/reporting/crashReporter';
import type { SectionField } from '@/core/server/operations/sectionFields';
import {
  type FieldItem,
  type FieldLook,
  FIELDS_ALL,
  type FieldsState,
  type FieldType,
  isPending,
  noFlags,
  type ServerLists,
} from '@/modules/Fields/model';
import { layChanges, lookOf, lookOnServer } from '@/modules/Fields/unsent';
import { isSameValue } from '@/modules/Meds/matching';

/** The items with unsent changes. "ineffective_factor" only mirrors another list. */
export function pendingItems(fields: FieldsState): FieldItem[] {
  return FIELDS_ALL.filter((type) => type !== 'ineffective_factor').flatMap((type) =>
    fields[type].filter((item): item is FieldItem => item !== null && isPending(item)),
  );
}

/**
 * The values whose add has arrived although its answer was lost: as they were sent, and with the ids that the server
 * gave them. It still has them under the names of then.
 */
export function unansweredAdds(fields: FieldsState, lists?: ServerLists): FieldItem[] {
  return pendingItems(fields).flatMap((item): FieldItem | [] => {
    const { type, synced } = item;
    if (!synced || changeOf(item) !== 'create') return [];
    const isKnown = (fid: SectionField['fid']) => fields[type].some((other) => isSameValue(other?.fid, fid));
    const copy = lists?.[type]?.find(({ value, fid }) => value === synced.name && !isKnown(fid));
    return copy ? { ...item, ...noFlags, ...synced, fid: copy.fid, flag_created: true } : [];
  });
}

type Note = Pick<FieldItem, 'type' | 'id' | keyof FieldLook | 'synced' | 'sent_over'>;

/** Each item carries the flags that its call settles. Those under `settled` need no call. */
interface Changes extends Record<'deletes' | 'edits' | 'creates' | 'shows' | 'settled', FieldItem[]> {
  /** How the items are to look, and what the server holds of them: stored before anything is sent. */
  readonly notes: Note[];
}

export function planChanges(fields: FieldsState, lists?: ServerLists): Changes {
  const changes: Changes = { deletes: [], edits: [], creates: [], shows: [], settled: [], notes: [] };
  const pending = pendingItems(fields);
  const reordered = reorderedLists(pending, lists);
  // The name of a value that this pass renames or deletes is free for a new one.
  const leaving = new Set(
    pending.filter((item) => item.flag_deleted || item.flag_updated).map(({ type, fid }) => `${type} ${fid}`),
  );
  for (const item of pending) {
    reportOddity(item, fields, lists);
    const sections = lists?.[item.type];
    if (changeOf(item) === 'delete') {
      changes[isToBeDeleted(item, sections) ? 'deletes' : 'settled'].push(item);
      continue;
    }
    const namesake = sections?.find(
      ({ value, fid }) => value === item.name && !leaving.has(`${item.type} ${fid}`),
    );
    planItem(item, { sections, namesake, isReordered: reordered.has(item.type) }, changes);
  }
  return changes;
}

interface OnServer {
  /** Absent when the fetch brought no lists: then they are as this phone last merged them. */
  readonly sections?: readonly SectionField[];
  /** Another value that already has the item's name. */
  readonly namesake?: SectionField;
  readonly isReordered: boolean;
}

/** The name goes up by itself, unless the value is new: then it takes visibility and position along. */
function planItem(item: FieldItem, { sections, namesake, isReordered }: OnServer, changes: Changes): void {
  const change = changeOf(item);
  const isRenamed = isOwn(item) && change === 'update';
  const isCreated = isOwn(item) && change === 'create' && !namesake;
  const keepsFid = isRenamed || (findByFid(sections, item.fid) && !item.systemDefault);
  const fid = keepsFid ? item.fid : (namesake?.fid ?? item.fid);
  const copy = findByFid(sections, fid);
  const now = sections ? copy && lookOnServer(copy) : (item.sent_over ?? item.synced);

  // Only the answer tells which item it is that a renamed value joins, so that is always repeated.
  const isJoining = isRenamed && namesake !== undefined;
  const look = now && !isJoining ? layChanges(item, now) : lookOf(item);
  const position = now && isReordered && isOrderInDoubt(item) ? now.position : look.position;
  const next = { ...look, position };
  if (isCreated || (now && !isJoining)) {
    const sent_over = isCreated ? undefined : now;
    changes.notes.push({ type: item.type, id: item.id, ...next, synced: next, sent_over });
  }

  // A value whose name came into use again while its deletion was on its way has to be added anew. One whose change
  // lost its answer was deleted by another phone.
  const isMissing = sections !== undefined && !copy && item.sent_over === undefined;
  const isNameSent = isRenamed && (isMissing || next.name !== (now ?? item.synced)?.name);
  const isLookSent =
    Boolean(item.flag_update_show) &&
    !isCreated &&
    Number(fid) > 0 &&
    (isJoining || next.show !== now?.show || next.position !== now.position);
  const sent = { ...item, ...noFlags, ...next, fid };
  if (isLookSent) changes.shows.push({ ...sent, flag_update_show: true });
  changes[isCreated ? 'creates' : isNameSent ? 'edits' : 'settled'].push({
    ...sent,
    flag_created: change === 'create',
    flag_updated: item.flag_updated,
    flag_update_show: !isLookSent,
  });
}

/**
 * The lists whose order has changed on the server since this phone sent one without an answer. An order only makes
 * sense as a whole, so one item that has moved there tells for all.
 */
function reorderedLists(pending: readonly FieldItem[], lists?: ServerLists): ReadonlySet<FieldType> {
  const moved = pending.filter((item) => {
    const copy = findByFid(lists?.[item.type], item.fid);
    return copy && isOrderInDoubt(item) && lookOnServer(copy).position !== item.sent_over?.position;
  });
  return new Set(moved.map(({ type }) => type));
}

/** Its position went out without an answer, and hasn't changed since. */
function isOrderInDoubt({ flag_update_show, position, synced, sent_over }: FieldItem): boolean {
  return Boolean(flag_update_show && sent_over && position === synced?.position);
}

function findByFid(sections: readonly SectionField[] | undefined, fid: FieldItem['fid']) {
  return sections?.find((section) => fid !== undefined && isSameValue(section.fid, fid));
}

/** Built-in values can only be shown, hidden and moved here, and so can medications. */
function isOwn({ systemDefault, isMedication }: FieldItem): boolean {
  return !systemDefault && !isMedication;
}

function changeOf(item: FieldItem): 'delete' | 'create' | 'update' | 'update show' {
  if (item.deleted || item.flag_deleted) return 'delete';
  if (item.flag_created || (item.flag_updated && item.fid === undefined)) return 'create';
  return item.flag_updated ? 'update' : 'update show';
}

function isToBeDeleted(item: FieldItem, sections?: readonly SectionField[]): boolean {
  const copy = findByFid(sections, item.fid);
  const isOnServer = sections ? copy && copy.value_type !== 'medication' : item.fid !== undefined;
  return Boolean(isOwn(item) && isOnServer && item.flag_deleted);
}

/** Reports ids and counts: the names are the user's own words. */
function reportOddity(item: FieldItem, local: FieldsState, server?: ServerLists): void {
  const { type, id, fid } = item;
  const ids = JSON.stringify({ type, id, fid });
  const change = changeOf(item);
  if (server && !server[type]) {
    const counts = FIELDS_ALL.map((each) => `${each}:${local[each].length}/${server[each]?.length ?? '-'}`);
    crashReporter.notify(`Server fields empty on ${change} ${ids} ${counts.join(',')}`);
  }
  if (!isOwn(item) && change !== 'update show')
    crashReporter.notify(`Trying to ${change} system default field ${ids}`);
}
