import { ownDay } from '@/modules/Records/joinReflections';
import type { DiaryRecord } from '@/modules/Records/model';
import { mayEndAnyhow, type Model, type Thing, type Tick as ModelTick } from './Model';

/** What an entry says, by question. Each text of its note is a question of its own. */
export type Answers = Readonly<Record<string, string>>;

/** A text that can be told from all others, wherever it stands. */
export function textOf(number: number | string): string {
  return `Text ${number}.`;
}

/** A day has one reflection, whichever of two it was at first. */
export function nameOf(entry: DiaryRecord): string {
  return entry.type === 'PainRecord' ? `record ${entry.createDate}` : `reflection of day ${ownDay(entry)}`;
}

export function answersOf(entry: DiaryRecord): Answers {
  const texts = entry.note.split('\n\n').filter(Boolean);
  return {
    ...Object.fromEntries(texts.map((text) => [text, 'there'])),
    level: String(entry.type === 'PainRecord' ? entry.severity : entry.score),
    // Time and length count as one.
    ...(entry.type === 'PainRecord' && { time: `${entry.recordTime} for ${entry.lengthOfPainValue}` }),
    ...laterAnswers(entry),
  };
}

/** What only a newer build asks. Today's keeps it unread. */
function laterAnswers(entry: DiaryRecord & { readonly colour?: string }): Answers {
  const colour = entry.colour ?? entry.unknown?.members?.colour;
  const kind = entry.type === 'PainRecord' && entry.lengthOfPainType;
  return { ...(colour ? { colour: String(colour) } : {}), ...(kind && { kind }) };
}

export interface Change {
  readonly phone?: number;
  /** Its phone may still send it, for the first time or again. */
  isUnsent?: boolean;
  /** It may never reach the server. */
  mayBeLost?: boolean;
}

interface Answer extends Change {
  readonly question: string;
  readonly value: string;
  /** What the phone showed until then. */
  readonly over?: string;
  /** How often the entry had been deleted by then. */
  readonly deletions: number;
}

type Tick = Change & ModelTick;

/** A newer build can give a colour to each value and medication of an entry. */
interface Colouring extends Change {
  readonly thing: Thing;
  readonly colour: string;
  /** What the phone showed until then. */
  readonly over?: string;
}

interface Deletion extends Change {
  readonly seen: Answers;
  readonly things: readonly Thing[];
  readonly colours: readonly string[];
}

/** An entry through all its versions. */
interface Story {
  readonly answers: Answer[];
  readonly ticks: Tick[];
  readonly colourings: Colouring[];
  readonly deletions: Deletion[];
  /** A change reached the server without having seen another phone's, or its answer was lost. */
  isInDoubt?: boolean;
}

export interface ShownEntry {
  readonly name: string;
  readonly answers: Answers;
  readonly links: readonly string[];
  /** Of the links that have one. */
  readonly colours: Readonly<Record<string, string>>;
}

/**
 * What the entries of one account must say, given who changed which answer after seeing what. It knows nothing of how
 * a sync works.
 */
export class Diary {
  /** After a logout, or a day, a phone no longer lays its changes anew over what overwrote them. */
  isForgotten = false;
  /** The entry whose editor was opened last. */
  opened?: string;
  private readonly stories = new Map<string, Story>();

  constructor(private readonly model: Model) {}

  knows(name: string): boolean {
    return this.stories.has(name);
  }

  /** Whether anybody has deleted the entry, or this text in it. */
  wasDeleted(name: string, text?: string): boolean {
    const { answers, deletions } = this.find(name);
    return (
      deletions.length > 0 || answers.some(({ question, value }) => question === text && value === 'gone')
    );
  }

  /** An answer that the entry never had, or none. */
  unused(name: string, question: string, values: readonly string[]): string | undefined {
    const used = this.find(name).answers.filter((answer) => answer.question === question);
    return values.find((value) => !used.some((answer) => answer.value === value));
  }

