/*
 * Takes a snapshot of what a phone shows for an account, and later compares such snapshots with
 * what is shown then. The snapshot must be taken while the phone still has its data, since the
 * comparison knows of nothing else to look for. The result is a list of texts, empty if nothing is
 * lost or doubled.
 */
import type { TestPhone } from '../server/TestPhone';
import type { Diary, ShownEntry } from './Diary';
import { shownEntry, shownOn } from './labels';
import type { Model, Shown } from './Model';

/** What a phone held of an account when the server went back in time: none of it may be lost. */
export interface Held {
  readonly model: Model;
  readonly time: number;
  readonly labels: readonly string[];
  readonly entries: readonly ShownEntry[];
}

export function heldBy(phone: TestPhone, model: Model): Held {
  const labels = shownOn(phone).map(({ label }) => label);
  const entries = phone.state.records.list.map((entry) => shownEntry(phone, entry));
  return { model, time: Date.now(), labels, entries };
}

/** What an account lacks in any version, although nobody has deleted it, or shows twice. */
export function restoreFaults(
  all: readonly Held[],
  { model, diary }: { readonly model: Model; readonly diary: Diary },
  shown: readonly Shown[],
  entries: readonly ShownEntry[],
): string[] {
  const held = all.filter((each) => each.model === model);
  const labels = shown.map(({ label }) => label);
  // A renamed thing is not missing while any label from its writes is shown, and one write that
  // removes it excuses its absence.
  const isMissing = (label: string) =>
    model.find(label).thing.writes.every((write) => !write.removes && !labels.includes(write.label ?? ''));
  const missingIn = ({ name, answers }: ShownEntry) => {
    const found = entries.find((each) => each.name === name);
    const texts = Object.keys(answers).filter((question) => answers[question] === 'there');
    // An absent entry yields a single undefined, which becomes "all" only after the check for
    // deletion: "Monday, all", against "Monday, sleep" for one lost answer.
    const missing = found ? texts.filter((text) => !(text in found.answers)) : [undefined];
    return missing.filter((text) => !diary.wasDeleted(name, text)).map((text = 'all') => `${name}, ${text}`);
  };
  // Each repeat after the first place counts, so A, B, A, A gives A twice.
  const doubled = [...labels, ...entries.map(({ name }) => name)].filter(
    (name, place, names) => names.indexOf(name) !== place,
  );
  return [
    ...held.flatMap((each) => [...each.labels.filter(isMissing), ...each.entries.flatMap(missingIn)]),
    ...doubled.map((name) => `${name}, twice`),
  ];
}
