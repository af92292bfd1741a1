import type { FrequencyInfo } from '@/core/frequency';

/** A server id is greater than 0, an id given on the device less. The server sends some of them as text. */
export type MedicationId = number | string;

/** What medications and conditions have in common. */
export interface SyncedItem<Item> {
  readonly nid?: MedicationId;
  readonly fid: MedicationId;
  /** The server's stamp of its last change there. */
  readonly updated?: number;
  /** Created on this device and not yet stored by the server; later edits leave it set. */
  readonly flag_created?: boolean;
  readonly flag_updated?: boolean;
  /** Set only on the copies that wait in the deletion queue. */
  readonly flag_deleted?: boolean;
  /**
   * The item as the server has it if all that was sent has arrived. What differs from it is what the user has
   * changed since. A new item has none before it was sent.
   */
  readonly synced?: Item;
  /** What the server held when `synced`, or the deletion, was sent: null for nothing. An answer removes it. */
  readonly sent_over?: Item | null;
}

export function idOf({ nid, fid }: Pick<SyncedItem<unknown>, 'nid' | 'fid'>): MedicationId {
  return nid ?? fid;
}

export function isUnsent({ flag_created, flag_updated }: SyncedItem<unknown>): boolean {
  return Boolean(flag_created || flag_updated);
}

export interface Dosage {
  /** The amount per intake. */
  readonly value: string | number | null;
  readonly frequency_info?: FrequencyInfo;
}

export interface Translation {
  readonly language: string;
  readonly value: string;
}

export type TakeAsValue = 'needed' | 'scheduled' | 'scheduled & needed';

/** Dates are "DD-MMM-YYYY" with English months. An empty text and null both mean "not given". */
export interface Medication extends SyncedItem<Medication> {
  /** Counts the medications of this device; the server doesn't know it. */
  readonly id?: MedicationId;
  /** Names the medication itself, in records for example. */
  readonly nid: MedicationId;
  /** Names its item in the factor lists. */
  readonly fid: MedicationId;
  /** A mixture lists its ingredients separated by " - " and ends with the word "mixt". */
  readonly common_name: string;
  readonly common_name_translation?: string;
  readonly common_name_translations?: readonly Translation[];
  /** "Generic" stands for no particular brand. */
  readonly brand_name: string;
  /** One number per ingredient, joined by "/". */
  readonly strength?: string | null;
  readonly strength_units: string;
  readonly dosage_units: string;
  /** A `TakeAsValue`, or what only a newer app knows. */
  readonly take_as_value?: string | null;
  readonly start_date?: string | null;
  readonly end_date?: string | null;
  readonly dosage?: readonly Dosage[];
  /** The fids of the conditions it is taken for. */
  readonly purpose?: readonly number[];
  readonly med_notes?: string | null;
  readonly special_instructions?: string | null;
  readonly top_dosage_units?: readonly string[];
  readonly top_strength?: readonly string[];
  readonly is_default?: boolean;
  readonly default_brands?: readonly string[];
  readonly add_moment?: number;
  readonly display_value?: string | null;
}

export interface PainCondition extends SyncedItem<PainCondition> {
  /** Greater than 0 from the start when picked from the server's catalog. */
  readonly fid: number;
  /** The fid before the current edit; null for a condition that the user named. */
  readonly original_fid?: number | null;
  readonly value: string;
  readonly translated_value?: string;
  /** 0 hides the condition; a missing value shows it. */
  readonly isShow?: number;
  readonly first_symptom?: string | null;
  readonly diagnosed?: string | null;
  readonly preferred_language?: string;
  readonly display_value?: string | null;
  readonly localized_values?: Readonly<Record<string, string>>;
  readonly icon_code?: string | number;
  readonly icon_colour?: string | number;
}

export interface MedicationSearchResult {
  readonly common_name: string;
  readonly brand_name: string;
  readonly common_name_translation?: string;
  readonly take_as_value?: string | null;
  readonly top_dosage_units?: readonly string[];
  /** Numbers per ingredient joined by "/", then the unit: "5/325mg". */
  readonly top_strengths?: readonly string[];
  readonly top_strength?: readonly string[];
}

