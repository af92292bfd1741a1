/*
 * Describes the stored report choices: lists of names, except that pain_details may also hold
 * objects and previous_reports may be null.
 */
import { isObject, listOf, matching, nullable, object, text } from '@/core/persistence/shape';

const names = listOf(text);

export const reportShape = object({
  pain_summary: names,
  patient_profile: names,
  charts_view: names,
  timeline_view: names,
  pain_details: listOf(matching((value) => typeof value === 'string' || isObject(value))),
  calendar_view: object(),
  previous_reports: nullable(listOf(object())),
});
