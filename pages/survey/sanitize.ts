import DOMPurify from 'dompurify';

/** Keeps the markup of a text, and nothing that could run. Nor a link, whose address could carry answers away. */
export function sanitize(html: string): string {
  return DOMPurify.sanitize(html, { FORBID_ATTR: ['href', 'xlink:href'] });
}

/** Whether browsers know an element of this name. */
function isElement(name: string): boolean {
  if (!/^[a-z][a-z0-9]*$/i.test(name)) return false;
  const drawn = document.createElementNS('http://www.w3.org/2000/svg', name);
  return !(document.createElement(name) instanceof HTMLUnknownElement) || drawn.constructor !== SVGElement;
}

/** What word processors leave in pasted texts: comments, and tags of their own such as "<o:p>". */
const isLeftover = (name: string) => /^(!--|!\[|[a-z]:|st1:)/i.test(name);

/** Lets "<yes>" stand in a text as the word that it is. */
export function escapeWords(text: string): string {
  return text.replace(/<(?=\/?([^\s<>/]+))/g, (mark, name: string) =>
    isElement(name) || isLeftover(name) ? mark : '&lt;',
  );
}
