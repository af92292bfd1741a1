import { listOf, mapOf, nullable, number, object, orElse, type Shapes } from '@/core/persistence/shape';

const records = nullable(listOf(object()));
const questionnaire = object({ statuses: records, request: records, responses: records });

export const questionnairesShapes: Shapes = {
  questionnaires: orElse(listOf(object({ questionnaires: nullable(listOf(questionnaire)) })), []),
  incompleteQuestionnaires: mapOf(object()),
  questionnairesToBeCompleted: number,
};
