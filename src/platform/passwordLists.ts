import type * as Common from '@zxcvbn-ts/language-common';
import type * as English from '@zxcvbn-ts/language-en';

/** The words and keyboards that a password is held against: 1.7 MB, unpacked on first use. */
export async function loadPasswordLists(): Promise<[typeof Common, typeof English]> {
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  return [require('@zxcvbn-ts/language-common'), require('@zxcvbn-ts/language-en')];
}
