/*
 * Describes the stored form of the profile slice.
 */
import { listOf, nullable, object, text } from '@/core/persistence/shape';
import { conditionShape, medicationShape } from '@/modules/Meds/storedShape';

/**
 * The outer conditions and medications are search results; the user's own lists are inside
 * content.
 */
export const profileShape = object({
  content: object({
    name: nullable(text),
    condition: nullable(listOf(conditionShape)),
    medications: nullable(listOf(medicationShape)),
  }),
  unsent: nullable(object()),
  sent_over: nullable(object()),
  conditions: nullable(listOf(object())),
  medications: nullable(listOf(object())),
});
