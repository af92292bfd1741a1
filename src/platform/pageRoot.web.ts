const { style } = document.documentElement;

/** Screen readers choose their voice by it, and browsers the form of Chinese characters. */
export function setPageLanguage(localeTag: string): void {
  document.documentElement.lang = localeTag;
  // A browser would end a line in the middle of a Korean word.
  style.wordBreak = localeTag === 'ko' ? 'keep-all' : '';
}

/** Gives the browser's own parts, such as scrollbars, the colours of the app's theme. */
export function setPageTheme(theme: 'light' | 'dark'): void {
  style.colorScheme = theme;
}