  ticks(): Tick[] {
    return [...this.stories.values()].flatMap(({ ticks }) => ticks);
  }

  changes(): Change[] {
    return [...this.stories.values()].flatMap(({ answers, ticks, colourings, deletions }) => [
      ...answers,
      ...ticks,
      ...colourings,
      ...deletions,
    ]);
  }

  /** Records what a user changed in an entry that showed other answers before. A text that was taken away is "gone". */
  save(name: string, changed: Answers, things: readonly Thing[], seen: Answers, phone?: number): void {
    const { answers, ticks, deletions } = this.find(name);
    const change = { phone, isUnsent: phone !== undefined };
    for (const [question, value] of Object.entries(changed))
      answers.push({ question, value, over: seen[question], deletions: deletions.length, ...change });
    ticks.push(...things.map((thing) => ({ thing, ...change })));
  }

  /** Records that a link of an entry got a colour. */
  paint(
    { name, colours }: Pick<ShownEntry, 'name' | 'colours'>,
    label: string,
    colour: string,
    phone?: number,
  ): void {
    const { thing } = this.model.find(label);
    const change = { phone, isUnsent: phone !== undefined };
    this.find(name).colourings.push({ thing, colour, over: colours[label], ...change });
  }

  remove({ name, answers, links, colours }: ShownEntry, phone: number): void {
    const seen = {
      seen: answers,
      things: links.map((label) => this.model.find(label).thing),
      colours: Object.values(colours),
    };
    this.find(name).deletions.push({ ...seen, phone, isUnsent: true });
  }

  doubt(name: string): void {
    this.find(name).isInDoubt = true;
  }

  /** What is wrong with an account that shows these entries. */
  faultsOf(shown: readonly ShownEntry[]): string[] {
    const unknown = shown.filter(({ name }) => !this.knows(name));
    const faults = [...this.stories].flatMap(([name, story]) => {
      const found = shown.filter((each) => each.name === name);
      if (found.length > 1) return [`${name} is there ${found.length} times`];
      const [entry] = found;
      if (!entry) return mayBeGone(story) ? [] : [`${name} is gone`];
      if (mustBeGone(story)) return [`${name} is back`];
      if (story.isInDoubt && this.isForgotten) return [];
      return [
        ...answerFaults(story, entry),
        ...this.tickFaults(story, entry),
        ...this.colourFaults(story, entry),
      ];
    });
    return [...unknown.map(({ name }) => `${name} was never written in this account`), ...faults];
  }

  /** Begins anew from what all phones show. */
  restartFrom(shown: readonly ShownEntry[]): void {
    this.stories.clear();
    this.isForgotten = false;
    for (const { name, answers, links, colours } of shown) {
      const things = links.map((label) => this.model.find(label).thing);
      this.save(name, answers, things, {});
      for (const [label, colour] of Object.entries(colours)) this.paint({ name, colours: {} }, label, colour);
    }
  }

  private tickFaults({ ticks, deletions }: Story, { name, links }: ShownEntry): string[] {
    const sure = deletions.length > 0 ? [] : ticks.filter(({ mayBeLost }) => !mayBeLost);
    const things = (of: readonly Tick[]) => of.map(({ thing }) => thing);
    return this.model.linkFaults(name, links, things(sure), things(ticks));
  }

  private colourFaults({ colourings, deletions }: Story, { name, links, colours }: ShownEntry): string[] {
    return links.flatMap((label) => {
      const { thing } = this.model.find(label);
      const given = colourings.filter((each) => each.thing === thing);
      const isOpen =
        deletions.length > 0 ||
        mayEndAnyhow(thing) ||
        thing.writes.some(({ removes }) => removes) ||
        !given.some(isSure);
      const isLast = ({ colour }: Colouring) =>
        !given.some((later) => later.over === colour && isSure(later));
      return isOpen || given.some((each) => each.colour === colours[label] && isLast(each))
        ? []
        : [`${name} has "${label}" in ${colours[label] ?? 'no colour'}`];
    });
  }

