import {
  listOf,
  nullable,
  number,
  numeric,
  object,
  orElse,
  type Shape,
  type Shapes,
  text,
} from '@/core/persistence/shape';

/** The server may have sent null for an empty one. */
const medicationLists = {
  dosage: orElse(listOf(object()), undefined),
  purpose: orElse(listOf(nullable(numeric)), undefined),
};
const medication = {
  common_name: orElse(text, ''),
  brand_name: orElse(text, ''),
  strength: nullable(text),
  strength_units: orElse(text, ''),
  dosage_units: orElse(text, ''),
  ...medicationLists,
};
const condition = { value: orElse(text, '') };

/** With the two versions by which the sync tells what is still to be sent. Older builds kept a text as the second. */
function withVersions(members: Shapes): Shape {
  const version = nullable(object(members));
  const sent_over: Shape = (value, onLoss) =>
    typeof value === 'string' ? undefined : version(value, onLoss);
  return object({ ...members, synced: version, sent_over });
}

export const medicationShape = withVersions(medication);
export const conditionShape = withVersions(condition);

export const medsShape = object({
  offline_id: number,
  offline_fid: number,
  offline_nid: number,
  deleted: object({ condition: listOf(conditionShape), medications: listOf(medicationShape) }),
  temporary_medication_info: nullable(object({ data: nullable(object(medicationLists)) })),
  temporary_pain_condition_info: nullable(object({ data: nullable(object()) })),
  brandsFound: nullable(listOf(nullable(text))),
});
