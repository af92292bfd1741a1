/*
 * Compares an entry as opened with its edited form and carries only the differences over to the
 * stored one. Grouped answers, the note, ticked lists, medications and unknown parts are each laid
 * separately. The parts are then compared with the stored ones by identity, so an untouched part
 * must come back as the same reference.
 */
import { type Groups, layEdits, layTicks } from '@/core/layEdits';
import { layText } from '@/core/layText';
import { FIELDS_ALL } from '@/modules/Fields/model';
import { layUnknown } from './layUnknown';
import type { DailyReflection, PainRecord, RecordMedication, RecordMedications } from './model';

/**
 * Partial, because joining and merging may pass an empty object as `opened`. `time_set` is left
 * out because its boolean and number forms have no value in common.
 */
type Answers = Partial<Omit<PainRecord, 'type' | 'time_set'> & Omit<DailyReflection, 'type' | 'time_set'>>;

/**
 * The members of a group move together: a new `recordTime` also brings the edited length,
 * replacing a length changed elsewhere.
 */
export const answerGroups: Groups<Answers> = [
  ['severity'],
  ['score'],
  ['recordTime', 'timeOffset', 'lengthOfPainValue', 'lengthOfPainUnit', 'durationType'],
  ['lengthOfPainType'],
  ['no_medications'],
];

const noIds: readonly number[] = [];

/**
 * What was changed in an entry between `opened` and `edited`, laid over `stored`, which another screen or device may
 * have changed meanwhile. Times are instants. Where nothing was changed, it returns `stored` itself.
 */
export function layEntry<Entry extends Answers>(opened: Answers, edited: Answers, stored: Entry): Entry {
  const laid: Answers = layEdits<Answers>(answerGroups, opened, edited, stored);
  const note = layText(opened.note ?? '', edited.note ?? '', stored.note ?? '');
  const fields = layFields(opened.fields, edited.fields, stored.fields);
  // A reflection has no medications, and this keeps the key from being added to it.
  const medications =
    stored.medications && layMedications(opened.medications, edited.medications, stored.medications);
  const unknown = layUnknown(opened.unknown, edited.unknown, stored.unknown);
  const isSame =
    laid === stored &&
    note === stored.note &&
    fields === stored.fields &&
    medications === stored.medications &&
    unknown === stored.unknown;
  if (isSame) return stored;
  return { ...laid, note, fields, ...(medications && { medications }), ...(unknown && { unknown }) } as Entry;
}

function layFields(
  opened: Answers['fields'],
  edited: Answers['fields'],
  stored: Answers['fields'] = {},
): Answers['fields'] {
  const changed = FIELDS_ALL.flatMap((type) => {
    const now = stored[type] ?? noIds;
    const ids = layTicks(opened?.[type], edited?.[type], now);
    // Unchanged lists are skipped, so a list missing from `stored` isn't added as an empty one.
    return ids === now ? [] : [[type, ids] as const];
  });
  return changed.length > 0 ? { ...stored, ...Object.fromEntries(changed) } : stored;
}

/** Each medication is an answer of its own. */
function layMedications(
  opened: RecordMedications = {},
  edited: RecordMedications = {},
  stored: RecordMedications = {},
): RecordMedications {
  const textOf = (taken?: RecordMedication) => taken && `${taken.typeOfMedication} ${taken.dosage ?? ''}`;
  // Keys of both sides are needed to notice removals, for which `edited` gives undefined. What
  // `stored` already says the same way is no change.
  const changed = Object.keys({ ...opened, ...edited }).filter(
    (nid) => textOf(opened[nid]) !== textOf(edited[nid]) && textOf(stored[nid]) !== textOf(edited[nid]),
  );
  if (changed.length === 0) return stored;
  const untouched = Object.entries(stored).filter(([nid]) => !changed.includes(nid));
  // A removed medication yields no pair and so disappears. A changed one keeps the stored
  // `unknown`, which the comparison doesn't look at.
  const laid = changed.flatMap((nid): [string, RecordMedication][] => {
    const unknown = stored[nid]?.unknown;
    return edited[nid] ? [[nid, { ...edited[nid], ...(unknown && { unknown }) }]] : [];
  });
  return Object.fromEntries([...untouched, ...laid]);
}
