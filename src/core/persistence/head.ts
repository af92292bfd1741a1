import type { Fields } from './partition';
import { isObject } from './shape';

/** The text under a partition's own key. It tells what the partition holds, so that a missing text is noticed. */
export interface Head {
  readonly version?: number;
  /** The names of the stored fields. */
  readonly fields: readonly string[];
  /** How many items each list has. */
  readonly lengths: Fields;
  /** Only in the older form, which keeps all fields in this one text. */
  readonly state?: Fields;
}

/** Undefined when the value is no head. Older apps wrote no fields and lengths. */
export function parseHead(value: unknown): Head | undefined {
  if (!isObject(value)) return undefined;
  const { version, fields, lengths, state } = value;
  if (state !== undefined && !isObject(state)) return undefined;
  return {
    // The older form without a version is older than every migration; a damaged version tells nothing.
    version: typeof version === 'number' ? version : state && version === undefined ? 0 : undefined,
    fields: Array.isArray(fields) ? fields.map(String) : [],
    lengths: isObject(lengths) ? lengths : {},
    state,
  };
}

export function headText(version: number | undefined, values: Fields): string {
  const fields = Object.keys(values).sort();
  const lengths = fields.flatMap((name) =>
    Array.isArray(values[name]) ? [[name, values[name].length]] : [],
  );
  return JSON.stringify({ version, fields, lengths: Object.fromEntries(lengths) });
}

/** The fields that the head promises and that are missing or too short. */
export function missingFrom(values: Fields, { fields, lengths }: Head): string[] {
  return fields.filter((name) => {
    const value = values[name];
    return value === undefined || (Array.isArray(value) && value.length < Number(lengths[name]));
  });
}
