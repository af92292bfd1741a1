/*
 * Turns what a phone stores into the labels, facts and links by which the model and the diary
 * recognise things. A label holds what identifies a thing, and a fact holds what may change while
 * the label stays. `linksOf` and `shownEntry` describe one diary entry, and `shownOn` describes
 * the lists of a whole phone. Everything here only reads the state, so a caller that needs the old
 * label must take it before its change.
 */
import { type FieldItem, FIELDS_ALL, type FieldType } from '@/modules/Fields/model';
import { isConditionShown } from '@/modules/Meds/conditions';
import type { Medication, MedicationId, PainCondition } from '@/modules/Meds/model';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import type { DiaryRecord, UnknownMembers } from '@/modules/Records/model';
import { ownValues } from '../server/diaryUser';
import type { TestPhone } from '../server/TestPhone';
import { answersOf, nameOf, type ShownEntry } from './Diary';
import type { Facts, Shown } from './Model';

/** A plain list, one with a twin, and the list of the reflections. */
export const valueLists = ['symptom', 'alleviating_factor', 'meaningful_activities'] as const;

/**
 * Twins get the same label: an `ineffective_factor` named 3 becomes "alleviating_factor 3".
 * `nameFor` compares the beginnings of labels, so kind and name must come first, with a space
 * between.
 */
export function valueLabel({ type, name }: Pick<FieldItem, 'type' | 'name'>): string {
  return `${type === 'ineffective_factor' ? 'alleviating_factor' : type} ${name}`;
}

/**
 * Only the first dose counts, as in "medication 2 tablets, dosage 57". A new dose therefore means
 * a new label, while a new note does not.
 */
export function medicationLabel({ strength, dosage_units, dosage = [] }: Partial<Medication>): string {
  return `medication ${strength} ${dosage_units}, dosage ${dosage[0]?.value}`;
}

export function conditionLabel({ value, diagnosed }: Pick<PainCondition, 'value' | 'diagnosed'>): string {
  return `condition ${value}, ${diagnosed ?? 'undated'}`;
}

/** Only a newer build gives a colour. */
interface Coloured {
  readonly colour?: string;
}

export function medicationFacts({ med_notes, start_date, colour }: Partial<Medication> & Coloured): Facts {
  // Null and an empty text both become undefined, so a cleared note equals one that was never
  // written.
  return { note: med_notes || undefined, start: start_date || undefined, colour };
}

export function conditionFacts({
  first_symptom,
  colour,
}: Pick<PainCondition, 'first_symptom'> & Coloured): Facts {
  return { symptom: first_symptom || undefined, colour };
}

/** Names a value or a medication among the colours that a newer build keeps with an entry. */
export function colourKey(type: FieldType | 'medication', id: MedicationId): string {
  return `${type === 'ineffective_factor' ? 'alleviating_factor' : type} ${id}`;
}

/** The values and medications that an entry names. Today's build keeps their colours unread. */
export function linksOf({ state }: TestPhone, entry: DiaryRecord & { readonly colours?: Facts }) {
  const { fields, unknown, colours } = entry;
  // If the entry has `colours`, they alone decide, even when the key is absent from them.
  // Otherwise the colour comes from the unread members kept with the link.
  const link = (label: string, key: string, kept?: UnknownMembers) => ({
    label,
    key,
    colour: colours ? colours[key] : (kept?.colour as string | undefined),
  });
  const values = FIELDS_ALL.flatMap((type) =>
    (fields[type] ?? []).flatMap((id) => {
      // An id whose value is not in the state gives no link, since there is no name to build a
      // label from.
      const item = state.fields[type][id];
      return item ? link(valueLabel(item), colourKey(type, id), unknown?.ofValues?.[type]?.[id]) : [];
    }),
  );
  const medications = selectMedications(state).flatMap((each) => {
    const taken = entry.type === 'PainRecord' ? entry.medications[each.nid] : undefined;
    return taken ? link(medicationLabel(each), colourKey('medication', each.nid), taken.unknown) : [];
  });
  return [...values, ...medications];
}

export function shownEntry(phone: TestPhone, entry: DiaryRecord): ShownEntry {
  const links = linksOf(phone, entry);
  return {
    name: nameOf(entry),
    answers: answersOf(entry),
    links: links.map(({ label }) => label),
    colours: Object.fromEntries(links.flatMap(({ label, colour }) => (colour ? [[label, colour]] : []))),
  };
}

/** The values, medications and conditions that the random steps have written, as a phone shows them. */
export function shownOn(phone: TestPhone): Shown[] {
  // `changeMedication` writes a list of exactly one dose, so a longer list marks a medication as
  // joined. Its links name only those purposes whose condition the phone still shows in its list.
  const medications = selectMedications(phone.state);
  const conditions = selectPainConditions(phone.state);
  return [
    ...valueLists
      .flatMap((type) => ownValues(phone, type))
      .map((item) => ({ label: valueLabel(item), links: [], isHidden: !item.show })),
    ...medications.map((medication) => ({
      label: medicationLabel(medication),
      isJoined: (medication.dosage ?? []).length > 1,
      links: conditions.filter(({ fid }) => medication.purpose?.includes(fid)).map(conditionLabel),
      facts: medicationFacts(medication),
    })),
    ...conditions.map((condition) => ({
      label: conditionLabel(condition),
      links: [],
      isHidden: !isConditionShown(condition),
      facts: conditionFacts(condition),
    })),
  ];
}
