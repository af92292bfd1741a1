/*
 * Builds a whole HTML response from a title and an optional body. The styles stand in the page
 * itself, so a single response is enough, and the headers hold the browser to that.
 */
import { html } from 'hono/html';
import type { ServerLanguage } from './languages';

/**
 * Markup made by the html tag enters the page as it is, whereas a plain string such as the title
 * is escaped.
 */
type Html = ReturnType<typeof html>;

/** A small page for a link that no screen of the app opens. It runs no script and loads nothing. */
export function page(language: ServerLanguage, title: string, body: Html | '' = '', status = 200): Response {
  const text = html`<!doctype html>
    <html lang="${language}">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>${title} · Brelvio</title>
      <style>
        :root {
          color-scheme: light dark;
          font:
            17px/1.5 system-ui,
            sans-serif;
        }
        main {
          max-width: 26rem;
          margin: 15vh auto 0;
          padding: 0 1rem;
          overflow-wrap: anywhere;
        }
        :lang(ko) {
          word-break: keep-all;
        }
        h1 {
          font-size: 1.5rem;
          line-height: 1.25;
        }
        input,
        button {
          display: block;
          box-sizing: border-box;
          width: 100%;
          margin: 0.25rem 0 1rem;
          padding: 0.7rem;
          font: inherit;
        }
      </style>
      <main>
        <p>Brelvio</p>
        <h1>${title}</h1>
        ${body}
      </main>
    </html>`;
  // The policy allows inline styles and forms that post to the page's own origin. form-action and
  // frame-ancestors have to be named, because default-src doesn't cover them.
  return new Response(String(text), {
    status,
    headers: {
      'Content-Type': 'text/html; charset=utf-8',
      'Content-Security-Policy':
        "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'; frame-ancestors 'none'",
    },
  });
}
