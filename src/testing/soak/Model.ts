/** A value, a medication or a condition, through all its versions. */
export interface Thing {
  readonly writes: Write[];
  /** Conditions that a phone replaced while it saw this medication taken for them, whatever another did to it. */
  readonly mayGain: Thing[];
  /** Whether a value or a condition is shown at first. */
  readonly isShown: boolean;
  /** What two phones may change side by side, such as a note: each with versions of its own. */
  readonly facts: Map<string, Thing>;
}

export interface Write {
  readonly thing: Thing;
  /** What the thing shows, which tells this write from all others. A deletion has none. */
  readonly label?: string;
  /** The purposes of a medication. */
  readonly links: readonly Thing[];
  /** The version that its phone showed. */
  readonly saw?: Write;
  readonly phone?: number;
  /** It deletes the thing on the server, if only to put another in its place. */
  readonly removes?: boolean;
  /** It adds a value or a medication, and the answer was lost. Changed afterwards, that may end in any way. */
  lostItsAdd?: boolean;
  /** It adds a condition, and the answer was lost. Removed by another phone, that looks as if it had never arrived. */
  isUnansweredAdd?: boolean;
  /** It only shows or hides a value. */
  readonly shows?: boolean;
  /** Its phone may still send it, for the first time or again. */
  isUnsent?: boolean;
  /** It may reach the server after what was written over it. */
  mayReturn?: boolean;
  /** It may never reach the server. */
  mayBeLost?: boolean;
}

/** Somebody on a phone chose the thing for an entry. */
export interface Tick {
  readonly thing: Thing;
  readonly phone?: number;
}

/** A thing as a phone shows it. */
export interface Shown {
  readonly label: string;
  readonly links: readonly string[];
  /** A medication that holds the dosages of two versions. */
  readonly isJoined?: boolean;
  readonly isHidden?: boolean;
  readonly facts?: Facts;
}

/** By name. One that isn't given is absent. */
export type Facts = Readonly<Record<string, string | undefined>>;

/** What one account must hold beside its entries, given who wrote what after seeing what. */
export class Model {
  /**
   * The labels of what one phone deleted while another chose it for an entry. The server keeps the name in that
   * entry, which rightly shows whatever takes the name later.
   */
  readonly orphaned: string[] = [];
  private things: Thing[] = [];
  private switches: Write[] = [];
  private readonly byLabel = new Map<string, Write>();
  private writers = new Set<number | undefined>();

  /** The latest write that shows a label. */
  find(label: string): Write {
    const write = this.byLabel.get(label);
    if (!write) throw new Error(`"${label}" was never written in this account`);
    return write;
  }

  writes(): Write[] {
    return [...this.things.flatMap(writesOf), ...this.switches];
  }

  /** Records a change to the thing that shows `seen`, or a new thing. */
  write(seen: string | undefined, change: Partial<Omit<Write, 'thing' | 'saw'>>): Write {
    const saw = seen === undefined ? this.addThing(undefined) : this.find(seen);
    const write = {
      links: saw.links,
      removes: !change.label,
      isUnsent: true,
      ...change,
      thing: saw.thing,
      saw,
    };
    saw.thing.writes.push(write);
    if (write.label) this.byLabel.set(write.label, write);
    this.writers.add(change.phone);
    return write;
  }

  /** Records that a phone shows or hides a value. */
  switch(label: string, shows: boolean, phone: number): void {
    this.switches.push({ thing: this.find(label).thing, links: [], shows, phone, isUnsent: true });
  }

  /** What is wrong with an account that shows these things. */
  faultsOf(shown: readonly Shown[]): string[] {
    const known = shown.filter(({ label }) => this.byLabel.has(label));
    const unknown = shown.filter((each) => !known.includes(each));
    const faults = this.things.flatMap((thing) => {
      if (mayEndAnyhow(thing) || this.isContested(thing)) return [];
      const found = known.filter(({ label }) => this.find(label).thing === thing);
      const details = found.flatMap((each) => [...this.purposeFaults(each), ...this.visibilityFaults(each)]);
      return [...versionFaults(thing, found, this), ...details];
    });
    return [...unknown.map(({ label }) => `"${label}" was never written in this account`), ...faults];
  }

  /** Begins anew from what all phones show. The ticks are those of the entries. */
  restartFrom(shown: readonly Shown[], ticks: readonly Tick[]): void {
    for (const { thing, phone } of ticks) {
      if (thing.writes.some((write) => write.removes && write.phone !== phone))
        this.orphaned.push(...thing.writes.flatMap(({ label }) => label ?? []));
    }
    this.things = [];
    this.switches = [];
    this.writers.clear();
    this.byLabel.clear();
    const roots = shown.map((each) => ({ each, links: [] as Thing[] }));
    for (const { each, links } of roots) {
      const { facts } = this.addThing(each.label, links, !each.isHidden).thing;
      for (const [name, label] of Object.entries(each.facts ?? {})) facts.set(name, newThing(label).thing);
    }
    for (const { each, links } of roots) links.push(...each.links.map((label) => this.find(label).thing));
  }

  private addThing(label: string | undefined, links: readonly Thing[] = [], isShown = true): Write {
    const root = newThing(label, links, isShown);
    this.things.push(root.thing);
    if (label) this.byLabel.set(label, root);
    return root;
  }

  /** One phone has deleted a medication or a condition while another changed a fact of it, which adds it anew. */
  private isContested(thing: Thing): boolean {
    if (!isUnversioned(thing)) return false;
    const changes = [...thing.facts.values()].flatMap(({ writes }) => writes);
    changes.push(...this.switches.filter((each) => each.thing === thing));
    const others = (phone?: number) => changes.some((each) => ![undefined, phone].includes(each.phone));
    return thing.writes.some(({ removes, phone }) => removes && others(phone));
  }

