import type { RootState } from '@/core/store/types';
import type { Medication, PainCondition } from '@/modules/Meds/model';

const noMedications: readonly Medication[] = [];
const noConditions: readonly PainCondition[] = [];

type WithProfile = Pick<RootState, 'profile'>;

export function selectMedications({ profile }: WithProfile): readonly Medication[] {
  return profile.content.medications ?? noMedications;
}

export function selectPainConditions({ profile }: WithProfile): readonly PainCondition[] {
  return profile.content.condition ?? noConditions;
}
