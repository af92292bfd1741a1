/*
 * Declares the shape of the stored intro state; of each entry in medications it names nothing but
 * added_strengths.
 */
import { flag, listOf, nullable, number, object, objects } from '@/core/persistence/shape';

export const introShape = object({
  introViewed: flag,
  eulaAccepted: nullable(flag),
  wizardFirstStepViewed: flag,
  wizardSecondStepViewed: flag,
  painConditions: objects,
  medications: listOf(object({ added_strengths: objects })),
  current_id: number,
  current_fid: number,
  current_nid: number,
});
