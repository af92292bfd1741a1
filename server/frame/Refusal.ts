/*
 * Turns a reason for refusing a call into an error and then into a JSON answer with a numeric
 * code, a text in the caller's language and an HTTP status, which is 400 unless `statuses` names
 * another.
 */
import { ResultCode } from '@/core/server/operations/resultCodes';
import type { ServerLanguage } from './languages';
import { refusalTexts } from './refusalTexts';

/** The app gives the last three no meaning: it shows their text. */
const codes = { ...ResultCode, invalidRequest: 100, invalidEmail: 101, deadLink: 102 };

type Reason = keyof typeof codes;

const statuses: Partial<Record<Reason, 401 | 404>> = { loggedOut: 401, tokenExpired: 401, deadLink: 404 };

export class Refusal extends Error {
  constructor(readonly reason: Reason) {
    super(reason);
  }

  textIn(language: ServerLanguage): string {
    // The wider type allows looking up a reason that has no text of its own. It gets the general
    // one.
    const texts: Partial<Record<Reason, (typeof refusalTexts)['invalidRequest']>> = refusalTexts;
    return (texts[this.reason] ?? refusalTexts.invalidRequest)[language];
  }

  toResponse(language: ServerLanguage): Response {
    const body = { result_code: codes[this.reason], result_msg: this.textIn(language) };
    return Response.json(body, { status: statuses[this.reason] ?? 400 });
  }
}
