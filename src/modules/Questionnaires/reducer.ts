import type { SliceReducer } from '@/core/store/types';
import type { QuestionnairesState } from './model';

const initialState: QuestionnairesState = {
  questionnaires: [],
  incompleteQuestionnaires: {},
  questionnairesToBeCompleted: 0,
};

export const QuestionnairesReducer: SliceReducer<QuestionnairesState> = (state = initialState, action) => {
  switch (action.type) {
    case 'LOGOUT':
    case 'SYNC_FAILED_LOGOUT':
    case 'ACCOUNT_DELETED':
      return initialState;
    default:
      return state;
  }
};
