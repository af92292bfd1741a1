import DOMPurify from 'dompurify';

/** Keeps the markup of a text, and nothing that could run. Nor a link, whose address could carry answers away. */
export function sanitize(html: string): string {
  return DOMPurify.sanitize(html, { FORBID_ATTR: ['href', 'xlink:href'] });
}
