import type { ApiPainConditionObject } from '@/core/server/operations/conditions';
import type { ApiMedicationObject } from '@/core/server/operations/medications';
import type { ApiProfileContent } from '@/core/server/operations/profile';
import { Documents } from '../frame/Documents';

/** What didn't help is chosen from the values of what helped, so "ineffective_factor" has no list. */
export const listNames = [
  'location',
  'character',
  'alleviating_factor',
  'aggravating_factor',
  'symptom',
  'environment',
  'meaningful_activities',
] as const;

export type ListName = (typeof listNames)[number];

/** The lists in which medications have their items. */
export const factorLists = [
  'alleviating_factor',
  'aggravating_factor',
] as const satisfies readonly ListName[];

export interface Item {
  readonly fid: number;
  readonly value_type: 'default' | 'custom' | 'medication';
  value: string;
  isShow: number;
  position: number;
  updated: number;
}

/** How an entry names an item: a medication also by its dosage units, since variants share the item. */
export interface Name {
  readonly value: string;
  readonly dosage_units?: string;
}

export interface List {
  items: Item[];
  /** Names that nothing bears any more, each with the one that took its place. */
  renamed: { readonly from: Name; readonly to: Name }[];
}

export type Lists = Record<ListName, List>;

export interface Profile {
  /** All but the two lists. */
  facts: Omit<ApiProfileContent, 'condition' | 'medications'>;
  conditions: ApiPainConditionObject[];
  /** Their purposes may name deleted conditions, whose replacement inherits them. */
  medications: ApiMedicationObject[];
}

export const lists = new Documents<Lists>('lists');
export const profiles = new Documents<Profile>('profile');

/** What only a device may hold of a medication or a condition. */
export const deviceFields = [
  'flag_created',
  'flag_updated',
  'flag_deleted',
  'flag_update_show',
  'id',
  'old_nid',
  'nid_old',
  'original_fid',
] as const;
