import { type Facts, mayEndAnyhow, type Model, newThing, outcomesOf, type Shown } from './Model';

/** Records how a phone changes the facts of the thing that shows `label`. */
export function writeFacts(model: Model, label: string, before: Facts, after: Facts, phone: number): void {
  const { facts } = model.find(label).thing;
  for (const [name, value] of Object.entries(after).filter(([each, text]) => text !== before[each])) {
    const thing = facts.get(name) ?? newThing(before[name]).thing;
    facts.set(name, thing);
    const saw = thing.writes.findLast((write) => write.label === before[name]);
    thing.writes.push({ thing, label: value, links: [], saw, phone, isUnsent: true });
  }
}

/** The facts that hold neither the last word of a phone nor what nobody has changed. */
export function factFaults(model: Model, shown: readonly Shown[]): string[] {
  return shown.flatMap(({ label, facts = {} }) => {
    const { thing } = model.find(label);
    // What is added anew holds the facts as the phone knew them that adds it.
    if (mayEndAnyhow(thing) || thing.writes.some(({ removes }) => removes)) return [];
    return Object.entries(facts).flatMap(([name, value]) => {
      const fact = thing.facts.get(name);
      const outcomes = fact ? outcomesOf(fact).map((write) => write.label) : [undefined];
      return outcomes.includes(value)
        ? []
        : `"${label}" should have the ${name} ${outcomes.join(' or ')}, but has ${value}`;
    });
  });
}
