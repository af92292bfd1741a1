import DOMPurify from 'dompurify';

/** Keeps the markup of a text, and nothing that could run. */
export function sanitize(html: string): string {
  return DOMPurify.sanitize(html);
}
