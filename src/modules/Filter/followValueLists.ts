import type { AppAction, RootState } from '@/core/store/types';
import { medicationsOf } from '@/modules/Fields/medicationForms';
import {
  FACTOR_FIELDS,
  type FieldItem,
  FIELDS_ALL,
  type FieldsState,
  type FieldType,
} from '@/modules/Fields/model';
import type { CalendarOverlays } from '@/modules/Records/model';
import { checkOverlay, updateOverlay } from '@/modules/Records/overlays';
import { checkFactor, checkField, checkMedication } from './actions';
import type { FilterCriteria } from './model';

/**
 * The actions that bring criteria and overlays in line with changed value lists. What has left the lists is no
 * longer offered, so the user could never untick it.
 */
export function followValueLists({ fields, filter, records }: RootState, before: FieldsState): AppAction[] {
  return [
    ...dropCriteria(filter.current, fields),
    ...FIELDS_ALL.flatMap((type) => followOverlays(records.overlays, type, before, fields)),
  ];
}

function exists(item: FieldItem | null | undefined): item is FieldItem {
  return Boolean(item && !item.deleted);
}

function dropCriteria(criteria: FilterCriteria, fields: FieldsState): AppAction[] {
  const nids = medicationsOf(fields.alleviating_factor).flatMap((item) =>
    item.medication.map(({ nid }) => String(nid)),
  );
  return [
    ...(criteria.fields ?? [])
      .filter(({ field, id }) => !exists(fields[field][id]))
      .map(({ field, id }) => checkField(field, id)),
    ...Object.keys(criteria.factors ?? {})
      .map(Number)
      .filter((id) => !exists(fields.alleviating_factor[id]))
      .map((id) => checkFactor(undefined, id)),
    ...Object.keys(criteria.medications ?? {})
      .filter((nid) => !nids.includes(nid))
      .map((nid) => checkMedication(undefined, nid)),
  ];
}

/** Overlays hold names: that of a renamed item follows it, that of a removed one goes. */
function followOverlays(
  overlays: CalendarOverlays,
  type: FieldType,
  before: FieldsState,
  after: FieldsState,
): AppAction[] {
  const names = overlays[type] ?? [];
  const items = offeredItems(after, type);
  return names
    .filter((name) => !items.some((item) => item.name === name))
    .map((name) => {
      const old = offeredItems(before, type).find((item) => item.name === name);
      const renamed = items.find((item) => item.id === old?.id && item.type === old.type);
      return renamed && !names.includes(renamed.name)
        ? updateOverlay(type, name, renamed.name)
        : checkOverlay(type, old?.id ?? -1, name);
    });
}

/** For each of their three effects, the medications are taken from the list of what helps. */
function offeredItems(fields: FieldsState, type: FieldType): FieldItem[] {
  const values = fields[type].filter(exists).filter(({ medication }) => !medication);
  const isFactor = FACTOR_FIELDS.some((factor) => factor === type);
  return isFactor ? [...values, ...medicationsOf(fields.alleviating_factor)] : values;
}
