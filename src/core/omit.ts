/** A copy of the record without the named fields. */
export function omit<Fields extends object, Name extends string>(
  record: Fields,
  names: ReadonlySet<Name>,
): Omit<Fields, Name> {
  const kept = Object.entries(record).filter(([name]) => !(names as ReadonlySet<string>).has(name));
  return Object.fromEntries(kept) as Omit<Fields, Name>;
}
