/*
 * Turns a diary entry into the titled blocks of names that a card shows, and decides whether a
 * collapsed card hides any of it. cardBlocks resolves the ids of each value list, adds the
 * medications of a pain record, sorts the items and drops empty blocks. canExpand then measures
 * the finished blocks and the note against the limits kept here, which the drawing code shares
 * through itemsWhenCollapsed and isLongName.
 */
import { collatorOf } from '@/core/catalogs/collatorOf';
import { tidyAmount } from '@/core/decimals';
import { withDecimalMark } from '@/core/numbers';
import { getFieldName } from '@/modules/Fields/display';
import { FIELDS_ALL, type FieldsState, type FieldType } from '@/modules/Fields/model';
import type { Medication } from '@/modules/Meds/model';
import { Meds } from '@/modules/Meds/texts';
import { defaultDosageUnit, getDosageUnitsDisplayValue } from '@/modules/Meds/units';
import { getSeverityColor } from '@/shared/components';
import type { DiaryRecord, EffectType, PainRecord, RecordMedication } from '../model';
import { Records } from '../texts';
import { getMedicationName } from './getMedicationName';

/** How a medication was taken and what it did. */
export interface Intake {
  readonly kind: string;
  readonly effect: string;
  readonly effectColor: string;
  readonly dosage?: string;
}

export interface CardItem {
  readonly id: string;
  readonly name: string;
  readonly glyph?: string;
  readonly intake?: Intake;
}

/** What an entry holds of one value list, or its medications. Never without items. */
export interface CardBlock {
  readonly title: string;
  readonly items: readonly CardItem[];
}

export function cardBlocks(
  record: DiaryRecord,
  fields: FieldsState,
  medications: readonly Medication[],
): CardBlock[] {
  const blocks = FIELDS_ALL.map((type) => ({
    title: titleOf(type),
    items: (record.fields[type] ?? []).flatMap((id): CardItem[] => {
      // An id that the value list no longer holds, or whose item has no name, is left out rather
      // than shown blank. A list missing from the entry counts as empty.
      const item = fields[type][id];
      return item?.name ? [{ id: String(id), name: getFieldName(item), glyph: item.icon_code }] : [];
    }),
  }));
  if (record.type === 'PainRecord') {
    blocks.push({
      title: Records.text('record_card_medications_header'),
      items: takenMedications(record, medications),
    });
  }
  const { compare } = collatorOf(Records.getLanguage());
  // Sorting in place is harmless here, because flatMap has built new arrays and the store's own
  // lists stay untouched. Only the items are sorted; the blocks keep the order of FIELDS_ALL, with
  // medications last.
  for (const { items } of blocks) items.sort((one, other) => compare(one.name, other.name));
  return blocks.filter(({ items }) => items.length > 0);
}

function titleOf(type: FieldType): string {
  // For location this looks up the key with "location", then the one with "locations", and falls
  // back to the bare type if neither has a text.
  return (
    Records.find(`record_card_${type}_section_header_plural`) ??
    Records.find(`record_card_${type}s_section_header_plural`) ??
    type
  );
}

/** Those that the user's profile still knows. */
function takenMedications(record: PainRecord, medications: readonly Medication[]): CardItem[] {
  return Object.entries(record.medications).flatMap(([nid, taken]) => {
    // Object keys are strings while a medication's nid may be a number, so both are compared as
    // strings. Without that, 501 would never match "501".
    const medication = medications.find((candidate) => String(candidate.nid) === nid);
    if (!medication) return [];
    const { name, kind } = getMedicationName(medication);
    // An empty unit falls back to the default too, which is why this is not a check for undefined
    // alone. The form picks both the icon and the wording of the dosage.
    const form = medication.dosage_units || defaultDosageUnit;
    return [
      { id: nid, name, glyph: `dosage-${form.toLowerCase()}`, intake: { kind, ...intakeOf(taken, form) } },
    ];
  });
}

function intakeOf({ typeOfMedication, dosage }: RecordMedication, form: string) {
  const count = Meds.plurals[getDosageUnitsDisplayValue(form)];
  const amount = tidyAmount(dosage);
  // The number chooses the plural form and the text beside it is what gets printed, so "2" with
  // tablets reads "2 tablets". Without an amount the dosage stays undefined and the card leaves
  // its line out.
  return {
    ...effectOf(typeOfMedication),
    dosage: amount ? count(Number(amount), withDecimalMark(amount)) : undefined,
  };
}

function effectOf(type: EffectType): Pick<Intake, 'effect' | 'effectColor'> {
  // The colours come from the low end, the middle and the high end of the severity scale. Any type
  // not named here counts as aggravating.
  switch (type) {
    case 'alleviating':
      return { effect: Records.text('record_card_factor_alleviating'), effectColor: getSeverityColor(0) };
    case 'ineffective':
      return { effect: Records.text('record_card_factor_ineffective'), effectColor: getSeverityColor(5) };
    default:
      return { effect: Records.text('record_card_factor_aggravating'), effectColor: getSeverityColor(10) };
  }
}

export const itemsWhenCollapsed = 3;
/** Names and notes of up to so many letters are never cut. Longer ones show their beginning on a collapsed card. */
const uncutName = 80;
const uncutNote = 400;

export const isLongName = ({ name }: CardItem) => name.length > uncutName;

/** Whether a collapsed card, which shows the first blocks, hides anything. */
export function canExpand(blocks: readonly CardBlock[], blocksShown: number, note = ''): boolean {
  // Every limit is still allowed: three items, a name of 80 letters, a note of 400 letters or ten
  // lines. A fourth item or an eleventh line makes the card expandable. These checks must match
  // what the card really cuts, or text would be hidden with no strip to open it.
  return (
    blocks.length > blocksShown ||
    blocks.some(({ items }) => items.length > itemsWhenCollapsed || items.some(isLongName)) ||
    note.length > uncutNote ||
    note.split('\n').length > 10
  );
}
