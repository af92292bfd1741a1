import { listOf, nullable, number, numeric, object, orElse, text } from '@/core/persistence/shape';

export const medicationShape = object({
  common_name: orElse(text, ''),
  brand_name: orElse(text, ''),
  strength: nullable(text),
  strength_units: orElse(text, ''),
  dosage_units: orElse(text, ''),
  sent_over: text,
  dosage: nullable(listOf(object())),
  purpose: nullable(listOf(nullable(numeric))),
  new_purposes: listOf(numeric),
});

export const conditionShape = object({ value: orElse(text, ''), sent_over: text, cleared: listOf(text) });

export const medsShape = object({
  offline_id: number,
  offline_fid: number,
  offline_nid: number,
  deleted: object({ condition: listOf(object()), medications: listOf(medicationShape) }),
  temporary_medication_info: nullable(object({ data: nullable(object()) })),
  temporary_pain_condition_info: nullable(object({ data: nullable(object()) })),
  brandsFound: nullable(listOf(nullable(text))),
});
