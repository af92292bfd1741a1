/** Phones know the language of a text by its locale. */
export function setPageLanguage(_localeTag: string): void {}
