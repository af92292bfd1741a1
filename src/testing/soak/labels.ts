import { type FieldItem, FIELDS_ALL } from '@/modules/Fields/model';
import { isConditionShown } from '@/modules/Meds/conditions';
import type { Medication, PainCondition } from '@/modules/Meds/model';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import type { DiaryRecord } from '@/modules/Records/model';
import { ownValues } from '../server/diaryUser';
import type { TestPhone } from '../server/TestPhone';
import type { Facts, Shown } from './Model';

/** A plain list, one with a twin, and the list of the reflections. */
export const valueLists = ['symptom', 'alleviating_factor', 'meaningful_activities'] as const;

export function entryLabel({ note }: Pick<DiaryRecord, 'note'>): string {
  return `entry ${note}`;
}

export function valueLabel({ type, name }: Pick<FieldItem, 'type' | 'name'>): string {
  return `${type === 'ineffective_factor' ? 'alleviating_factor' : type} ${name}`;
}

export function medicationLabel({ strength, dosage_units, dosage = [] }: Partial<Medication>): string {
  return `medication ${strength} ${dosage_units}, dosage ${dosage[0]?.value}`;
}

export function conditionLabel({ value, diagnosed }: Pick<PainCondition, 'value' | 'diagnosed'>): string {
  return `condition ${value}, ${diagnosed ?? 'undated'}`;
}

export function medicationFacts({ med_notes, start_date }: Partial<Medication>): Facts {
  return { note: med_notes || undefined, start: start_date || undefined };
}

export function conditionFacts({ first_symptom }: Pick<PainCondition, 'first_symptom'>): Facts {
  return { symptom: first_symptom || undefined };
}

/** All that the random steps have written, as a phone shows it. */
export function shownOn(phone: TestPhone): Shown[] {
  const { fields, records } = phone.state;
  const medications = selectMedications(phone.state);
  const conditions = selectPainConditions(phone.state);
  const linksOf = (entry: DiaryRecord) => [
    ...FIELDS_ALL.flatMap((type) => (entry.fields[type] ?? []).flatMap((id) => fields[type][id] ?? [])).map(
      valueLabel,
    ),
    ...medications
      .filter(({ nid }) => entry.type === 'PainRecord' && nid in entry.medications)
      .map(medicationLabel),
  ];
  return [
    ...records.list.map((entry) => ({ label: entryLabel(entry), links: linksOf(entry) })),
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
