import { getOffset } from '@/core/dates/clock';
import { callServer } from '@/core/server/callServer';
import { checkToken, request } from '@/core/server/request';
import { currentSession } from '@/core/server/session';
import type { AppServices, AppThunk } from '@/core/store/types';
import {
  type ChangedAnswer,
  type InstitutionQuestionnaires,
  isUpdate,
  progressKey,
  type QuestionnaireDetail,
  type QuestionnaireEntry,
  type QuestionnaireProgress,
  type QuestionnairesAction,
} from './model';
import { makeQuestionnairesSet, mapQuestionnaires, withoutEntry } from './sections';

interface Traffic {
  /** Requests for the list are numbered as they leave. */
  lastAsked: number;
  lastStored: number;
  /** The results on their way, by `progressKey`. */
  readonly submissions: Map<string, Promise<unknown>>;
}

/** By store, which its services stand for. */
const traffic = new WeakMap<AppServices, Traffic>();

function trafficOf(services: AppServices): Traffic {
  const known = traffic.get(services) ?? { lastAsked: 0, lastStored: 0, submissions: new Map() };
  traffic.set(services, known);
  return known;
}

function storeList(questionnaires: readonly InstitutionQuestionnaires[]): QuestionnairesAction {
  const toBeCompleted = makeQuestionnairesSet(mapQuestionnaires(questionnaires)).length;
  return { type: 'QUESTIONNAIRES_RETRIEVE_SUCCESS', payload: { questionnaires, toBeCompleted } };
}

/** Fetches the list. It rejects when the server gives none, and the stored one stays. */
export function retrieveQuestionnaires(): AppThunk<Promise<void>> {
  return async (dispatch, getState, services) => {
    checkToken(getState());
    const session = dispatch(currentSession());
    const lists = trafficOf(services);
    const number = ++lists.lastAsked;
    const questionnaires = await dispatch(request('questionnaireGetQuestionnairesPost', {}));
    // An overtaken list could show as due what has just been sent.
    if (number < lists.lastStored) return;
    lists.lastStored = number;
    session.dispatch(storeList(questionnaires));
  };
}

/** The same for callers that neither wait for the list nor tell of a failure. */
export function refreshQuestionnaires(): AppThunk {
  return (dispatch) => void Promise.allSettled([dispatch(retrieveQuestionnaires())]);
}

function idsOf({ questionnaire }: QuestionnaireEntry) {
  return { institution_id: questionnaire.institution_id, questionnaire_id: questionnaire.questionnaire_nid };
}

export function getQuestionnaire(entry: QuestionnaireEntry): AppThunk<Promise<QuestionnaireDetail>> {
  return callServer('questionnaireGetQuestionnairePost', idsOf(entry), 'QUESTIONNAIRES_GET');
}

/** Sends a result. The entry's partial answers go once the server has taken it, and only then. */
export function submitQuestionnaire(
  entry: QuestionnaireEntry,
  response: QuestionnaireProgress,
  duration: number,
): AppThunk<Promise<void>> {
  return async (dispatch, getState, services) => {
    const session = dispatch(currentSession());
    const lists = trafficOf(services);
    const { submissions } = lists;
    const key = progressKey(entry);
    const timing = services.now();
    const response_id = isUpdate(entry) ? entry.response_id : undefined;
    const body = { ...idsOf(entry), response, timing, offset: getOffset(timing), duration, response_id };

    const submission = dispatch(
      callServer('questionnaireSubmitQuestionnairePost', body, 'QUESTIONNAIRES_SUBMIT'),
    );
    submissions.set(key, submission);
    await submission.finally(() => submissions.delete(key));
    session.dispatch(clearIncompleteQuestionnaire(key));
    // The next list may not come, and until it does the user must not be asked a second time.
    lists.lastStored = ++lists.lastAsked;
    dispatch(storeList(withoutEntry(getState().questionnaires.questionnaires, entry)));
  };
}

/** Waits for a result of this entry that is still on its way, and tells whether one has arrived by that. */
export function awaitSubmission(entry: QuestionnaireEntry): AppThunk<Promise<boolean>> {
  return async (_dispatch, _getState, services) => {
    const submission = trafficOf(services).submissions.get(progressKey(entry));
    if (!submission) return false;
    const [{ status }] = await Promise.allSettled([submission]);
    return status === 'fulfilled';
  };
}

export function updateQuestionnaireProgress(key: string, data: ChangedAnswer): QuestionnairesAction {
  return { type: 'QUESTIONNAIRES_UPDATE_PROGRESS', payload: { questionnaire_id: key, data } };
}

function clearIncompleteQuestionnaire(key: string): QuestionnairesAction {
  return { type: 'QUESTIONNAIRES_CLEAR_PROGRESS', payload: key };
}
