/*
 * Describes the stored state that can be read back, and moves partial answers from the keys of
 * older apps to those of `progressKey`.
 */
import { listOf, mapOf, nullable, number, object, orElse, type Shapes } from '@/core/persistence/shape';
import { isDue, isUpdate, progressKey, type QuestionnaireEntry, type QuestionnairesState } from './model';
import { allEntries, mapQuestionnaires } from './sections';

/**
 * Only what the mapping walks through is checked, namely that these are lists of objects or null;
 * the fields inside are not.
 */
const records = nullable(listOf(object()));
const questionnaire = object({ statuses: records, request: records, responses: records });

export const questionnairesShapes: Shapes = {
  questionnaires: orElse(listOf(object({ questionnaires: nullable(listOf(questionnaire)) })), []),
  incompleteQuestionnaires: mapOf(object()),
  questionnairesToBeCompleted: number,
};

/** Older apps kept partial answers for whichever clinic and request came next. */
function olderKey(entry: QuestionnaireEntry): string {
  const nid = entry.questionnaire.questionnaire_nid;
  return isUpdate(entry) ? `${nid}/${entry.response_id ?? ''}` : nid;
}

/** Gives partial answers from an older app to the request that is due now. */
export function withOwnedProgress(state: QuestionnairesState): QuestionnairesState {
  const stored = state.incompleteQuestionnaires;
  // For request "q" at institution "1", answers under "11" move to "1/11/q/". Should several due
  // entries share an old key, the map keeps the last. Other keys stay as they are.
  const owners = allEntries(mapQuestionnaires(state.questionnaires))
    .filter((entry) => isDue(entry) && stored[olderKey(entry)])
    .map((entry) => [olderKey(entry), progressKey(entry)] as const);
  if (owners.length === 0) return state;
  const newKeys = new Map(owners);
  const progress = Object.entries(stored).map(([key, answers]) => [newKeys.get(key) ?? key, answers]);
  return { ...state, incompleteQuestionnaires: Object.fromEntries(progress) };
}
