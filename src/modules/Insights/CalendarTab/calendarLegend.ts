/*
 * Turns the chosen overlays into headings with display names for the chart's legend. Keys that are
 * not field types are dropped.
 */
import { getItemLabel, getSectionHeader } from '@/modules/Fields/display';
import { type FieldsState, type FieldType, isFieldType } from '@/modules/Fields/model';
import type { CalendarOverlays } from '@/modules/Records/model';
import type { CalendarLegend } from '../Chart/contract';

/** Counts the overlays as `overlayMatcher` does: the place of a name gives it its colour. */
export function calendarLegend(overlays: CalendarOverlays, fields: FieldsState): CalendarLegend {
  return Object.fromEntries(
    Object.entries(overlays).flatMap(([type, names]) =>
      isFieldType(type)
        ? [[getSectionHeader(type, 'singular'), names.map((name) => displayName(name, type, fields))]]
        : [],
    ),
  );
}

/**
 * A name without a matching item is shown as it is; leaving it out would shift the colours of the
 * names after it.
 */
function displayName(name: string, type: FieldType, fields: FieldsState): string {
  const item = fields[type].find((candidate) => candidate?.name === name);
  return item ? getItemLabel(item) : name;
}
