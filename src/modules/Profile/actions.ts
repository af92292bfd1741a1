import type { Medication, PainCondition } from '@/modules/Meds/model';
import type { ProfileAction } from './model';

export function addUnsyncPainConditionsArrayToProfile(conditions: readonly PainCondition[]): ProfileAction {
  return { type: 'ADD_UNSYNC_PAIN_CONDITIONS_ARRAY_TO_PROFILE', payload: conditions };
}

export function addUnsyncMedicationsArrayToProfile(medications: readonly Medication[]): ProfileAction {
  return { type: 'ADD_UNSYNC_MEDICATIONS_ARRAY_TO_PROFILE', payload: medications };
}
