/*
 * Translates an entry's values and medications between ids on the device and names on the server.
 * `indexFields` builds lookups from the field lists, and both directions read them:
 * `valuesToServer` turns ids into names, `valuesToLocal` turns names into ids. What
 * `valuesToLocal` can't place or doesn't know goes into `unknown`, from where `valuesToServer`
 * puts it back, so a change to one direction needs its counterpart in the other. The lists must be
 * in step before entries are translated, or names end up as unlisted.
 */
import { omit } from '@/core/omit';
import type { FactorEntry, RecordContent } from '@/core/server/operations/records';
import { type FieldItem, FIELDS_ALL, type FieldsState, type FieldType, twinOf } from '@/modules/Fields/model';
import { isSameValue } from '@/modules/Meds/matching';
import type { RecordMedication, ServerRecord, UnknownMembers, UnknownParts } from '@/modules/Records/model';

/** On the device an entry holds the ids of its values and medications; on the server, their names. */
export type FieldNameIndex = { readonly [Type in FieldType]: ListIndex };

interface ListIndex {
  readonly byId: readonly (FieldItem | null)[];
  readonly byName: ReadonlyMap<string, FieldItem>;
  readonly byNid: ReadonlyMap<string, { readonly value: string; readonly dosage_units: string }>;
}

export function indexFields(fields: FieldsState): FieldNameIndex {
  const lists = FIELDS_ALL.map((type): [FieldType, ListIndex] => {
    // The position in the list is the id, so a deleted or nameless item leaves null in its place.
    // Filtering it out here would shift the ids after it.
    const byId = fields[type].map((item) => (item?.name && !item.deleted ? item : null));
    const items = byId.filter((item) => item !== null);
    const medications = items.flatMap(({ name, medication = [] }) =>
      medication.map(({ nid, units }) => [String(nid), { value: name, dosage_units: units }] as const),
    );
    return [
      type,
      { byId, byName: new Map(items.map((item) => [item.name, item])), byNid: new Map(medications) },
    ];
  });
  return Object.fromEntries(lists) as FieldNameIndex;
}

type Values = { [Type in FieldType]?: (string | FactorEntry)[] };

export function valuesToServer(record: ServerRecord, index: FieldNameIndex): Values {
  const values: Values = {};
  const append = (type: FieldType, added: readonly (string | FactorEntry)[]) => {
    values[type] = [...(values[type] ?? []), ...added];
  };
  for (const type of FIELDS_ALL) {
    // An id without a live item is dropped: `?? []` makes flatMap add nothing for it.
    const items = record.fields[type]?.flatMap((id) => index[type].byId[id] ?? []);
    if (items) values[type] = items.map((item) => valueToServer(item, type, record.unknown));
    const unlisted = record.unknown?.values?.[type];
    if (unlisted) append(type, unlisted);
  }
  // The server tells what didn't help from what did by the effectiveness alone.
  if (values.ineffective_factor) append('alleviating_factor', values.ineffective_factor);

  const medications = record.type === 'PainRecord' ? record.medications : {};
  for (const [nid, { typeOfMedication: effect, dosage, unknown }] of Object.entries(medications)) {
    const known = index[`${effect}_factor`].byNid.get(nid);
    // The medication's item may have been deleted from the lists. Without a name there is nothing
    // to send, so it is left out.
    if (!known) continue;
    const taken = { ...unknown, ...known, dosage };
    // An aggravating medication goes without a "0", because `medicationToLocal` reads 0 as
    // ineffective in whichever list it stands. For an alleviating one the "1" comes first, so that
    // an unknown effectiveness such as "2" replaces it; for an ineffective one the "0" comes last
    // and wins.
    if (effect === 'aggravating') append('aggravating_factor', [taken]);
    else if (effect === 'alleviating') append('alleviating_factor', [{ effectiveness: '1', ...taken }]);
    else append('alleviating_factor', [{ ...taken, effectiveness: '0' }]);
  }
  return values;
}

function valueToServer(
  { id, name, fid }: FieldItem,
  type: FieldType,
  unknown?: UnknownParts,
): string | FactorEntry {
  const twin = twinOf(type);
  // Moved between what helped and what didn't, it keeps all but how much it helped.
  const moved = twin && unknown?.ofValues?.[twin]?.[id];
  const members = unknown?.ofValues?.[type]?.[id] ?? (moved && omit(moved, new Set(['effectiveness'])));
  if (!type.endsWith('_factor')) return members ? { ...members, value: name } : name;
  // The order decides: an unknown effectiveness kept in `members` replaces the default, while the
  // current name and `fid` replace whatever `members` holds.
  return {
    effectiveness: type === 'alleviating_factor' ? '1' : '0',
    ...members,
    value: name,
    ...(fid !== undefined && { fid: Number(fid) }),
  };
}

