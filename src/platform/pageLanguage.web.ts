/** Screen readers choose their voice by it, and browsers the form of Chinese characters. */
export function setPageLanguage(localeTag: string): void {
  document.documentElement.lang = localeTag;
}
