import type { TestPhone } from '../server/TestPhone';
import type { Answers, Diary, ShownEntry } from './Diary';
import type { Dice } from './Dice';
import type { Facts, Model, Thing, Write } from './Model';

/** Somebody who changes something on a phone, and tells the model. */
export interface Writer {
  readonly phone: TestPhone;
  readonly model: Model;
  readonly dice: Dice;
  /** No other phone is in use, so names may be used again without the model mistaking one thing for another. */
  readonly isAlone: boolean;
  readonly write: (seen: string | undefined, change: Partial<Write>) => Write;
  readonly writeFacts: (label: string, before: Facts, after: Facts) => void;
  readonly show: (label: string, shows: boolean) => void;
  readonly diary: Diary;
  /** Tells the diary what was changed in an entry, which showed other answers before. */
  readonly tell: (name: string, changed: Answers, labels: readonly string[], seen: Answers) => void;
  /** Gives a colour to a link of the entry. */
  readonly paint: (entry: ShownEntry, label: string, colour: string) => void;
  readonly remove: (entry: ShownEntry) => void;
  readonly say: (text: string) => void;
}

export type Edit = (writer: Writer) => void;

/** A name that nothing has had, or one of a few that things take from each other. */
export function nameFor(
  { dice, model, isAlone }: Writer,
  kind: string,
  taken: readonly (string | null | undefined)[],
): string {
  const isFree = (name: string) =>
    !taken.includes(name) && !model.orphaned.some((label) => `${label} `.startsWith(`${kind} ${name} `));
  const reused = isAlone && dice.chance(0.8) && dice.pick(['1', '2', '3', '4'].filter(isFree));
  return reused || String(dice.fresh());
}

export function linked(model: Model, seen: string | undefined, labels: readonly string[]): Thing[] {
  const kept = seen === undefined ? [] : model.find(seen).links;
  return [...new Set([...kept, ...labels.map((label) => model.find(label).thing)])];
}
