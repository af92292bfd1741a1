import { editsOf, type Groups, layEdits, layTicks } from '@/core/layEdits';
import { omit } from '@/core/omit';
import { isUnsent, type Medication, type PainCondition, type SyncedItem } from './model';

export const medicationGroups: Groups<Medication> = [
  // "2 tablets" from here with a strength from another phone would be a dose that nobody entered.
  [
    'common_name',
    'common_name_translation',
    'common_name_translations',
    'brand_name',
    'strength',
    'strength_units',
    'dosage_units',
    'dosage',
  ],
  ['start_date', 'end_date'],
  ['take_as_value'],
  ['special_instructions'],
  ['med_notes'],
];

export const conditionGroups = [
  ['fid', 'value', 'translated_value', 'preferred_language'],
  ['diagnosed'],
  ['first_symptom'],
  ['isShow'],
] as const satisfies Groups<PainCondition>;

/** Lays what was changed from `opened` to `edited` over `now`, and returns `now` itself if that is nothing. */
export type Lay<Item> = (opened: Item, edited: Item, now: Item) => Item;

function layMedication(groups: Groups<Medication>, opened: Medication, edited: Medication, now: Medication) {
  const laid = layEdits(groups, opened, edited, now);
  const { purpose = [] } = now;
  const ticked = layTicks(opened.purpose, edited.purpose, purpose);
  return ticked === purpose ? laid : { ...laid, purpose: ticked };
}

/** The groups in which both say the same. */
function sameGroups<Item>(groups: Groups<Item>, one: Item, other: Item): Groups<Item> {
  return groups.filter((group) => Object.keys(editsOf([group], one, other)).length === 0);
}

export const layMedicationEdits: Lay<Medication> = (opened, edited, now) =>
  layMedication(medicationGroups, opened, edited, now);

export const layConditionEdits: Lay<PainCondition> = (opened, edited, now) =>
  layEdits(conditionGroups, opened, edited, now);

/** Likewise, but leaves alone what is not as it was `opened` any more. */
export const repeatMedicationEdits: Lay<Medication> = (opened, edited, now) => {
  // Two medications that swap their names are kept apart by a blank after the strength.
  const trimmed = (medication: Medication) => ({ ...medication, strength: medication.strength?.trim() });
  return layMedication(sameGroups(medicationGroups, trimmed(opened), trimmed(now)), opened, edited, now);
};

export const repeatConditionEdits: Lay<PainCondition> = (opened, edited, now) =>
  layEdits(sameGroups(conditionGroups, opened, now), opened, edited, now);

/** More than the purposes, which also change when a condition is replaced. */
export function isMedicationEdited(opened: Medication, edited: Medication): boolean {
  return Object.keys(editsOf(medicationGroups, opened, edited)).length > 0;
}

const flags: ReadonlySet<string> = new Set([
  'flag_created',
  'flag_updated',
  'flag_deleted',
  'synced',
  'sent_over',
] satisfies (keyof SyncedItem<unknown>)[]);

export function withoutFlags<Item extends SyncedItem<Item>>(item: Item): Item {
  return omit(item, flags) as Item;
}

/** The next version of a stored item, which remembers what it was before its first unsent change. */
export function asChanged<Item extends SyncedItem<Item>>(stored: Item, edited: Item): Item {
  return {
    ...edited,
    flag_created: Boolean(stored.flag_created),
    flag_updated: true,
    synced: stored.synced ?? (isUnsent(stored) ? undefined : withoutFlags(stored)),
    sent_over: stored.sent_over,
  };
}
