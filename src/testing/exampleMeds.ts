/*
 * Builds complete medications, pain conditions and editor states for tests. The caller's members
 * are spread last, so they win over the defaults, and an explicit `undefined` does too. The spread
 * is shallow: a given list replaces the default one whole.
 */
import type { EditedMedication, Medication, OpenMedicationInfo, PainCondition } from '@/modules/Meds/model';

/** A valid stored medication; a test names only the members it cares about. */
export function medication(members: Partial<Medication> = {}): Medication {
  return {
    id: 1,
    nid: 500,
    fid: 700,
    common_name: 'Ibuprofen',
    brand_name: 'Advil',
    strength: '200',
    strength_units: 'mg',
    dosage_units: 'tablets',
    take_as_value: null,
    start_date: null,
    end_date: null,
    dosage: [],
    purpose: [],
    med_notes: null,
    special_instructions: null,
    ...members,
  };
}

export function painCondition(members: Partial<PainCondition> = {}): PainCondition {
  return { fid: 79, value: 'Back Pain', isShow: 1, first_symptom: null, diagnosed: null, ...members };
}

/** The editor as it opens a stored medication. */
export function medicationInfo(members: Partial<EditedMedication> = {}): OpenMedicationInfo {
  // The lists of names and strengths repeat the defaults of `medication`. A test that changes
  // `common_name` or `strength` has to pass the matching list too, or the two disagree.
  return {
    data: { ...medication(), medication_names: ['Ibuprofen'], strengths_array: ['200'], ...members },
    type_of_action: 'edit',
    scene_key_to_return_after_save: 'medications',
    new_created: false,
    was_changed: false,
    saving: false,
  };
}
