/** Most of our users write "2,5". Amounts are stored with a point. */
export function withDecimalPoint(typed: string): string {
  return typed.replace(/[,，。]/g, '.');
}

/**
 * What a field for a dose or a strength holds after a keystroke, or null when the keystroke is refused.
 * Nothing is refused whose loss would leave another number: ",5" would become 5, "1/2" or "1-2" 12, and
 * "1.000,5" 1.0005. The last three stay in the field, where `shortestDecimal` finds that they are no number.
 */
export function acceptTypedAmount(typed: string): string | null {
  const text = withDecimalPoint(typed).trim().replace(/\.+/g, '.').replace(/^\.$/, '0.');
  return /^(\.?\d[\d./-]*)?$/.test(text) ? text : null;
}

/** "1.000" and "2.500" may mean thousands, and a wrong guess is a dose that is a thousand times off. */
const groupedThousands = /^[1-9]\d{0,2}\.\d\d0$/;

/** "05.50" becomes "5.5"; what isn't plainly one number becomes null. Works on the digits, so none is rounded away. */
export function shortestDecimal(text?: string | null): string | null {
  const [number = '', whole, fraction] = /^(\d*)(?:\.(\d*))?$/.exec(text?.trim() ?? '') ?? [];
  if ((!whole && !fraction) || groupedThousands.test(number)) return null;
  const decimals = fraction?.replace(/0+$/, '');
  return `${whole?.replace(/^0+/, '') || '0'}${decimals ? `.${decimals}` : ''}`;
}
