/*
 * Describes the form that the filter's stored criteria should have. Only `current` has a shape
 * here, as records and parsed results come from a run.
 */
import {
  flag,
  listOf,
  mapOf,
  nullable,
  number,
  numeric,
  object,
  oneOf,
  orElse,
  type Shapes,
  text,
} from '@/core/persistence/shape';
import { FIELDS_ALL } from '@/modules/Fields/model';

const comparison = oneOf('all', '=', '<', '>');
/**
 * Serves interventions and medications alike. An effect may be any text as far as this shape goes.
 */
const effects = mapOf(object({ id: numeric, type: listOf(text) }, ['id', 'type']));

export const filterShapes: Shapes = {
  current: object({
    mode: oneOf('any', 'all', 'none'),
    pain_records: flag,
    daily_reflections: flag,
    fields: listOf(object({ field: oneOf(...FIELDS_ALL), id: numeric }, ['field', 'id'])),
    factors: effects,
    medications: effects,
    severity: number,
    severityEnd: number,
    score: number,
    scoreEnd: number,
    time: nullable(number),
    time_mode: comparison,
    duration: orElse(number, 0),
    duration_mode: comparison,
    type_of_pain: listOf(text),
    dateRange: oneOf('7days', '30days', 'alltime', 'custom'),
    days: object({ first: number, last: number }, ['first', 'last']),
  }),
};
