export type Fields = Readonly<Record<string, unknown>>;

/** What a shape gives for a value that can't be used at all. */
export const wrong = Symbol('wrong shape');

/**
 * Checks a stored value and gives the usable part of it: the same object when all is well, so that it isn't
 * written again. It calls `onLoss` when it leaves something out. `initial` is the value of a new installation.
 *
 * Shapes name only what would crash a screen or falsify the diary; whatever they don't name passes.
 */
export type Shape = (value: unknown, onLoss: () => void, initial?: unknown) => unknown;

export type Shapes = Readonly<Record<string, Shape>>;

export function isObject(value: unknown): value is Fields {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** Passes an absent value, and one that meets the test. */
export function matching(test: (value: unknown) => boolean): Shape {
  return (value) => (value === undefined || test(value) ? value : wrong);
}

export const text = matching((value) => typeof value === 'string');
export const flag = matching((value) => typeof value === 'boolean' || typeof value === 'number');
export const number = matching((value) => typeof value === 'number');
/** The server sends some numbers as text. */
export const numeric = matching(
  (value) => typeof value === 'number' || (typeof value === 'string' && !Number.isNaN(Number(value))),
);

export const oneOf = (...values: readonly unknown[]) => matching((value) => values.includes(value));

export function nullable(shape: Shape): Shape {
  return (value, onLoss, initial) => (value === null ? value : shape(value, onLoss, initial));
}

/** Reads an absent value, and null, as `reading`. */
export function orElse(shape: Shape, reading: unknown): Shape {
  return (value, onLoss, initial) => (value == null ? reading : shape(value, onLoss, initial));
}

/** A list without its wrong items. */
export function listOf(shape: Shape): Shape {
  return (value, onLoss) => {
    if (!Array.isArray(value)) return value === undefined ? value : wrong;
    let kept: unknown[] | undefined;
    for (let index = 0; index < value.length; index++) {
      const item = shape(value[index], onLoss);
      if (item !== value[index]) kept ??= value.slice(0, index);
      if (item === wrong) onLoss();
      else kept?.push(item);
    }
    return kept ?? value;
  };
}

/** An object with any keys, without its wrong values. */
export function mapOf(shape: Shape): Shape {
  return (value, onLoss) => {
    if (!isObject(value)) return value === undefined ? value : wrong;
    let kept = value;
    for (const key in value) {
      const member = shape(value[key], onLoss);
      if (member === wrong) onLoss();
      if (member !== value[key]) kept = withMember(kept, key, member === wrong ? undefined : member);
    }
    return kept;
  };
}

/**
 * An object whose absent and wrong members take their reading or their initial value. Without one of the
 * `required` members it is wrong as a whole.
 */
export function object(members: Shapes = {}, required: readonly string[] = []): Shape {
  const names = Object.keys(members);
  const shapes = Object.values(members);
  return (value, onLoss, initial) => {
    if (!isObject(value)) return value === undefined ? value : wrong;
    const defaults = isObject(initial) ? initial : undefined;
    let kept = value;
    // Indexed loops: this runs for every entry of the diary, and phones pay for each iterator.
    for (let index = 0; index < names.length; index++) {
      const name = names[index]!;
      let member = shapes[index]!(value[name], onLoss, defaults?.[name]);
      if (member === wrong) {
        onLoss();
        member = defaults?.[name] ?? shapes[index]!(undefined, onLoss);
      }
      if (member !== value[name]) kept = withMember(kept, name, member);
    }
    for (let index = 0; index < required.length; index++) if (kept[required[index]!] == null) return wrong;
    for (const name in defaults) {
      if (kept[name] === undefined && defaults[name] !== undefined)
        kept = { ...kept, [name]: defaults[name] };
    }
    return kept;
  };
}

/** A list of objects that may come from the server, where null stands for an empty one. */
export const objects = orElse(listOf(object()), []);

function withMember(fields: Fields, name: string, member: unknown): Fields {
  const changed: Record<string, unknown> = { ...fields, [name]: member };
  if (member === undefined) delete changed[name];
  return changed;
}
