/*
 * Gives readers of the profile slice its two lists and the facts with pending edits on top. The
 * reducer uses those merged facts too, to find the unit of a typed weight.
 */
import { createSelector } from 'reselect';
import type { RootState } from '@/core/store/types';
import type { Medication, PainCondition } from '@/modules/Meds/model';
import type { ProfileContent } from './model';

/**
 * Shared, since a new array on each call would look like a change to callers that compare by
 * reference.
 */
const noMedications: readonly Medication[] = [];
const noConditions: readonly PainCondition[] = [];

type WithProfile = Pick<RootState, 'profile'>;

export function selectMedications({ profile }: WithProfile): readonly Medication[] {
  return profile.content.medications ?? noMedications;
}

export function selectPainConditions({ profile }: WithProfile): readonly PainCondition[] {
  return profile.content.condition ?? noConditions;
}

/** What the form about the user shows: the stored facts with the edits that aren't saved yet. */
export const selectFacts = createSelector(
  ({ profile }: WithProfile) => profile.content,
  ({ profile }: WithProfile) => profile.edits,
  (content, edits): ProfileContent => ({ ...content, ...edits }),
);
