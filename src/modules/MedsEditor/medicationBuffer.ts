/*
 * Builds the actions that fill, change and empty meds.temporary_medication_info, the buffer of the
 * medication being edited. A medication enters it through addTemporaryMedicationInfo, which runs
 * the data through prepareMedication and starts with every flag down. The edit actions then each
 * carry one change to the reducer and check nothing themselves. Choosing another name is the
 * exception: it can fill the buffer afresh, because the strengths depend on the ingredients in the
 * name.
 */
import type { AppThunk } from '@/core/store/types';
import { medicationParser } from '@/modules/Meds/medicationParser';
import type {
  Dosage,
  EditedMedication,
  Medication,
  MedicationSearchResult,
  MedsAction,
  OpenMedicationInfo,
  TakeAsValue,
} from '@/modules/Meds/model';
import { takeOfflineIds } from './actions';
import { ingredientsOf } from './ingredients';
import { joinStrengths, prepareMedication } from './prepareMedication';

interface Opening extends Pick<OpenMedicationInfo, 'type_of_action' | 'scene_key_to_return_after_save'> {
  /**
   * as_opened comes along when a stored medication is opened; a new one is passed without it.
   */
  readonly data: Medication & Pick<EditedMedication, 'as_opened'>;
}

export function addTemporaryMedicationInfo({
  data,
  type_of_action,
  scene_key_to_return_after_save,
}: Opening): MedsAction {
  // The payload is built field by field, so flags that a caller spreads in with an old buffer are
  // dropped and start at false again.
  return {
    type: 'ADD_TEMPORARY_MEDICATION_INFO',
    payload: {
      data: prepareMedication(data),
      type_of_action,
      scene_key_to_return_after_save,
      new_created: false,
      was_changed: false,
      saving: false,
    },
  };
}

/** Opens a new medication. Its ids are used up even when the user leaves without saving. */
export function addTemporaryMedicationFromSearch({
  med,
  scene_key_to_return_after_save,
}: {
  readonly med: MedicationSearchResult;
  readonly scene_key_to_return_after_save: string | null;
}): AppThunk {
  // The ids are taken before the data is built, because the medication carries them from the
  // start. The clock comes from the thunk's extra argument, not from Date.
  return (dispatch, _getState, { now }) => {
    const { strength_units_in_order, dosage_units_in_order } = medicationParser(med);
    const { id, fid, nid } = dispatch(takeOfflineIds('id', 'fid', 'nid'));
    // Units start with the first one the parser lists, or with an empty string when it lists none.
    // An empty take_as_value becomes null. Everything the user has yet to enter starts as null or
    // an empty list.
    const data: Medication = {
      id,
      fid,
      nid,
      common_name: med.common_name,
      brand_name: med.brand_name,
      common_name_translation: med.common_name_translation,
      top_dosage_units: med.top_dosage_units,
      top_strength: med.top_strength,
      take_as_value: med.take_as_value || null,
      strength: null,
      strength_units: strength_units_in_order[0]?.value ?? '',
      dosage_units: dosage_units_in_order[0]?.value ?? '',
      purpose: [],
      dosage: [],
      start_date: null,
      end_date: null,
      med_notes: null,
      special_instructions: null,
      is_default: false,
      default_brands: [],
      add_moment: now(),
    };
    dispatch(addTemporaryMedicationInfo({ data, type_of_action: 'add', scene_key_to_return_after_save }));
  };
}

/** Gives the open medication another name, and so other ingredients. */
export function editTemporaryMedicationSelectMedication(result: MedicationSearchResult): AppThunk {
  // The strengths follow their position. If two are filled in and the new name has one ingredient,
  // slice(0, 1) keeps the first and drops the second; with more ingredients than before, all of
  // them are kept.
  return (dispatch, getState) => {
    // Read before the dispatch below, since afterwards the state already has the new name and
    // there would be nothing to compare with.
    const before = getState().meds.temporary_medication_info?.data;
    dispatch({ type: 'EDIT_TEMPORARY_MEDICATION_SELECT_MEDICATION', payload: result });
    const buffer = getState().meds.temporary_medication_info;
    // Choosing the same common name again leaves the strengths alone, and so does a buffer that
    // isn't open.
    if (!buffer?.data || buffer.data.common_name === before?.common_name) return;
    // What the fields show goes along, not what was stored before the user typed.
    const strength = joinStrengths(buffer.data.strengths_array.slice(0, ingredientsOf(buffer.data).length));
    // Spreading the buffer hands on the kind of action and the screen to return to. The data goes
    // through prepareMedication again, now with the new name.
    dispatch(addTemporaryMedicationInfo({ ...buffer, data: { ...buffer.data, strength } }));
    // Must come after the refill, which sets was_changed to false; the other way round the new
    // name would not count as a change.
    dispatch(editTemporaryMedicationSaving(false, true));
  };
}

export function editMedicationName(): MedsAction {
  return { type: 'EDIT_MEDICATION_NAME' };
}

/** Ends the search for another name without a choice. */
export function keepMedicationName(): MedsAction {
  return { type: 'KEEP_MEDICATION_NAME' };
}

export function clearTemporaryMedicationInfo(): MedsAction {
  return { type: 'CLEAR_TEMPORARY_MEDICATION' };
}

export function deleteTemporaryMedicationInfo(): MedsAction {
  return { type: 'DELETE_TEMPORARY_MEDICATION_INFO' };
}

/**
 * Both flags travel together, so a caller that only means to change one must still pass the right
 * value for the other.
 */
export function editTemporaryMedicationSaving(saving: boolean, was_changed: boolean): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_INFO_SAVING', payload: { saving, was_changed } };
}

export function editTemporaryMedicationStrength(index: number, strength: string | null): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_STRENGTH', payload: { index, strength } };
}

/**
 * Has no index, unlike the strength: one unit holds for all ingredients of the medication.
 */
export function editTemporaryMedicationStrengthUnits(unit: string): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_STRENGTH_UNITS', payload: unit };
}

export function editTemporaryMedicationDosageUnits(unit: string): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_DOSAGE_UNITS', payload: unit };
}

export function editTemporaryMedicationSelectBrand(brand: string): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_SELECT_BRAND', payload: brand };
}

export function editTemporaryMedicationPurpose(fid: number): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_PURPOSE', payload: fid };
}

/**
 * Null stands for no date, as in a new medication.
 */
export function editTemporaryMedicationStartDate(date: string | null): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_START_DATE', payload: date };
}

export function editTemporaryMedicationEndDate(date: string | null): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_END_DATE', payload: date };
}

export function editTemporaryMedicationTakeAsValue(value: TakeAsValue): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_TAKE_AS_VALUE', payload: value };
}

export function editTemporaryMedicationMedNotes(text: string | null): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_MED_NOTES', payload: text };
}

export function editTemporaryMedicationSpecialInstructions(text: string | null): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_SPECIAL_INSTRUCTIONS', payload: text };
}

export function editTemporaryMedicationAddDosage(dosage: Dosage): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_ADD_DOSAGE', payload: dosage };
}

/**
 * A dosage is named by its position alone, so the index must belong to the list as it is now, not
 * as it was before a dosage was deleted.
 */
export function editTemporaryMedicationEditDosage(dosage_index: number, dosage: Dosage): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_EDIT_DOSAGE', payload: { dosage_index, dosage } };
}

export function editTemporaryMedicationDeleteDosage(index: number): MedsAction {
  return { type: 'EDIT_TEMPORARY_MEDICATION_DELETE_DOSAGE', payload: index };
}
