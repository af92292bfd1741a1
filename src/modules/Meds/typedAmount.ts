/** Most of our users write "2,5". Amounts are stored with a point. */
export function withDecimalPoint(typed: string): string {
  return typed.replace(/[,，。]/g, '.');
}

/**
 * What a field for a dose or a strength holds after a keystroke, or null when the keystroke is refused.
 * Nothing is refused whose loss would leave another number: ",5" would become 5, and "1/2" or "1-2" would
 * become 12. The last two stay in the field, where `shortestDecimal` finds that they are no number.
 */
export function acceptTypedAmount(typed: string): string | null {
  const text = withDecimalPoint(typed).trim().replace(/^\.$/, '0.');
  return /^(\d*\.?\d*|\.?\d[\d.]*[/-][\d./-]*)$/.test(text) ? text : null;
}

/** "05.50" becomes "5.5"; what is no number becomes null. Works on the digits, so that none is rounded away. */
export function shortestDecimal(text?: string | null): string | null {
  const [, whole, fraction] = /^(\d*)(?:\.(\d*))?$/.exec(text?.trim() ?? '') ?? [];
  if (!whole && !fraction) return null;
  const decimals = fraction?.replace(/0+$/, '');
  return `${whole?.replace(/^0+/, '') || '0'}${decimals ? `.${decimals}` : ''}`;
}
