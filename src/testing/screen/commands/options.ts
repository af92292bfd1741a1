/*
 * Turns the command line into what the commands need: a phone, a user, the screens named by plain
 * words, and whether to walk. A bad size or an unknown user throws here; without a user, the
 * choice is left to the caller.
 */
import { parseArgs } from 'node:util';
import type { PhoneOptions } from '../startApp';
import { users } from '../users';

const text = { type: 'string' } as const;
const flag = { type: 'boolean', default: false } as const;

/** Reads from the command line which phone and which of its screens are meant. */
export function readOptions() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: { width: text, height: text, font: text, language: text, user: text, dark: flag, walk: flag },
  });

  function size(name: 'width' | 'height' | 'font', usual: number): number {
    // A word becomes NaN and an empty value 0, and neither is above 0, so both end in the error.
    const number = Number(values[name] ?? usual);
    if (number > 0) return number;
    throw new Error(`--${name} needs a number`);
  }
  const user = users.find((name) => name === values.user);
  if (values.user && !user) throw new Error(`--user is one of these: ${users.join(', ')}`);

  const phone: PhoneOptions = {
    width: size('width', 360),
    height: size('height', 740),
    fontScale: size('font', 1),
    locale: values.language ?? 'en',
    isDark: values.dark,
  };
  return { phone, user, screens: positionals, walks: values.walk };
}