export interface PainConditionSearchResult {
  readonly fid: number;
  readonly matched_value: string;
  readonly matched_language: string;
  readonly translated_value?: string;
  readonly preferred_language?: string;
}

interface EditingBuffer<Data> {
  readonly data: Data;
  readonly type_of_action: 'add' | 'edit';
  readonly scene_key_to_return_after_save: string | null;
  readonly new_created: boolean;
  readonly was_changed: boolean;
  readonly saving: boolean;
}

type ClosedBuffer = { readonly [Field in keyof EditingBuffer<unknown>]: null };

export interface EditedMedication extends Medication {
  readonly medication_names: readonly string[];
  /** One per ingredient. */
  readonly strengths_array: readonly (string | null)[];
  readonly edit_medication_name?: boolean;
  /** The stored medication when its editor opened: it tells the user's changes from those of a sync. */
  readonly as_opened?: Medication;
}

export interface EditedPainCondition extends Pick<
  PainCondition,
  | 'value'
  | 'translated_value'
  | 'first_symptom'
  | 'diagnosed'
  | 'preferred_language'
  | 'isShow'
  | 'original_fid'
> {
  /** A condition that the user named has none before it is saved. */
  readonly fid: number | null;
  /** The stored condition when its editor opened. */
  readonly as_opened?: PainCondition;
}

export type OpenMedicationInfo = EditingBuffer<EditedMedication>;
export type OpenPainConditionInfo = EditingBuffer<EditedPainCondition>;
export type TemporaryMedicationInfo = OpenMedicationInfo | ClosedBuffer;
export type TemporaryPainConditionInfo = OpenPainConditionInfo | ClosedBuffer;

/** What a failed search leaves: the server's answer or a text. */
export type SearchFailure = string | { readonly result_msg?: string };

export interface MedsState {
  readonly temporary_medication_info?: TemporaryMedicationInfo | null;
  readonly temporary_pain_condition_info?: TemporaryPainConditionInfo | null;
  readonly offline_id: number;
  readonly offline_fid: number;
  readonly offline_nid: number;
  /** What the next sync must delete on the server. */
  readonly deleted?: {
    readonly condition?: readonly PainCondition[];
    readonly medications?: readonly Medication[];
  };
  readonly brandsFound?: readonly string[];
  readonly requestingBrands?: boolean;
  readonly medications_brands_requesting_failure?: SearchFailure;
}

export interface OfflineIds {
  readonly id: number;
  readonly fid: number;
  readonly nid: number;
}