  /** Where one phone alone has shown or hidden a value, its last word holds. */
  private visibilityFaults({ label, isHidden }: Shown): string[] {
    const { thing } = this.find(label);
    const switches = this.switches.filter((each) => each.thing === thing);
    const last = switches.at(-1);
    const isOpen =
      switches.some(({ phone, mayBeLost }) => phone !== last?.phone || mayBeLost) ||
      thing.writes.some(({ removes }) => removes);
    const isShown = last?.shows ?? thing.isShown;
    return isOpen || isShown === !isHidden ? [] : [`"${label}" should be ${isShown ? 'shown' : 'hidden'}`];
  }

  private purposeFaults({ label, links }: Shown): string[] {
    const { writes, mayGain } = this.find(label).thing;
    // The purposes of a medication are ticked one by one, and those from several phones add up.
    const isTicked = label.startsWith('medication');
    const isWhole = !isTicked || writes.some(({ removes }) => removes);
    const arrived = isWhole ? [this.find(label)] : writes.filter(({ mayBeLost }) => !mayBeLost);
    // A purpose that a write only found is not sent with it.
    const isNew = (write: Write, link: Thing) => isWhole || !write.saw?.links.includes(link);
    const written = [
      ...new Set(arrived.flatMap((write) => write.links.filter((link) => isNew(write, link)))),
    ];
    const allowed = [...mayGain, ...(isTicked ? writes.flatMap((write) => write.links) : written)];
    return this.linkFaults(label, links, written, allowed);
  }

  /** What is wrong with the links that something shows, if these were written. */
  linkFaults(
    name: string,
    links: readonly string[],
    written: readonly Thing[],
    allowed: readonly Thing[],
  ): string[] {
    const found = links.map((link) => this.byLabel.get(link)?.thing);
    // While one phone deletes a value, another may choose or rename it.
    const mayVanish = (thing: Thing) =>
      mayEndAnyhow(thing) ||
      outcomesOf(thing).some((write) => !write.label) ||
      thing.writes.some((write) => write.removes && (this.writers.size > 1 || write.mayBeLost));
    const lost = written.filter((thing) => !found.includes(thing) && !mayVanish(thing));
    const gained = links.filter((_, place) => !allowed.includes(found[place]!));
    return [
      ...lost.map((thing) => `"${name}" has lost "${thing.writes.at(-1)?.label}"`),
      ...gained.map((link) => `"${name}" has gained "${link}"`),
    ];
  }
}

function isUnversioned({ writes }: Thing): boolean {
  return writes.some(({ label = '' }) => /^(medication|condition) /.test(label));
}

function writesOf({ writes, facts }: Thing): Write[] {
  return [...writes, ...[...facts.values()].flatMap((fact) => fact.writes)];
}

/** The first version of something. */
export function newThing(label: string | undefined, links: readonly Thing[] = [], isShown = true): Write {
  const thing: Thing = { writes: [], mayGain: [], isShown, facts: new Map() };
  const root = { thing, label, links };
  thing.writes.push(root);
  return root;
}

/** An edit of what another phone has deleted without seeing that edit is an add to the server. */
export function addsAnew(edit: Write): boolean {
  const { writes } = edit.thing;
  return writes.some((write) => write.removes && write.phone !== edit.phone && !follows(write, edit));
}

function follows({ saw }: Write, earlier: Write): boolean {
  return saw !== undefined && (saw === earlier || follows(saw, earlier));
}

export function mayEndAnyhow({ writes }: Thing): boolean {
  return writes.slice(0, -1).some(({ lostItsAdd }) => Boolean(lostItsAdd));
}

/** A condition that another phone removes before its own has heard of its add is added again, as that one has it. */
function mayComeBack(write: Write): boolean {
  const { writes } = write.thing;
  return writes.some(
    (add) =>
      add.isUnansweredAdd &&
      add.phone === write.phone &&
      (add === write || follows(write, add)) &&
      writes.some((other) => other.removes && other.phone !== add.phone && follows(other, write)),
  );
}

/** The writes that nobody wrote over. */
export function outcomesOf({ writes }: Thing): Write[] {
  const overwritten = new Set<Write>();
  for (const write of writes.filter(({ mayBeLost }) => !mayBeLost)) {
    for (let older = write.saw; older; older = older.saw) overwritten.add(older);
  }
  return writes.filter((write) => !overwritten.has(write) || write.mayReturn || mayComeBack(write));
}

function versionFaults(thing: Thing, found: readonly Shown[], model: Model): string[] {
  const outcomes = outcomesOf(thing);
  // A change to what another phone has deleted adds it anew, and two phones may do that.
  const isAddedAnew = outcomes.length > 1 && thing.writes.some(({ removes }) => removes);
  const joined = found.find(({ label, isJoined }) => isJoined && model.find(label).saw && !isAddedAnew);
  if (joined) return [`"${joined.label}" has kept an older dosage`];
  // A forced logout may come between the deletion of a condition and the add of its replacement.
  const mayBeGone =
    outcomes.some(({ label }) => !label) ||
    thing.writes.some(({ removes, mayBeLost }) => removes && mayBeLost);
  const isRight =
    found.every(({ label }) => outcomes.includes(model.find(label))) &&
    (found.length === 1 || (found.length === 0 ? mayBeGone : isAddedAnew));
  const texts = (things: readonly Partial<Shown | Write>[]) =>
    things.map(({ label }) => `"${label ?? 'nothing'}"`);
  return isRight ? [] : [`Expected ${texts(outcomes).join(' or ')}, found [${texts(found).join(', ')}]`];
}
