/*
 * Builds the actions that fill, change and drop the one pain condition that is open in the editor.
 * An opening starts as neither changed nor being saved; later actions carry new dates, another
 * name or the saving state. The functions return plain objects, and the caller dispatches them.
 */
import type { EditedPainCondition, MedsAction, OpenPainConditionInfo } from '@/modules/Meds/model';

interface Opening extends Omit<OpenPainConditionInfo, 'data' | 'was_changed' | 'saving'> {
  readonly data: Omit<EditedPainCondition, 'fid'> & { readonly fid?: number | null };
}

export function addTemporaryPainConditionInfo({ data, ...opening }: Opening): MedsAction {
  // The members are picked by name, so whatever else the caller's object carries stays out of the
  // buffer.
  const { value, translated_value, first_symptom, diagnosed, preferred_language, isShow, as_opened } = data;
  // Undefined and 0 become null, meaning no fid yet. original_fid starts out equal to fid, and the
  // action for another name does not carry it, so a save can tell which condition is being
  // replaced.
  const fid = data.fid || null;
  return {
    type: 'ADD_TEMPORARY_PAIN_CONDITION_INFO',
    payload: {
      ...opening,
      data: {
        fid,
        original_fid: fid,
        value,
        translated_value,
        first_symptom,
        diagnosed,
        preferred_language,
        isShow,
        as_opened,
      },
      was_changed: false,
      saving: false,
    },
  };
}

export function editTemporaryPainConditionInfo({
  first_symptom,
  diagnosed,
}: Pick<EditedPainCondition, 'first_symptom' | 'diagnosed'>): MedsAction {
  return { type: 'EDIT_TEMPORARY_PAIN_CONDITION_INFO', payload: { first_symptom, diagnosed } };
}

export function editTemporaryPainConditionInfoSubstituteFidAndValue({
  fid,
  value,
  translated_value,
}: Pick<EditedPainCondition, 'fid' | 'value' | 'translated_value'>): MedsAction {
  return {
    type: 'EDIT_TEMPORARY_PAIN_CONDITION_INFO_SUBSTITUTE_FID_AND_VALUE',
    payload: { fid, value, translated_value },
  };
}

export function editTemporaryPainConditionSaving(saving: boolean, was_changed: boolean): MedsAction {
  return { type: 'EDIT_TEMPORARY_PAIN_CONDITION_INFO_SAVING', payload: { saving, was_changed } };
}

export function deleteTemporaryPainConditionInfo(): MedsAction {
  return { type: 'DELETE_TEMPORARY_PAIN_CONDITION_INFO' };
}