export type MedsAction =
  | { readonly type: 'SET_OFFLINE_ID_FID_NID'; readonly payload: OfflineIds }
  | { readonly type: 'DELETE_OFFLINE_MEDICATION_MEDS'; readonly payload: Medication }
  | { readonly type: 'DELETE_OFFLINE_PAIN_CONDITION_MEDS'; readonly payload: PainCondition }
  /** One deletion is done and leaves its queue. */
  | { readonly type: 'REMOVE_DELETED_MEDICATION'; readonly payload: MedicationId }
  | { readonly type: 'REMOVE_DELETED_PAIN_CONDITION'; readonly payload: number }
  | { readonly type: 'ADD_TEMPORARY_PAIN_CONDITION_INFO'; readonly payload: OpenPainConditionInfo }
  | {
      readonly type: 'EDIT_TEMPORARY_PAIN_CONDITION_INFO';
      readonly payload: Pick<PainCondition, 'first_symptom' | 'diagnosed'>;
    }
  | {
      readonly type: 'EDIT_TEMPORARY_PAIN_CONDITION_INFO_SAVING' | 'EDIT_TEMPORARY_MEDICATION_INFO_SAVING';
      readonly payload: { readonly saving: boolean; readonly was_changed: boolean };
    }
  | {
      readonly type: 'EDIT_TEMPORARY_PAIN_CONDITION_INFO_SUBSTITUTE_FID_AND_VALUE';
      readonly payload: Pick<EditedPainCondition, 'fid' | 'value' | 'translated_value'>;
    }
  | { readonly type: 'DELETE_TEMPORARY_PAIN_CONDITION_INFO' }
  | { readonly type: 'ADD_TEMPORARY_MEDICATION_INFO'; readonly payload: OpenMedicationInfo }
  | { readonly type: 'CLEAR_TEMPORARY_MEDICATION' | 'DELETE_TEMPORARY_MEDICATION_INFO' }
  | {
      readonly type: 'EDIT_TEMPORARY_MEDICATION_STRENGTH';
      readonly payload: { readonly index: number; readonly strength: string | null };
    }
  | {
      readonly type:
        | 'EDIT_TEMPORARY_MEDICATION_STRENGTH_UNITS'
        | 'EDIT_TEMPORARY_MEDICATION_DOSAGE_UNITS'
        | 'EDIT_TEMPORARY_MEDICATION_SELECT_BRAND';
      readonly payload: string;
    }
  | { readonly type: 'EDIT_TEMPORARY_MEDICATION_SELECT_MEDICATION'; readonly payload: MedicationSearchResult }
  | { readonly type: 'EDIT_MEDICATION_NAME' | 'KEEP_MEDICATION_NAME' }
  | {
      readonly type: 'EDIT_TEMPORARY_MEDICATION_PURPOSE' | 'EDIT_TEMPORARY_MEDICATION_DELETE_PURPOSE';
      /** The fid of a condition. */
      readonly payload: number;
    }
  | {
      readonly type:
        | 'EDIT_TEMPORARY_MEDICATION_START_DATE'
        | 'EDIT_TEMPORARY_MEDICATION_END_DATE'
        | 'EDIT_TEMPORARY_MEDICATION_MED_NOTES'
        | 'EDIT_TEMPORARY_MEDICATION_SPECIAL_INSTRUCTIONS';
      readonly payload: string | null;
    }
  | { readonly type: 'EDIT_TEMPORARY_MEDICATION_TAKE_AS_VALUE'; readonly payload: TakeAsValue }
  | { readonly type: 'EDIT_TEMPORARY_MEDICATION_ADD_DOSAGE'; readonly payload: Dosage }
  | {
      readonly type: 'EDIT_TEMPORARY_MEDICATION_EDIT_DOSAGE';
      readonly payload: { readonly dosage_index: number; readonly dosage: Dosage };
    }
  | { readonly type: 'EDIT_TEMPORARY_MEDICATION_DELETE_DOSAGE'; readonly payload: number }
  | { readonly type: 'SEARCH_BRANDS_REQUEST' }
  | { readonly type: 'SEARCH_BRANDS_SUCCESS'; readonly payload: readonly string[] }
  | { readonly type: 'SEARCH_BRANDS_FAILURE'; readonly payload: SearchFailure }
  | { readonly type: 'REMOVE_NETWORK_ERROR_FOR_MEDICATIONS_BRANDS' }
  | {
      /** The sync puts other versions in the place of these very objects. */
      readonly type: 'REPLACE_MEDS';
      readonly payload: ReadonlyMap<object, object>;
    }
  /** The server has stored a medication or a condition as its `synced` tells, under these ids. */
  | {
      readonly type: 'EDIT_MEDICATION_SUCCESS';
      readonly payload: Pick<Medication, 'nid' | 'fid'> & { readonly old_nid: MedicationId };
    }
  | {
      readonly type: 'EDIT_PAIN_CONDITION_SUCCESS';
      readonly payload: { readonly old_fid: number; readonly fid: number };
    }
  | {
      /** A medication got its server id: whatever names it by the old one takes the new one. */
      readonly type: 'MED_NID_CHANGED';
      readonly payload: { readonly old_nid: MedicationId; readonly nid: MedicationId };
      readonly shouldFilter: true;
    };
