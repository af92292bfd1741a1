import * as v from 'valibot';
import { crashReporter } from '../../reporting/crashReporter';

export interface Operation<Request = v.GenericSchema, Answer = v.GenericSchema> {
  readonly method: 'POST' | 'GET';
  /** Below the server's base address. */
  readonly path: string;
  /** The call is made for an account, which the header "Authorization" names. */
  readonly needsToken: boolean;
  /** The interface language travels as the query parameter "lang". */
  readonly sendsLanguage: boolean;
  /** The name of the device's time zone travels as the header "Timezone". */
  readonly sendsTimezone: boolean;
  /** Milliseconds. */
  readonly timeout: number;
  /** The JSON body of a POST, or the query parameters of a GET. */
  readonly request: Request;
  readonly answer: Answer;
  /** The answer can be the whole diary: a list whose items are checked each by itself. */
  readonly isLongList: boolean;
}

export const LONG_TIMEOUT = 300_000;

/** Unless it says otherwise, an operation is a POST with token and language that may take a minute. */
export function operation<Request extends v.GenericSchema, Answer extends v.GenericSchema>(
  path: string,
  request: Request,
  answer: Answer,
  differences: Partial<Omit<Operation, 'path' | 'request' | 'answer'>> = {},
): Operation<Request, Answer> {
  const usual = { needsToken: true, sendsLanguage: true, sendsTimezone: false, timeout: 60_000 };
  return { method: 'POST', isLongList: false, ...usual, ...differences, path, request, answer };
}

export const withoutToken = { needsToken: false } as const;

/** An object whose unknown fields are kept, so that what a newer server adds survives a round trip. */
export function open<Entries extends v.ObjectEntries>(entries: Entries) {
  // Typed as a closed object: no interface of the app is assignable to one with an index signature.
  return v.looseObject(entries) as unknown as v.ObjectSchema<Entries, undefined>;
}

/** A field that may be missing; null is read as missing. */
export function maybe<Schema extends v.GenericSchema>(schema: Schema) {
  return v.optional(
    v.pipe(
      v.nullable(schema),
      v.transform((value) => (value ?? undefined) as v.InferOutput<Schema> | undefined),
    ),
  );
}

/**
 * Reads a list item by item, so that one that can't be read doesn't hide the others. Such items are reported, and named
 * by the number in their field `id`.
 */
export function readItems<Item extends v.GenericSchema>(
  items: readonly unknown[],
  name: string,
  item: Item,
  id?: string,
) {
  const unreadable: number[] = [];
  const readable = items.flatMap((each): v.InferOutput<Item>[] => {
    const read = v.safeParse(item, each, { abortEarly: true });
    if (read.success) return [read.output];
    const number = Number((each as Record<string, unknown> | null)?.[id ?? '']);
    const which = id ? `${name} ${number}` : `a ${name}`;
    crashReporter.notify(`Passed over ${which}, unreadable at "${v.getDotPath(read.issues[0]) ?? ''}"`);
    if (Number.isFinite(number)) unreadable.push(number);
    return [];
  });
  return { readable, unreadable };
}

/** A list without the items that can't be read. */
export function readableItems<Item extends v.GenericSchema>(name: string, item: Item) {
  return v.pipe(
    v.array(v.unknown()),
    v.transform((items) => readItems(items, name, item).readable),
  );
}

/** A number, also when it is sent as text. */
export const numeric = v.union([v.number(), v.pipe(v.string(), v.decimal(), v.transform(Number))]);

export const numberOrText = v.union([v.number(), v.string()]);

/** The request of an operation that takes nothing. */
export const empty = v.object({});

/** The answer of an operation of which only the success counts. */
export const ignored = v.unknown();

export type DeepReadonly<Value> = Value extends object
  ? { readonly [Key in keyof Value]: DeepReadonly<Value[Key]> }
  : Value;

/** What a schema lets through. */
export type Checked<Schema extends v.GenericSchema> = DeepReadonly<v.InferOutput<Schema>>;
