import type {
  Medication,
  MedicationSearchResult,
  PainCondition,
  PainConditionSearchResult,
  SearchFailure,
} from '@/modules/Meds/model';

export interface Avatar {
  readonly url?: string;
  readonly provider?: string;
  readonly updated_at?: string | number;
}

export interface ProfileContent {
  readonly name?: string;
  /** "m", "f", "o", or whatever else the server sent; null once the user cleared the choice. */
  readonly gender?: string | null;
  /** "DD-MMM-YYYY" with English months. */
  readonly birth_date?: string | null;
  /** A country's two letters; a single blank stands for "none". */
  readonly country?: string;
  /** Centimetres, whatever unit shows them. */
  readonly height?: number | null;
  /** "c" (also when absent) or "i" for feet and inches. */
  readonly height_units?: string;
  /** Kilograms, whatever unit shows them. */
  readonly weight?: number | null;
  /** "k" (also when absent), "p" for pounds or "s" for stones. */
  readonly weight_units?: string;
  readonly avatar?: Avatar;
  /** A missing or empty id means that the provider is not linked. */
  readonly providers?: Readonly<Record<string, string | undefined>>;
  /** Read the two lists through the selectors: a server record may come without them. */
  readonly condition?: readonly PainCondition[];
  readonly medications?: readonly Medication[];
  /** The ids of those that only a newer app can read. What this device knows of them stays as it is. */
  readonly unreadable?: Readonly<Record<'condition' | 'medications', readonly number[]>>;
  readonly eula_version?: number;
  readonly privacy_notice_version?: number;
  /** The server's stamp of the last change to the facts. */
  readonly updated?: number;
  readonly android_rn_rated?: 1 | '1';
}

interface RecordHead {
  readonly record_type?: string;
  readonly record_id?: number | string;
  readonly created?: number | string;
  readonly updated?: number | string;
  readonly updated_local?: number | string;
}

/** The server's record of type "user_profile_record". */
export interface ProfileRecord extends RecordHead {
  readonly content?: ProfileContent;
}

/** Facts with null for what was not given: as an absent one, it wouldn't outlast a restart. */
export type StoredFacts = { readonly [Name in keyof ProfileContent]?: ProfileContent[Name] | null };

export interface ProfileState extends RecordHead {
  readonly content: ProfileContent;
  /** The facts that were changed on the profile screen and aren't saved yet. They end with the screen. */
  readonly edits?: Partial<ProfileContent>;
  /** The facts that were saved here and haven't reached the server yet. */
  readonly unsent?: Partial<ProfileContent>;
  /** What the server held of those that went out as they are, without an answer so far. */
  readonly sent_over?: StoredFacts;
  readonly avatar_requesting?: boolean;
  /** What the last search for conditions found; the user's own are in `content`. */
  readonly conditions?: readonly PainConditionSearchResult[];
  readonly pain_condition_requesting?: boolean;
  readonly pain_condition_requesting_failure?: SearchFailure | null;
  /** What the last search for medications found; the user's own are in `content`. */
  readonly medications?: readonly MedicationSearchResult[];
  readonly medication_requesting?: boolean;
  readonly medication_requesting_failure?: SearchFailure | null;
}

export type ProfileAction =
  | {
      readonly type:
        | 'SAVE_MY_PROFILE'
        | 'END_PROFILE_EDITS'
        | 'SELECT_PHOTO_FROM_PROVIDER_REQUEST'
        | 'SELECT_PHOTO_FROM_PROVIDER_FAILURE'
        | 'REMOVE_PHOTO_SUCCESS'
        | 'REMOVE_PHOTO_FAILURE'
        | 'SEARCH_CONDITION_REQUEST'
        | 'SEARCH_MEDICATION_REQUEST'
        | 'REMOVE_NETWORK_ERROR_FOR_PAIN_CONDITIONS_AND_MEDICATIONS';
    }
  | { readonly type: 'GET_MY_PROFILE_SUCCESS'; readonly payload: ProfileRecord }
  | {
      /** The unsent facts are about to go out. */
      readonly type: 'SEND_MY_PROFILE';
      /** What the server holds. */
      readonly stored: ProfileContent;
    }
  | { readonly type: 'SAVE_MY_PROFILE_SUCCESS'; readonly sent: Partial<ProfileContent> }
  | {
      readonly type:
        | 'SET_DISPLAY_NAME'
        | 'SET_COUNTRY'
        | 'SET_HEIGHT_UNITS'
        | 'SET_WEIGHT_UNITS'
        /** A text in the unit that the profile holds at this moment. */
        | 'SET_WEIGHT';
      readonly payload: string;
    }
  | { readonly type: 'SET_GENDER' | 'SET_BIRTHDAY'; readonly payload: string | null }
  | { readonly type: 'SET_HEIGHT'; readonly payload: number | null }
  | { readonly type: 'UPLOAD_AVATAR'; readonly payload: { readonly url: string } }
  | { readonly type: 'SELECT_PHOTO_FROM_PROVIDER_SUCCESS'; readonly payload: Avatar }
  | { readonly type: 'SEARCH_CONDITION_SUCCESS'; readonly payload: readonly PainConditionSearchResult[] }
  | {
      readonly type: 'SEARCH_CONDITION_FAILURE' | 'SEARCH_MEDICATION_FAILURE';
      readonly payload: SearchFailure;
    }
  | { readonly type: 'SEARCH_MEDICATION_SUCCESS'; readonly payload: readonly MedicationSearchResult[] }
  | {
      readonly type: 'ADD_OFFLINE_PAIN_CONDITION_TO_PROFILE' | 'EDIT_OFFLINE_PAIN_CONDITION_IN_PROFILE';
      readonly payload: PainCondition;
    }
  | {
      readonly type:
        'TOGGLE_SHOW_OFFLINE_PAIN_CONDITION_IN_PROFILE' | 'DELETE_OFFLINE_PAIN_CONDITION_FROM_PROFILE';
      /** The fid of the condition. */
      readonly payload: number;
    }
  | {
      readonly type: 'ADD_OFFLINE_MEDICATION_TO_PROFILE' | 'EDIT_OFFLINE_MEDICATION_IN_PROFILE';
      readonly payload: Medication;
    }
  | { readonly type: 'DELETE_OFFLINE_MEDICATION_FROM_PROFILE'; readonly payload: Medication['nid'] }
  | {
      readonly type: 'ADD_UNSYNC_PAIN_CONDITIONS_ARRAY_TO_PROFILE';
      readonly payload: readonly PainCondition[];
    }
  | { readonly type: 'ADD_UNSYNC_MEDICATIONS_ARRAY_TO_PROFILE'; readonly payload: readonly Medication[] }
  | {
      /** A condition got another fid: medications that are taken for it follow. */
      readonly type: 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID';
      readonly payload: { readonly old_fid: number; readonly new_fid: number };
    };
