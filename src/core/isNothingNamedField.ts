/** "Nothing" is the reserved value that says: no value of this list applied. */
export function isNothingNamedField(name: string): boolean {
  return name === 'Nothing';
}
