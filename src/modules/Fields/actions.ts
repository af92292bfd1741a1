/*
 * Builds the actions that change the field lists. Adding, editing and deleting are thunks that
 * change the local state first and then start a sync; the others return plain actions and leave
 * syncing to the caller. Medications are turned into factor items here, one for each of the three
 * factor types, before they reach the reducer.
 */
import { trackAddCustomValue } from '@/core/reporting/tracking';
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import type { Medication, MedicationId } from '@/modules/Meds/model';
import { type DefaultField, type FieldItem, type FieldsAction, type FieldType, twinOf } from './model';
import { prepareFactor } from './prepareFactor';

/**
 * The sync is not awaited, so the promise resolves once the local change is made, whatever the
 * network does. Tracking gets the type of the list, not the name the user typed.
 */
export function addField(fieldType: FieldType, fieldName: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch({ type: 'ADD_FIELD', payload: { fieldType, fieldName } });
    trackAddCustomValue(fieldType);
    void dispatch(sync());
  };
}

export function editField(fieldType: FieldType, fieldId: number, fieldName: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch({ type: 'EDIT_FIELD', payload: { fieldType, fieldId, fieldName }, shouldFilter: true });
    void dispatch(sync());
  };
}

/** Renames an item and, first, its overlay: overlays refer to items by name. */
export function renameField({ type, id, name }: FieldItem, newName: string): AppThunk<Promise<void>> {
  // Passes on the promise of editField, which also starts the sync, so a rename syncs once.
  return (dispatch) => {
    dispatch({ type: 'REPORT_UPDATE_CALENDAR_OVERLAY', payload: { field: type, oldName: name, newName } });
    return dispatch(editField(type, id, newName));
  };
}

export function deleteField(fieldType: FieldType, fieldId: number): AppThunk<Promise<void>> {
  return async (dispatch) => {
    // The lists delete both twins at once; the records still hold the other one's id.
    const twin = twinOf(fieldType);
    // The twin's action carries the same id, and types without a twin skip it. Both deletions come
    // before the single sync, so it starts with both made.
    if (twin) dispatch({ type: 'DELETE_FIELD', payload: { fieldType: twin, fieldId } });
    dispatch({ type: 'DELETE_FIELD', payload: { fieldType, fieldId }, shouldFilter: true });
    void dispatch(sync());
  };
}

/** Starts no sync: the list screens do, once the user applies everything. */
export function changePositions(
  fieldType: FieldType,
  fields: readonly Pick<FieldItem, 'id' | 'position'>[],
): FieldsAction {
  return { type: 'CHANGE_POSITIONS', payload: { fieldType, fields } };
}

/** Does not start a sync. */
export function changeShow(fieldType: FieldType, fieldId: number, show: boolean): FieldsAction {
  return { type: 'CHANGE_SHOW', payload: { fieldType, fieldId, show } };
}

export function addNewDefaultField(fieldType: FieldType, field: DefaultField): FieldsAction {
  return { type: 'ADD_NEW_DEFAULT_FIELD', payload: { fieldType, field } };
}

export function addOfflineMedicationToFields(medication: Medication): FieldsAction {
  return { type: 'ADD_OFFLINE_MEDICATION_TO_FIELDS', payload: factorsOf(medication) };
}

/**
 * Each of the three lists keeps the order of the given medications; an empty array gives three
 * empty lists. The keys are plural here, unlike the singular ones from factorsOf.
 */
export function addOfflineMedicationsArrayToFields(medications: readonly Medication[]): FieldsAction {
  return {
    type: 'ADD_OFFLINE_MEDICATIONS_ARRAY_TO_FIELDS',
    payload: {
      alleviating_meds: medications.map((medication) => prepareFactor(medication, 'alleviating_factor')),
      aggravating_meds: medications.map((medication) => prepareFactor(medication, 'aggravating_factor')),
      ineffective_meds: medications.map((medication) => prepareFactor(medication, 'ineffective_factor')),
    },
  };
}

/**
 * Next to the rebuilt items the payload carries the nid, which tells which medication they belong
 * to.
 */
export function editOfflineMedicationInFields(medication: Medication): FieldsAction {
  return {
    type: 'EDIT_OFFLINE_MEDICATION_IN_FIELDS',
    payload: { nid: medication.nid, ...factorsOf(medication) },
  };
}

/**
 * The payload is the bare nid, not an object around it.
 */
export function deleteOfflineMedicationFromFields(nid: MedicationId): FieldsAction {
  return { type: 'DELETE_OFFLINE_MEDICATION_FROM_FIELDS', payload: nid };
}

/**
 * Shared by adding and editing, so both send the same three keys.
 */
function factorsOf(medication: Medication) {
  return {
    alleviating_med: prepareFactor(medication, 'alleviating_factor'),
    aggravating_med: prepareFactor(medication, 'aggravating_factor'),
    ineffective_med: prepareFactor(medication, 'ineffective_factor'),
  };
}
