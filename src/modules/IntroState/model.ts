import type { Medication, MedicationSearchResult, OfflineIds, PainCondition } from '@/modules/Meds/model';
import type { DosageUnit } from '@/modules/Meds/units';

export interface IntroPainCondition extends PainCondition {
  readonly checked: boolean;
}

/** One strength that a medication can be taken in. */
export interface AddedStrength {
  /** Its number within the medication, from 1. */
  readonly id: number;
  /** Without the unit; the strengths of a mixture's ingredients are joined by "/". */
  readonly strength: string;
  readonly strength_units: string;
  readonly selected: boolean;
  /** Reserved for the medication that this choice becomes when the wizard ends. */
  readonly ids: OfflineIds;
}

export interface IntroMedication extends Omit<Medication, 'brand_name'>, OfflineIds {
  readonly id: number;
  readonly fid: number;
  readonly nid: number;
  readonly brand_name: string | null;
  readonly top_strengths?: readonly string[];
  readonly checked: boolean;
  /** Only a predefined medication offers a choice of brands. */
  readonly is_default: boolean;
  readonly default_brands: readonly string[];
  /** Milliseconds since the epoch; 0 for a predefined medication. */
  readonly add_moment: number;
  readonly added_strengths: readonly AddedStrength[];
  readonly strength_units_in_order: readonly { readonly value: string }[];
  readonly dosage_units_in_order: readonly DosageUnit[];
}

export interface IntroFlags {
  readonly introViewed: boolean;
  /** The accepted version of the licence agreement. */
  readonly eulaAccepted: number | false;
  readonly notificationsViewed: boolean;
  /** When the permission screen was open last: in this run of the app, in which it isn't offered again, or before. */
  readonly notificationsOffered?: 'now' | 'earlier';
  readonly wizardFirstStepViewed: boolean;
  readonly wizardSecondStepViewed: boolean;
  readonly wizardViewed?: boolean;
}

export interface IntroState extends IntroFlags {
  readonly painConditions: readonly IntroPainCondition[];
  readonly medications: readonly IntroMedication[];
  /** The next temporary ids. */
  readonly current_id: number;
  readonly current_fid: number;
  readonly current_nid: number;
}

/** A condition found by the search, or one that the user named. */
export interface PickedPainCondition extends Pick<
  PainCondition,
  'value' | 'first_symptom' | 'diagnosed' | 'preferred_language' | 'translated_value'
> {
  /** Not read when the user named the condition. */
  readonly fid?: number | null;
  readonly matched_value?: string;
  readonly new_created?: boolean;
}

export type IntroAction =
  | { readonly type: 'APP_UPDATE_SETTINGS'; readonly payload: Partial<IntroFlags> }
  | {
      readonly type:
        'LOGIN_FROM_INTRO' | 'CLEAN_INTRO_ENTRIES' | 'CLEAR_INTRO_STATE' | 'CLEAR_UNSYNC_MEDICATION';
    }
  | { readonly type: 'ADD_UNSYNC_PAIN_CONDITION'; readonly payload: PickedPainCondition }
  | {
      readonly type: 'UPDATE_UNSYNC_PAIN_CONDITION';
      /** The fid of the condition. */
      readonly payload: number;
    }
  | {
      readonly type: 'ADD_UNSYNC_MEDICATION';
      readonly payload: MedicationSearchResult;
      readonly add_moment: number;
    }
  | {
      readonly type: 'UPDATE_UNSYNC_MEDICATION';
      /** The local id of the medication. */
      readonly payload: number;
    }
  | {
      readonly type: 'UPDATE_UNSYNC_MEDICATION_DOSAGE_UNITS';
      readonly payload: { readonly id: number; readonly dosage_units: string };
    }
  | {
      readonly type: 'UPDATE_UNSYNC_ADD_MEDICATION_STRENGTH';
      readonly payload: { readonly id: number; readonly strength: Omit<AddedStrength, 'id' | 'ids'> };
    }
  | {
      readonly type: 'UPDATE_UNSYNC_SELECT_MEDICATION_STRENGTH';
      readonly payload: { readonly id: number; readonly strength_id: number };
    }
  | {
      readonly type: 'UPDATE_UNSYNC_MEDICATION_BRAND' | 'ADD_BRAND_TO_UNSYNC_DEFAULT_MEDICATION';
      readonly payload: { readonly nid: number; readonly brand_name: string };
    };