/** The members that only a newer app knows. */
export function unknownIn(part: object, known: ReadonlySet<string>): UnknownMembers | undefined {
  const members = Object.entries(part).filter(([name]) => !known.has(name));
  return members.length > 0 ? Object.fromEntries(members) : undefined;
}

const factorMembers = ['value', 'fid'];
const medicationMembers = ['value', 'dosage', 'dosage_units'];

/** Of the effectiveness only "1" and "0" are known. */
function unknownOf(factor: FactorEntry, members: readonly string[]): UnknownMembers | undefined {
  // An effectiveness of "2" isn't known, so it stays among the unknown members and is sent back as
  // it came. A missing one, "0" or "1" can be told from the list the value is in.
  const isKnown = factor.effectiveness == null || /^[01]$/.test(String(factor.effectiveness));
  return unknownIn(factor, new Set(isKnown ? [...members, 'effectiveness'] : members));
}

export function valuesToLocal(content: RecordContent, index: FieldNameIndex) {
  const fields: { [Type in FieldType]?: number[] } = {};
  const medications: Record<string, RecordMedication> = {};
  const ofValues: { [Type in FieldType]?: Record<number, UnknownMembers> } = {};
  const unlisted: { [Type in FieldType]?: (string | FactorEntry)[] } = {};
  for (const type of FIELDS_ALL) {
    const values = content[type];
    // `valuesToServer` repeats the ineffective values in `alleviating_factor`, and they are read
    // from there. A type that the content lacks stays absent, unlike one with an empty list.
    if (!values || type === 'ineffective_factor') continue;
    const chosen: number[] = (fields[type] = []);
    // For the other types both names mean the same array, so effectiveness doesn't split them.
    // Line order matters below too: `ids === chosen` then gives the type itself.
    const notHelping: number[] = type === 'alleviating_factor' ? (fields.ineffective_factor = []) : chosen;

    for (const value of values) {
      const factor = typeof value === 'string' ? { value } : value;
      const item = index[type].byName.get(factor.value);
      // Units that match no form of the medication fall back on its first form.
      const variant =
        item?.medication?.find(({ units }) => units === factor.dosage_units) ?? item?.medication?.[0];
      // Medications are sent for a PainRecord alone, so one in a daily reflection is kept as the
      // server wrote it, like a name that isn't in the lists.
      if (!item || (variant && content.pain_record_type === 'DailyReflection')) {
        (unlisted[type] ??= []).push(value);
        continue;
      }
      if (variant) {
        medications[variant.nid] = medicationToLocal(factor, type, variant.dosages);
        continue;
      }
      const ids = isSameValue(factor.effectiveness, 1) ? chosen : notHelping;
      // Two values that were merged on the server leave the same name twice.
      if (!ids.includes(item.id)) ids.push(item.id);
      const members = typeof value === 'string' ? undefined : unknownOf(factor, factorMembers);
      const list = ids === chosen ? type : 'ineffective_factor';
      if (members) (ofValues[list] ??= {})[item.id] = members;
    }
  }
  const unknown = {
    ...(Object.keys(ofValues).length > 0 && { ofValues }),
    ...(Object.keys(unlisted).length > 0 && { values: unlisted }),
  };
  return { fields, medications, ...(Object.keys(unknown).length > 0 && { unknown }) };
}

function medicationToLocal(
  factor: FactorEntry,
  type: FieldType,
  offered: readonly (string | number | null)[],
): RecordMedication {
  const { effectiveness, dosage } = factor;
  const unknown = unknownOf(factor, medicationMembers);
  const effect = type === 'aggravating_factor' ? 'aggravating' : 'alleviating';
  // With 10 and 20 offered, a dosage of 15 sets `otherDosage` and one of 20 doesn't.
  return {
    typeOfMedication: isSameValue(effectiveness, 0) ? 'ineffective' : effect,
    ...(dosage != null && { dosage: String(dosage) }),
    otherDosage: !offered.some((value) => isSameValue(value, dosage)),
    ...(unknown && { unknown }),
  };
}
