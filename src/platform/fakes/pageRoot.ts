/**
 * Both functions accept their value and change nothing, so callers need no web page.
 */
export function setPageLanguage(_localeTag: string): void {}
export function setPageTheme(_theme: 'light' | 'dark'): void {}
