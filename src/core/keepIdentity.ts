type Parts = Readonly<Record<string, unknown>>;

const hasParts = (value: unknown): value is Parts => typeof value === 'object' && value !== null;

/**
 * `after`, with every part that says the same as its counterpart in `before` replaced by that very counterpart.
 * What hasn't changed is then neither stored nor drawn again.
 */
export function keepIdentity<Value>(before: unknown, after: Value): Value {
  if (before === after || !hasParts(before) || !hasParts(after)) return after;
  if (Array.isArray(before) !== Array.isArray(after)) return after;
  const parts = Object.entries(after).map(
    ([name, part]) => [name, keepIdentity(before[name], part)] as const,
  );
  const names = new Set([...Object.keys(before), ...Object.keys(after)]);
  const kept = Object.fromEntries(parts);
  if ([...names].every((name) => kept[name] === before[name])) return before as Value;
  return (Array.isArray(after) ? parts.map(([, part]) => part) : kept) as Value;
}
