const { style } = document.documentElement;

// Phones' browsers load a page anew when it is pulled down at its top, and what was typed would be gone.
style.overscrollBehaviorY = 'none';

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
