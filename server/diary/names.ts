// Entries name their values by text, and the app drops a name that its lists lack. So whatever happens to an
// item happens to the entries that name it, here and on every device that fetches them.
import type { FactorEntry, RecordContent } from '@/core/server/operations/records';
import type { Owner } from '../frame/Documents';
import { type List, type ListName, listNames, type Lists, type Name } from './model';

/** An item appears (no `from`), gets another name, or goes (no `to`). */
export interface NameChange {
  readonly from?: Name;
  readonly to?: Name;
}

type Value = string | FactorEntry;

/** Applies the changes together, so that two items can swap their names. The list has them already. */
export function followNames(owner: Owner, all: Lists, name: ListName, changes: readonly NameChange[]): void {
  if (changes.length === 0) return;
  rememberNames(all[name], changes);
  const { db, account } = owner;
  for (const [id, text] of entriesWithText(owner, changes)) {
    const content: RecordContent = JSON.parse(text);
    const changed = withChanges(content, name, all[name], changes);
    // A device that fetched the entry before the name had an item has dropped the name.
    const hasNewName = keysOf(name).some((key) =>
      content[key]?.some((value) => changes.some(({ to }) => to?.value === nameOf(value).value)),
    );
    if (changed === content && !hasNewName) continue;
    const sql = 'UPDATE entries SET content = ?, updated = ? WHERE account = ? AND record_id = ?';
    db.run(sql, JSON.stringify(changed), db.stamp(), account, id);
  }
}

/** An upload may come from a device that hasn't heard of a rename yet. Unknown names stay. */
export function withCurrentNames(content: RecordContent, all: Lists): RecordContent {
  return listNames.reduce((next, name) => withChanges(next, name, all[name], all[name].renamed), content);
}

function rememberNames(list: List, changes: readonly NameChange[]): void {
  const earlier = list.renamed.map(({ from, to }) => {
    const change = changeOf(to, changes);
    return { from, to: change ? change.to : to };
  });
  const isTaken = (name: Name) => changes.some(({ to }) => to && isSameName(to, name));
  list.renamed = [...earlier, ...changes].flatMap(({ from, to }) =>
    from && to && !isTaken(from) ? [{ from, to }] : [],
  );
}

/** SQLite finds the few entries that may be concerned, so that the others aren't parsed. */
function entriesWithText({ db, account }: Owner, changes: readonly NameChange[]): Map<number, string> {
  const texts = new Set(changes.flatMap(({ from, to }) => [from?.value ?? [], to?.value ?? []].flat()));
  const sql = 'SELECT record_id, content FROM entries WHERE account = ? AND instr(content, ?)';
  const rows = [...texts].flatMap((text) =>
    db.all<{ record_id: number; content: string }>(sql, account, JSON.stringify(text)),
  );
  return new Map(rows.map((row) => [row.record_id, row.content]));
}

function keysOf(name: ListName) {
  return name === 'alleviating_factor' ? ([name, 'ineffective_factor'] as const) : [name];
}

/** The same content when it has none of the names. */
function withChanges(content: RecordContent, name: ListName, list: List, changes: readonly NameChange[]) {
  let next = content;
  for (const key of keysOf(name)) {
    const values = content[key];
    if (!values?.some((value) => changeOf(nameOf(value), changes))) continue;
    const changed = values.flatMap((value) => {
      const change = changeOf(nameOf(value), changes);
      if (!change) return [value];
      return change.to ? [renamed(value, change.to, list)] : [];
    });
    next = { ...next, [key]: withoutRepeats(changed) };
  }
  return next;
}

function renamed(value: Value, to: Name, list: List): Value {
  if (typeof value === 'string') return to.value;
  const fid = value.fid && list.items.find((item) => item.value === to.value)?.fid;
  return { ...value, ...to, ...(fid ? { fid } : {}) };
}

/** Two items that became one are named once. */
function withoutRepeats(values: readonly Value[]): Value[] {
  return values.filter(
    (value, at) => values.findIndex((other) => isSameName(nameOf(other), nameOf(value))) === at,
  );
}

function changeOf(name: Name, changes: readonly NameChange[]): NameChange | undefined {
  return changes.find(({ from }) => from && isSameName(from, name));
}

function nameOf(value: Value): Name {
  if (typeof value === 'string') return { value };
  return { value: value.value, dosage_units: value.dosage_units ?? undefined };
}

export function isSameName(a: Name, b: Name): boolean {
  return a.value === b.value && a.dosage_units === b.dosage_units;
}
