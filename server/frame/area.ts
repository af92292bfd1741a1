import type { Hono } from 'hono';
import type { AnswerOf, CheckedRequestOf, OperationName } from '@/core/server/operations';
import type { Database } from './Database';
import type { ServerLanguage } from './languages';
import type { Refusal } from './Refusal';

export interface Mail {
  readonly to: string;
  readonly subject: string;
  readonly text: string;
  readonly link?: string;
}

export interface Settings {
  /** The base address, as the app's `BRV_API_SERVER` has it. */
  readonly address: string;
  /** Where the app runs in a browser. Pages from elsewhere can't call the server. */
  readonly appOrigins: readonly string[];
  /** Without one, everything stays in memory. */
  readonly file?: string;
  readonly now: () => number;
  readonly sendMail: (mail: Mail) => void;
  /** The cost of scrypt, a power of two. Only tests lower it. */
  readonly passwordCost?: number;
}

/** One request, within its transaction. */
export interface Call {
  readonly db: Database;
  readonly settings: Settings;
  readonly language: ServerLanguage;
  /** The caller's token, without its prefix. */
  readonly token: string | undefined;
  /** The account that the token names. Reading it refuses a caller without a valid one. */
  readonly account: number;
}

/** A refusal that is thrown undoes the call; one that is returned keeps what the call wrote. */
export type Handler<Name extends OperationName> = (
  call: Call,
  request: CheckedRequestOf<Name>,
) => AnswerOf<Name> | Refusal;

export interface RouteVariables {
  readonly Variables: { readonly inCall: <Result>(work: (call: Call) => Result) => Result };
}

export type Routes = Hono<RouteVariables>;

/** One subject of the server. A new one joins the list in `areas.ts`. */
export interface Area {
  /** Run at every start. Rows of an account refer to it ON DELETE CASCADE. */
  readonly tables?: string;
  readonly handlers: { readonly [Name in OperationName]?: Handler<Name> };
  /** Adds what is not an operation, such as pages and files, below the base address. */
  readonly routes?: (routes: Routes) => void;
}
