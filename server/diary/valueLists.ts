/*
 * Keeps an account's value lists in one stored document and applies the calls that add, rename,
 * delete or arrange items. The first three go through changeLists, which hands each list its
 * fields, passes the resulting name changes to followNames and finally looks up the ids to answer.
 * All of them alter the lists in place within lists.update, which writes them back after the
 * callback. Arranging changes no name, so it needs no followNames.
 */
import type { ApiPreferencesRecord } from '@/core/server/operations/records';
import type { PreferencesContent, SectionField } from '@/core/server/operations/sectionFields';
import { defaultFields } from '@/modules/Fields/defaults';
import type { Owner } from '../frame/Documents';
import { Refusal } from '../frame/Refusal';
import { medicationDetails } from './medications';
import { type Item, type List, type ListName, listNames, type Lists, lists, profiles } from './model';
import { followNames, type NameChange } from './names';

/** The app drops what its server's lists lack, so they begin with every built-in item, hidden ones too. */
export function createLists(owner: Owner): void {
  const all = listNames.map((name): [ListName, List] => {
    const items = defaultFields[name].map(({ name: value, show }): Item => ({
      fid: owner.db.newId(),
      value_type: 'default',
      value,
      isShow: Number(show),
      position: 0,
      updated: owner.db.stamp(),
    }));
    return [name, { items, renamed: [] }];
  });
  lists.create(owner, Object.fromEntries(all) as Lists);
}

/**
 * Medication items get their details from the profile at each read, looked up by fid. For other
 * items the condition is false, and spreading that adds nothing.
 */
export function listsRecord(owner: Owner): ApiPreferencesRecord {
  const all = lists.read(owner);
  const { medications } = profiles.read(owner);
  const content = listNames.map((type) => [
    type,
    all[type].items.map((item) => ({
      ...item,
      type,
      ...(item.value_type === 'medication' && medicationDetails(item.fid, medications)),
    })),
  ]);
  return {
    record_type: 'user_preferences_record',
    ...lists.head(owner),
    content: Object.fromEntries(content),
  };
}

export function addItems(owner: Owner, fields: readonly SectionField[]): number[] {
  // Without an id, changeLists answers by name. A sent id that matched another item would
  // otherwise be answered instead of the one added.
  const byNameOnly = fields.map((field) => ({ ...field, fid: undefined }));
  return changeLists(owner, byNameOnly, (list, sent) => sent.flatMap((field) => add(owner, list, field)));
}

export function renameItems(owner: Owner, fields: readonly SectionField[]): number[] {
  return changeLists(owner, fields, (list, sent) => {
    // If an id is sent twice, the last name counts.
    const wanted = new Map(sent.map(({ fid, value }) => [fid, value]));
    const moving = list.items.filter(
      (item) => item.value_type === 'custom' && (wanted.get(item.fid) ?? item.value) !== item.value,
    );
    const changes = moving.map((item) => {
      const from = { value: item.value };
      item.value = wanted.get(item.fid) ?? item.value;
      item.updated = owner.db.stamp();
      return { from, to: { value: item.value } };
    });
    // Holds the ids of built-in items too. So "Head>c" neither renames "Head" nor adds a new "c".
    const known = new Set(list.items.map(({ fid }) => fid));
    // Only now is it known which names are still taken. Such an item merges into the one that has the name.
    for (const item of moving) {
      // With "a>c b>c" the first item finds the second and goes. The second then has no namesake
      // left and stays.
      const hasNamesake = list.items.some((other) => other !== item && other.value === item.value);
      if (hasNamesake) list.items = list.items.filter((other) => other !== item);
    }
    const unknown = sent.filter(({ fid }) => fid === undefined || !known.has(fid));
    return [...changes, ...unknown.flatMap((field) => add(owner, list, field))];
  });
}

export function deleteItems(owner: Owner, fields: readonly SectionField[]): void {
  changeLists(owner, fields, (list, sent) => {
    // A field with an id is matched by the id alone and never falls back to its name. Built-in
    // items stay whatever is sent.
    const gone = list.items.filter(
      (item) =>
        item.value_type === 'custom' &&
        sent.some((field) => (field.fid === undefined ? field.value === item.value : field.fid === item.fid)),
    );
    list.items = list.items.filter((item) => !gone.includes(item));
    return gone.map(({ value }) => ({ from: { value } }));
  });
}

/** Sets what is shown, and where, for the items that are named. */
export function arrangeItems(owner: Owner, content: PreferencesContent): void {
  lists.update(owner, (all) => {
    for (const name of listNames) {
      for (const field of content[name] ?? []) {
        const item = byFid(all[name], field) ?? byName(all[name], field);
        if (!item) continue;
        // An isShow of 0 is a value and hides the item. Only a missing one leaves it as it was.
        item.isShow = field.isShow ?? item.isShow;
        item.position = field.position ?? item.position;
        item.updated = owner.db.stamp();
      }
    }
  });
}

/** Changes one list after the other, lets the entries follow, and answers the id that each field has now. */
function changeLists(
  owner: Owner,
  fields: readonly SectionField[],
  change: (list: List, sent: readonly SectionField[]) => readonly NameChange[],
): number[] {
  return lists.update(owner, (all) => {
    // listOf runs over all fields first, so a single unknown type refuses the call before a list
    // has changed.
    for (const name of new Set(fields.map(listOf))) {
      const sent = fields.filter((field) => listOf(field) === name);
      followNames(owner, all, name, change(all[name], sent));
    }
    // Looked up after all changes, because a merged item's id is gone and only its name leads to
    // the one that remains. A field without an item is left out, so there can be fewer ids than
    // fields.
    return fields.flatMap((field) => {
      const list = all[listOf(field)];
      return (byFid(list, field) ?? byName(list, field))?.fid ?? [];
    });
  });
}

function add({ db }: Owner, list: List, field: SectionField): NameChange[] {
  // A built-in item takes a name as well. A name sent twice in one call gives one item, whose id
  // is answered twice.
  if (byName(list, field)) return [];
  const { value, isShow = 1, position = 0 } = field;
  list.items.push({ fid: db.newId(), value_type: 'custom', value, isShow, position, updated: db.stamp() });
  return [{ to: { value } }];
}

function listOf({ type }: SectionField): ListName {
  const name = listNames.find((candidate) => candidate === type);
  if (!name) throw new Refusal('invalidRequest');
  return name;
}

function byFid(list: List, { fid }: SectionField): Item | undefined {
  return list.items.find((item) => item.fid === fid);
}

function byName(list: List, { value }: SectionField): Item | undefined {
  return list.items.find((item) => item.value === value);
}
