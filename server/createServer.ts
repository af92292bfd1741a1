/*
 * Puts the areas together into one server with one database. A request first passes the check of
 * host and origin, then CORS, and gets an inCall function that runs work in a transaction. The
 * operation's route then checks the token, limits and parses the body, validates it and calls the
 * area's handler. Hono runs these in the order of registration, so the middleware must be added
 * before the areas. Errors from any step end in onError, which turns a Refusal into its own answer
 * and anything else into a logged 500.
 */
import { type Context, Hono, type MiddlewareHandler } from 'hono';
import { cors } from 'hono/cors';
import * as v from 'valibot';
import { type OperationName, operations } from '@/core/server/operations';
import type { Operation } from '@/core/server/operations/operation';
import { authenticate } from './accounts/tokens';
import { areas } from './areas';
import type { Call, Routes, RouteVariables, Settings } from './frame/area';
import { Database } from './frame/Database';
import { Documents } from './frame/Documents';
import { toLanguage } from './frame/languages';
import { limitBody } from './frame/limitBody';
import { Refusal } from './frame/Refusal';

export interface Server {
  /** Answers a request, whether it came over HTTP or from this process. */
  readonly answer: (request: Request) => Promise<Response>;
  readonly db: Database;
}

type AnyHandler = (call: Call, request: unknown) => unknown;

export function createServer(settings: Settings): Server {
  const tables = [Documents.tables, ...areas.map((area) => area.tables ?? '')].join('\n');
  const db = new Database(tables, settings.now, settings.file);
  const routes: Routes = new Hono();
  const app = routes.basePath(new URL(settings.address).pathname);

  app.use(onlyForTheApp(settings), cors({ origin: [...settings.appOrigins], maxAge: 600 }));
  app.use(async (context, next) => {
    // Each use of inCall opens its own transaction and builds a new Call, so the token check and
    // the handler share no cached account.
    context.set('inCall', (work) => db.transaction(() => work(callOf(context, db, settings))));
    await next();
  });
  for (const area of areas) {
    for (const [name, handler] of Object.entries(area.handlers)) {
      addOperation(app, operations[name as OperationName], handler as AnyHandler);
    }
    area.routes?.(app);
  }
  app.notFound((context) => context.json({ result_code: 404, result_msg: 'Not found' }, 404));
  app.onError((error, context) => {
    if (error instanceof Refusal) return error.toResponse(toLanguage(context.req.query('lang')));
    console.error(`${context.req.routePath} failed`, error);
    return context.json({ result_code: 500, result_msg: 'Server error' }, 500);
  });
  return { answer: async (request) => app.fetch(request), db };
}

/** Any page in the user's browser can reach a port on this computer, also under a name of its own. */
function onlyForTheApp({ address, appOrigins }: Settings): MiddlewareHandler {
  const { hostname, origin: ownOrigin } = new URL(address);
  const hosts = new Set([hostname, 'localhost', '127.0.0.1']);
  // The undefined lets through requests that carry no Origin header.
  const origins = new Set([ownOrigin, ...appOrigins, undefined]);
  return async (context, next) => {
    if (hosts.has(new URL(context.req.url).hostname) && origins.has(context.req.header('Origin')))
      return next();
    return context.text('Forbidden', 403);
  };
}

function callOf({ req }: Context, db: Database, settings: Settings): Call {
  // "Bearer abc" gives "abc"; without the header the token is undefined.
  const token = req.header('Authorization')?.split(' ').at(-1);
  let account: number | undefined;
  return {
    db,
    settings,
    token,
    language: toLanguage(req.query('lang')),
    // Authenticates at the first read and remembers the result, so a handler that needs no account
    // never triggers it. As authenticate runs inside this getter, it must not read account itself.
    get account() {
      return (account ??= authenticate(this));
    },
  };
}

function addOperation(app: Routes, operation: Operation, handler: AnyHandler): void {
  /** A stranger's body isn't even read. */
  const checkToken: MiddlewareHandler<RouteVariables> = async ({ var: { inCall } }, next) => {
    if (operation.needsToken) inCall(authenticate);
    await next();
  };
  app.on(operation.method, operation.path, checkToken, limitBody, async ({ req, var: { inCall } }) => {
    const sent = operation.method === 'GET' ? req.query() : parseBody(await req.text());
    const answer = inCall((call) => {
      const request = v.safeParse(operation.request, sent, { abortEarly: true });
      if (!request.success) throw new Refusal('invalidRequest');
      return handler(call, request.output);
    });
    // A handler that throws a Refusal undoes its transaction; one that returns it lets the
    // transaction finish, and the caller is still refused here.
    if (answer instanceof Refusal) throw answer;
    // Response.json can't serialize undefined, so a handler without a result answers {}.
    return Response.json(answer ?? {});
  });
}

function parseBody(text: string): unknown {
  try {
    return JSON.parse(text || '{}');
  } catch {
    throw new Refusal('invalidRequest');
  }
}
