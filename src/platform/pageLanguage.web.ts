/** Screen readers choose their voice by it, and browsers the form of Chinese characters. */
export function setPageLanguage(localeTag: string): void {
  document.documentElement.lang = localeTag;
  // A browser would end a line in the middle of a Korean word.
  document.documentElement.style.wordBreak = localeTag === 'ko' ? 'keep-all' : '';
}
