/*
 * Holds the list, the number of questionnaires due and the partial answers. List and number arrive
 * in one action and so stay in step, while the partial answers change by their own actions and
 * outlive a new list.
 */
import { omit } from '@/core/omit';
import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import type { QuestionnairesState } from './model';

const initialState: QuestionnairesState = {
  questionnaires: [],
  incompleteQuestionnaires: {},
  questionnairesToBeCompleted: 0,
};

export const QuestionnairesReducer: SliceReducer<QuestionnairesState> = (state = initialState, action) => {
  // A logout drops the partial answers as well, unlike the flush below.
  if (isLogout(action)) return initialState;
  const stored = state.incompleteQuestionnaires;
  switch (action.type) {
    case 'QUESTIONNAIRES_RETRIEVE_SUCCESS': {
      const { questionnaires, toBeCompleted } = action.payload;
      return { ...state, questionnaires, questionnairesToBeCompleted: toBeCompleted };
    }
    case 'QUESTIONNAIRES_UPDATE_PROGRESS': {
      const { questionnaire_id: key, data } = action.payload;
      // A cleared answer is stored as undefined under its name, which overrides the earlier value.
      const answers = { ...stored[key], [data.name]: data.value };
      return { ...state, incompleteQuestionnaires: { ...stored, [key]: answers } };
    }
    case 'QUESTIONNAIRES_CLEAR_PROGRESS': {
      // No payload means all entries; a key removes that entry alone.
      const kept = action.payload === undefined ? {} : omit(stored, new Set([action.payload]));
      return { ...state, incompleteQuestionnaires: kept };
    }
    case 'AUTH_FLUSH':
      // A form that was begun waits for its request, which only this account has.
      return { ...initialState, incompleteQuestionnaires: stored };
    default:
      return state;
  }
};
