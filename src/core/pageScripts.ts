// Scripts for a page in an `HtmlView`. Every value gets into a script through `toScriptValue`.
import { type Fields, isObject } from './persistence/shape';

/** A value as JSON that no text within it can break out of, in a script or in a script element. */
function toScriptValue(value: unknown): string {
  return JSON.stringify(value ?? null).replace(
    /[<\u2028\u2029]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
}

/** Calls a global function of the page. */
export function callInPage(name: string, ...values: readonly unknown[]): string {
  return `window[${toScriptValue(name)}](${values.map(toScriptValue).join(',')});`;
}

/** Puts the rules into the page's style element of that id, in place of those that it held. */
export function getWebViewStyleInjection(css: string, id = 'themeStyle'): string {
  return `(function (id, css) {
  var style = document.getElementById(id) || document.head.appendChild(document.createElement('style'));
  style.id = id;
  style.textContent = css;
})(${toScriptValue(id)}, ${toScriptValue(css)});`;
}

/** Tells the page the theme in the attribute "color-scheme" of its root. */
export function getWebViewColorSchemeInjection(scheme: 'light' | 'dark'): string {
  return `document.documentElement.setAttribute('color-scheme', ${toScriptValue(scheme)});`;
}

/** The object in a page's message; undefined for anything else. */
export function parseMessage(text: string): Fields | undefined {
  try {
    const message: unknown = JSON.parse(text);
    return isObject(message) ? message : undefined;
  } catch {
    return undefined;
  }
}
