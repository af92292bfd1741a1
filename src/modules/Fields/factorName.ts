/** The server finds the item by this text, and the medication display reads it back. */
export function factorName(name: string, brand: string, strength?: string | null): string {
  return `${name} (${brand})${strength ? ` - ${strength}` : ''}`;
}
