import type { SectionField } from '@/core/server/operations/sectionFields';
import type { Dosage, MedicationId, Translation } from '@/modules/Meds/model';

export type FieldType =
  | 'location'
  | 'character'
  | 'alleviating_factor'
  | 'aggravating_factor'
  | 'ineffective_factor'
  | 'symptom'
  | 'environment'
  | 'meaningful_activities';

/** The value lists of a pain record. */
export const FIELDS = [
  'location',
  'character',
  'alleviating_factor',
  'aggravating_factor',
  'ineffective_factor',
  'symptom',
  'environment',
] as const satisfies readonly FieldType[];

export const FIELDS_ALL = [...FIELDS, 'meaningful_activities'] as const satisfies readonly FieldType[];

export function isFieldType(text: string): text is FieldType {
  return (FIELDS_ALL as readonly string[]).includes(text);
}

/** The list that a screen was opened for; a link may have named anything. */
export function toFieldType(parameter: unknown): FieldType {
  return typeof parameter === 'string' && isFieldType(parameter) ? parameter : 'location';
}

/** One medication as a factor list knows it. */
export interface FactorMedication {
  readonly medication: string;
  readonly brand: string;
  readonly strength: string;
  /** The units of the dosage, not of the strength. */
  readonly units: string;
  readonly dosages: readonly Dosage['value'][];
  readonly nid: MedicationId;
  readonly icon_code?: string | null;
  readonly icon_colour?: string | null;
}

export interface FieldItem {
  /** The item's place in its list. Records store it, so that an item never moves. */
  readonly id: number;
  readonly name: string;
  readonly show: boolean | 0 | 1;
  /** Higher ones stand first. */
  readonly position: number;
  readonly type: FieldType;
  readonly icon_code?: string;
  readonly icon_color?: string;
  readonly systemDefault: boolean;
  /** The server's id. */
  readonly fid?: MedicationId;
  readonly isMedication?: boolean;
  readonly medication?: readonly FactorMedication[];
  readonly translations?: readonly Translation[];
  readonly deleted?: boolean;
  readonly flag_created?: boolean;
  readonly flag_updated?: boolean;
  readonly flag_deleted?: boolean;
  readonly flag_update_show?: boolean;
  /** The item as the server has it if all that was sent has arrived. What differs has changed since. */
  readonly synced?: FieldLook;
  /** What the server held when `synced` was sent and the answer was lost. */
  readonly sent_over?: FieldLook;
}

/** What can change of an item, each by itself. */
export type FieldLook = Pick<FieldItem, 'name' | 'show' | 'position'>;

/** The sync flags of an item without pending changes. */
export const noFlags = {
  flag_created: false,
  flag_updated: false,
  flag_deleted: false,
  flag_update_show: false,
} satisfies Partial<FieldItem>;

export function isPending(item: FieldItem): boolean {
  return Boolean(item.flag_created || item.flag_updated || item.flag_deleted || item.flag_update_show);
}

/** Stands for one of the user's medications in a factor list. */
export interface MedicationFactor extends FieldItem {
  readonly isMedication: true;
  readonly medication: readonly FactorMedication[];
}

/** Its list gives a new item its id. */
export type NewMedicationFactor = Omit<MedicationFactor, 'id'>;

/** Removing an item leaves an empty slot, so that the other items keep their ids. */
export type FieldList = readonly (FieldItem | null)[];
export type FieldsState = { readonly [Type in FieldType]: FieldList };

/** The server's lists by name. It has none for "ineffective_factor", the twin of "alleviating_factor". */
export type ServerLists = { readonly [Type in FieldType]?: readonly SectionField[] };

/** The three lists in which a medication has an item. */
export const FACTOR_FIELDS = [
  'alleviating_factor',
  'aggravating_factor',
  'ineffective_factor',
] as const satisfies readonly FieldType[];

/**
 * What helped and what didn't are chosen from the same values: the two lists hold the same items at the same
 * ids.
 */
export function twinOf(type: FieldType): FieldType | undefined {
  if (type === 'alleviating_factor') return 'ineffective_factor';
  if (type === 'ineffective_factor') return 'alleviating_factor';
  return undefined;
}

export function withTwin(type: FieldType): readonly FieldType[] {
  const twin = twinOf(type);
  return twin ? [type, twin] : [type];
}

/** What a built-in item is made of. */
export type DefaultField = Pick<FieldItem, 'name' | 'icon_code' | 'icon_color'>;

export type FieldsAction =
  | {
      readonly type: 'CHANGE_POSITIONS';
      readonly payload: {
        readonly fieldType: FieldType;
        readonly fields: readonly Pick<FieldItem, 'id' | 'position'>[];
      };
    }
  | {
      readonly type: 'CHANGE_SHOW';
      readonly payload: { readonly fieldType: FieldType; readonly fieldId: number; readonly show: boolean };
    }
  | {
      readonly type: 'ADD_FIELD';
      readonly payload: { readonly fieldType: FieldType; readonly fieldName: string };
    }
  | {
      readonly type: 'EDIT_FIELD';
      readonly payload: {
        readonly fieldType: FieldType;
        readonly fieldId: number;
        readonly fieldName: string;
      };
    }
  | {
      readonly type: 'DELETE_FIELD';
      readonly payload: { readonly fieldType: FieldType; readonly fieldId: number };
    }
  | {
      readonly type: 'ADD_NEW_DEFAULT_FIELD';
      readonly payload: { readonly fieldType: FieldType; readonly field?: DefaultField };
    }
  | {
      readonly type: 'ADD_OFFLINE_MEDICATION_TO_FIELDS';
      readonly payload: {
        readonly alleviating_med: NewMedicationFactor;
        readonly aggravating_med: NewMedicationFactor;
        readonly ineffective_med: NewMedicationFactor;
      };
    }
  | {
      readonly type: 'EDIT_OFFLINE_MEDICATION_IN_FIELDS';
      readonly payload: {
        readonly nid: MedicationId;
        readonly alleviating_med: NewMedicationFactor;
        readonly aggravating_med: NewMedicationFactor;
        readonly ineffective_med: NewMedicationFactor;
      };
    }
  | { readonly type: 'DELETE_OFFLINE_MEDICATION_FROM_FIELDS'; readonly payload: MedicationId }
  | {
      readonly type: 'ADD_OFFLINE_MEDICATIONS_ARRAY_TO_FIELDS';
      readonly payload: {
        readonly alleviating_meds: readonly NewMedicationFactor[];
        readonly aggravating_meds: readonly NewMedicationFactor[];
        readonly ineffective_meds: readonly NewMedicationFactor[];
      };
    }
  | {
      /** These are about to be sent, and take over what another device has changed of them. */
      readonly type: 'SYNC_CUSTOM_LISTS_SENDING';
      readonly payload: readonly Pick<FieldItem, 'type' | 'id' | keyof FieldLook | 'synced' | 'sent_over'>[];
    }
  | { readonly type: 'SYNC_CUSTOM_LISTS_SUCCESS'; readonly custom_lists?: ServerLists }
  | {
      readonly type: 'SYNC_CUSTOM_LISTS_CLEAR_FLAGS';
      /** The items as they were sent, with the flags that were settled and the server ids they now have. */
      readonly payload: { readonly sent: readonly FieldItem[] };
    };
