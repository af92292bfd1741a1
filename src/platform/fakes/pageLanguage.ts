/**
 * Takes the language tag and does nothing, so callers need no web page.
 */
export function setPageLanguage(_localeTag: string): void {}
