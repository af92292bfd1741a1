import { isNothingNamedField } from '@/core/isNothingNamedField';
import { keepIdentity } from '@/core/keepIdentity';
import type { SectionField } from '@/core/server/operations/sectionFields';
import {
  type FieldItem,
  type FieldList,
  FIELDS_ALL,
  type FieldsState,
  type FieldType,
  isPending,
  type ServerLists,
  twinOf,
} from './model';
import { layChanges, lookOf } from './unsent';

/**
 * Clears what the server has been told. What the user changed while the upload ran stays flagged and goes up
 * next time.
 */
export function clearSentFlags(state: FieldsState, sent: readonly FieldItem[]): FieldsState {
  let next = state;
  for (const type of new Set(sent.map((item) => item.type))) {
    const sentById = new Map(sent.filter((item) => item.type === type).map((item) => [item.id, item]));
    const list = state[type].map((item) => {
      const asSent = item && sentById.get(item.id);
      return asSent ? settle(item, asSent) : item;
    });
    next = withTwinList(next, type, list);
  }
  return next;
}

function settle(item: FieldItem, sent: FieldItem): FieldItem {
  const sameName = item.name === sent.name;
  const sameShow = Boolean(item.show) === Boolean(sent.show) && item.position === sent.position;
  const fid = sent.fid ?? item.fid;
  // Renamed or deleted while it was being created: from now on the server has something to change.
  const created = Boolean(sent.flag_created) && (sameName || fid !== undefined);
  const settled = {
    ...item,
    fid,
    flag_created: Boolean(item.flag_created) && !created,
    flag_updated: (created || Boolean(item.flag_updated)) && !(sameName && (created || sent.flag_updated)),
    flag_deleted: item.flag_deleted ? !sent.flag_deleted : created && Boolean(item.deleted),
    flag_update_show: Boolean(item.flag_update_show) && !(sameShow && sent.flag_update_show),
  };
  if (!isPending(settled)) return { ...settled, synced: undefined, sent_over: undefined };
  return created ? { ...settled, synced: lookOf(sent) } : settled;
}

/**
 * The lists become the server's, while known values keep the ids that records hold and what the server hasn't
 * been told yet stays as the user left it. A list that the server didn't send stays as it is.
 */
export function reduceServer(state: FieldsState, customLists: ServerLists): FieldsState {
  let next = state;
  for (const type of FIELDS_ALL) {
    const sections = customLists[type];
    if (type !== 'ineffective_factor' && sections) {
      next = withTwinList(next, type, mergeList(next[type], sections, type));
    }
  }
  return keepIdentity(state, next);
}

/** The twins of a list's items are its own items under another type. */
export function withTwinList(state: FieldsState, type: FieldType, list: FieldList): FieldsState {
  const twin = twinOf(type);
  const twins = twin && { [twin]: list.map((item) => item && { ...item, type: twin }) };
  return { ...state, [type]: list, ...twins };
}

function mergeList(list: FieldList, sections: readonly SectionField[], type: FieldType): FieldList {
  const find = localItems(list, sections);
  // A slot stays even at the end of the list, so that its id is never given to another value.
  const merged: (FieldItem | null)[] = list.map((item) =>
    item && (isPending(item) || isOffline(item)) ? item : null,
  );
  const idsByName = new Map<string, number>();
  for (const section of sections) {
    const local = find(section);
    const id = local?.id ?? idsByName.get(section.value) ?? Math.max(merged.length, 1);
    while (merged.length < id) merged.push(null);
    const item = customServerToLocal(section, id, type, local?.icon_code, local?.systemDefault);
    merged[id] = local ? keepPending(item, local) : item;
    idsByName.set(section.value, id);
  }
  return merged;
}

/** A medication added while the sync ran: the server hears of it next time, records may hold it already. */
function isOffline({ medication }: FieldItem): boolean {
  return Number(medication?.[0]?.nid) < 0;
}

/** Finds the local item of a server's value: by server id, since either side may have renamed it, or by name. */
function localItems(list: FieldList, sections: readonly SectionField[]) {
  const serverIds = new Set(sections.map(({ fid }) => String(fid)));
  const byFid = new Map<string, FieldItem>();
  const byName = new Map<string, FieldItem>();
  for (const item of list) {
    if (!item?.name || isOffline(item) || (item.deleted && !item.flag_deleted)) continue;
    const fid = String(item.fid);
    // Older apps made up a server id for "Nothing", which may well be another value's.
    if (item.fid !== undefined && !isNothingNamedField(item.name) && serverIds.has(fid)) byFid.set(fid, item);
    else if (!item.deleted) byName.set(item.name, item);
  }
  return (section: SectionField) => byFid.get(String(section.fid)) ?? byName.get(section.value);
}

/** The server's item with the local changes that it doesn't know yet. */
function keepPending(item: FieldItem, local: FieldItem): FieldItem {
  const { flag_updated, flag_update_show, flag_deleted } = local;
  if (!isPending(local)) return item;
  const { name, show, position } = layChanges(local, lookOf(item));
  return {
    ...item,
    synced: lookOf(item),
    ...(flag_updated && { name, flag_updated }),
    ...(flag_update_show && { show, position, flag_update_show }),
    ...(flag_deleted && { name: local.name, deleted: true, flag_deleted }),
  };
}

function customServerToLocal(
  section: SectionField,
  id: number,
  type: FieldType,
  icon_code?: string,
  systemDefault = false,
): FieldItem {
  return {
    id,
    name: section.value,
    type,
    fid: section.fid,
    // What the server doesn't hide is shown.
    show: section.isShow === 0 ? 0 : 1,
    position: section.position ?? 0,
    icon_code,
    systemDefault: systemDefault || section.value_type === 'default',
    isMedication: section.value_type === 'medication',
    ...(section.medications && {
      medication: section.medications.map((each) => ({ medication: '', brand: '', strength: '', ...each })),
    }),
    ...(section.value_translations && { translations: section.value_translations }),
  };
}