  private find(name: string): Story {
    const known = this.stories.get(name);
    if (known) return known;
    const story = { answers: [], ticks: [], colourings: [], deletions: [] };
    this.stories.set(name, story);
    return story;
  }
}

/** The answers that nobody has surely changed since. One in an entry that was written anew may repeat an older one. */
function standing({ answers }: Story): Answer[] {
  return answers.filter(
    ({ question, value, over }, place) =>
      !answers.some(
        (later, laterPlace) =>
          later.question === question &&
          later.over === value &&
          !later.mayBeLost &&
          (over !== undefined || laterPlace > place),
      ),
  );
}

function answerFaults(story: Story, { name, answers }: ShownEntry): string[] {
  const questions = new Set([...story.answers.map(({ question }) => question), ...Object.keys(answers)]);
  return [...questions].flatMap((question) => {
    const given = story.answers.filter((answer) => answer.question === question);
    const allowed = standing(story)
      .filter((answer) => answer.question === question)
      .map(({ value }) => value);
    const found = answers[question] ?? 'gone';
    const mayLack = given.length > 0 && given.every(({ mayBeLost }) => mayBeLost) && found === 'gone';
    // What comes back after a deletion does so without the changes that were deleted with it.
    const wasDeleted = story.deletions.some(({ seen }) => allowed.includes(seen[question] ?? 'gone'));
    return allowed.includes(found) || mayLack || wasDeleted
      ? []
      : [`${name} says "${question}: ${found}" instead of "${allowed.join('" or "')}"`];
  });
}

const isSure = ({ mayBeLost }: Change) => !mayBeLost;

/**
 * The answers that an entry showed otherwise, or not yet, when it was deleted. What an earlier deletion took along
 * doesn't count: who deletes a reflection and writes another one begins anew.
 */
function unseenBy(deletion: Deletion, story: Story, earlier: (other: Deletion) => boolean): Answer[] {
  const place = story.deletions.indexOf(deletion);
  const taking = story.deletions.filter(
    (other, index) => other === deletion || (index < place && earlier(other)),
  );
  const isTaken = ({ question, value, phone, deletions }: Answer) =>
    taking.some((other) => {
      const isLater = phone === other.phone && deletions > story.deletions.indexOf(other);
      return !isLater && value === (other.seen[question] ?? 'gone');
    });
  return standing(story).filter((answer) => !isTaken(answer));
}

/** A deletion loses to a change that it didn't know of. */
function mayBeGone(story: Story): boolean {
  const { answers, deletions, isInDoubt } = story;
  const mayStand = (deletion: Deletion) => {
    const unseen = unseenBy(deletion, story, () => true).filter(isSure);
    // Of two answers that were given at the same time, one was dropped before.
    const isDropped = ({ question, value }: Answer) => {
      const shown = deletion.seen[question] ?? 'gone';
      return (
        value !== shown &&
        standing(story).some((other) => other.question === question && other.value === shown)
      );
    };
    return isInDoubt || unseen.every(isDropped);
  };
  return !answers.some(isSure) || deletions.some(mayStand);
}

function mustBeGone(story: Story): boolean {
  const { deletions, ticks, colourings, isInDoubt } = story;
  // Of a value that was ticked twice, the deletion may have seen only one tick.
  const isTickedOnce = (thing: Thing) => ticks.filter((tick) => tick.thing === thing).length === 1;
  const hasSeenAll = (deletion: Deletion) =>
    unseenBy(deletion, story, ({ phone }) => phone === deletion.phone).length === 0 &&
    // A value that was ticked elsewhere may have been deleted since.
    ticks.every(
      ({ phone, thing }) =>
        phone === deletion.phone || (deletion.things.includes(thing) && isTickedOnce(thing)),
    ) &&
    colourings.every(({ phone, colour }) => phone === deletion.phone || deletion.colours.includes(colour));
  return !isInDoubt && deletions.some((deletion) => isSure(deletion) && hasSeenAll(deletion));
}
