/** Phones know the language of a text by its locale. */
export function setPageLanguage(_localeTag: string): void {}

/** Only a browser adds parts of its own to a page, such as scrollbars. */
export function setPageTheme(_theme: 'light' | 'dark'): void {}
