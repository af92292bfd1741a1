/** Files of their own, so that the diary opens without them. */
export function loadPasswordLists() {
  return Promise.all([import('@zxcvbn-ts/language-common'), import('@zxcvbn-ts/language-en')]);
}
