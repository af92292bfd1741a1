import { listOf, mapOf, nullable, number, object, orElse, type Shapes } from '@/core/persistence/shape';

export const questionnairesShapes: Shapes = {
  questionnaires: orElse(listOf(object({ questionnaires: nullable(listOf(object())) })), []),
  incompleteQuestionnaires: mapOf(object()),
  questionnairesToBeCompleted: number,
};
