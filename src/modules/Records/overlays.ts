import { createSelector } from 'reselect';
import type { AppAction, RootState } from '@/core/store/types';
import type { FieldsState, FieldType } from '@/modules/Fields/model';
import type { CalendarOverlays, DiaryRecord, RecordsAction } from './model';

/** The most items that the calendar and the report can mark. */
export const MAX_OVERLAYS_NUMBER = 6;

export function checkOverlay(field: FieldType, fieldId: number, name: string): RecordsAction {
  return { type: 'CHECK_OVERLAY', payload: { fieldId, field, name } };
}

export function updateOverlay(field: FieldType, oldName: string, newName: string): RecordsAction {
  return { type: 'REPORT_UPDATE_CALENDAR_OVERLAY', payload: { field, oldName, newName } };
}

export function resetOverlays(): AppAction {
  return { type: 'RESET_OVERLAY', shouldFilter: true };
}

const countedFields = [
  'alleviating_factor',
  'aggravating_factor',
  'ineffective_factor',
  'location',
  'character',
  'environment',
  'symptom',
] as const satisfies readonly FieldType[];

/** The items to mark when the user chose none: the most used ones of the first lists that have any. */
export function getMostCommonFields(records: readonly DiaryRecord[], fields: FieldsState): CalendarOverlays {
  const overlays: { [Type in FieldType]?: readonly string[] } = {};
  let free = MAX_OVERLAYS_NUMBER;
  for (const type of countedFields) {
    const common = free > 0 ? mostUsedIds(records, type).slice(0, free) : [];
    if (common.length === 0) continue;
    overlays[type] = common.flatMap((id) => fields[type][id]?.name ?? []);
    free -= common.length;
  }
  return overlays;
}

function mostUsedIds(records: readonly DiaryRecord[], type: FieldType): number[] {
  const counts: number[] = [];
  for (const { fields } of records) {
    for (const id of fields[type] ?? []) counts[id] = (counts[id] ?? 0) + 1;
  }
  const ids = Object.keys(counts).map(Number);
  return ids.sort((a, b) => (counts[b] ?? 0) - (counts[a] ?? 0) || a - b);
}

/** What the calendar and the report mark: the user's choice, or else the most used items. */
export const getOverlays: (state: RootState) => CalendarOverlays = createSelector(
  [
    (state: RootState) => state.records.overlays,
    (state: RootState) => state.records.list,
    (state: RootState) => state.fields,
  ],
  (overlays, list, fields) =>
    Object.values(overlays).some((names) => names.length > 0) ? overlays : getMostCommonFields(list, fields),
);
