/*
 * Serves the web pages that a mailed link opens. Each route takes the secret from the path and the
 * form from the body, runs its visit through inCall and answers with a page. Setting a password
 * takes two requests to one address: GET shows the form, POST stores the password.
 */
import { html } from 'hono/html';
import { hashPassword } from '@/core/server/hashPassword';
import type { Call, Routes } from '../frame/area';
import { type ServerLanguage, toLanguage, type Translated } from '../frame/languages';
import { limitBody } from '../frame/limitBody';
import { page } from '../frame/page';
import { Refusal } from '../frame/Refusal';
import { activate, confirmEmail, findLink } from './links';
import { resetPassword } from './passwords';
import { texts } from './texts';

type Visit = (call: Call, secret: string, form: URLSearchParams) => Response;

/** The pages behind the links in the mails. */
export function linkPages(routes: Routes): void {
  // The purpose becomes part of the path, so it must be the one that mailLink puts into the link.
  function on(method: string, purpose: string, visit: Visit) {
    routes.on(method, `/links/${purpose}/:secret`, limitBody, async ({ req, var: { inCall } }) => {
      const form = new URLSearchParams(await req.text());
      try {
        return inCall((call) => visit(call, req.param('secret'), form));
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        // The language comes from the link's own query, which mailLink fills, since the call
        // exists only inside inCall.
        const language = toLanguage(req.query('lang'));
        return page(language, error.textIn(language), '', 400);
      }
    });
  }

  on('GET', 'activate', (call, secret) => {
    activate(call, secret);
    return donePage(call.language, texts.activated);
  });
  on('GET', 'confirm', (call, secret) => {
    confirmEmail(call, secret);
    return donePage(call.language, texts.confirmed);
  });
  // Showing the form leaves the link alive, as the POST looks the same secret up again.
  on('GET', 'password', (call, secret) =>
    passwordPage(call.language, findLink(call, 'password', secret).email),
  );
  on('POST', 'password', (call, secret, form) => {
    const password = form.get('password');
    if (!password) throw new Refusal('invalidRequest');
    // resetPassword takes a digest and not the typed text, so the password is hashed first.
    resetPassword(call, secret, hashPassword(password));
    return donePage(call.language, texts.passwordSet);
  });
}

function donePage(language: ServerLanguage, title: Translated): Response {
  return page(language, title[language], html`<p>${texts.backToApp[language]}</p>`);
}

function passwordPage(language: ServerLanguage, email: string): Response {
  // Without an action the form posts to the address it was opened at, so the secret and the
  // language come along.
  const form = html`<form method="post">
    <p>${email}</p>
    <label>
      ${texts.newPassword[language]}
      <input name="password" type="password" autocomplete="new-password" minlength="8" required autofocus />
    </label>
    <button>${texts.save[language]}</button>
  </form>`;
  return page(language, texts.password[language], form);
}
