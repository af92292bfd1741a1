import type { AnswerOf } from '@/core/server/operations';

export type InstitutionQuestionnaires = AnswerOf<'questionnaireGetQuestionnairesPost'>[number];
export type Questionnaire = NonNullable<InstitutionQuestionnaires['questionnaires']>[number];
export type QuestionnaireRequest = NonNullable<Questionnaire['request']>[number];
export type QuestionnaireResponse = NonNullable<Questionnaire['responses']>[number];
export type QuestionnaireDetail = AnswerOf<'questionnaireGetQuestionnairePost'>;

/** "INCOMPLETE" is the app's own mark for one with answers on the device. A server may know further ones. */
export type QuestionnaireStatus =
  'INCOMPLETE' | 'TO BE UPDATED' | 'TO BE COMPLETED' | 'RECENTLY COMPLETED' | 'NONE' | (string & {});

/** Answers by the question's name. A cleared answer keeps its key, without a value. */
export type QuestionnaireProgress = Readonly<Record<string, unknown>>;

export interface ChangedAnswer {
  readonly name: string;
  readonly value?: unknown;
}

/** One row of the list: a questionnaire in one of its statuses. */
export interface QuestionnaireEntry {
  readonly questionnaire: Questionnaire;
  readonly name: string;
  readonly status: QuestionnaireStatus;
  /** As the status names them, also when the list lacks that request or response. */
  readonly request_id?: string;
  readonly response_id?: string;
  /** Only while it isn't completed. */
  readonly request?: QuestionnaireRequest;
  readonly response?: QuestionnaireResponse;
  /** When this device's clock shows what the clock showed at the latest completion; 0 without one. */
  readonly last_completed: number;
}

export interface QuestionnaireSection {
  readonly institution_id: string;
  readonly title: string;
  readonly questionnaires: readonly QuestionnaireEntry[];
}

export interface QuestionnairesState {
  readonly questionnaires: readonly InstitutionQuestionnaires[];
  /** Answers that wait on this device, by `progressKey`. */
  readonly incompleteQuestionnaires: Readonly<Record<string, QuestionnaireProgress>>;
  readonly questionnairesToBeCompleted: number;
}

export type QuestionnairesAction =
  | {
      readonly type: 'QUESTIONNAIRES_RETRIEVE_SUCCESS';
      readonly payload: {
        readonly questionnaires: readonly InstitutionQuestionnaires[];
        readonly toBeCompleted: number;
      };
    }
  | {
      readonly type: 'QUESTIONNAIRES_UPDATE_PROGRESS';
      readonly payload: { readonly questionnaire_id: string; readonly data: ChangedAnswer };
    }
  | { readonly type: 'QUESTIONNAIRES_CLEAR_PROGRESS'; readonly payload?: string };

export const isUpdate = ({ status }: QuestionnaireEntry) => status === 'TO BE UPDATED';

export const isDue = (entry: QuestionnaireEntry) => isUpdate(entry) || entry.status === 'TO BE COMPLETED';

/** It is only there to be read: nothing is stored or sent for it. */
export const isCompleted = ({ status }: QuestionnaireEntry) => status === 'RECENTLY COMPLETED';

/** Where an entry's partial answers are kept. They are meant for one clinic and one of its requests. */
export function progressKey(entry: QuestionnaireEntry): string {
  const { institution_id, questionnaire_nid } = entry.questionnaire;
  const response_id = isUpdate(entry) ? entry.response_id : '';
  return [institution_id, questionnaire_nid, entry.request_id ?? '', response_id ?? ''].join('/');
}

export function progressOf(
  entry: QuestionnaireEntry,
  stored: QuestionnairesState['incompleteQuestionnaires'],
): QuestionnaireProgress | undefined {
  return isCompleted(entry) ? undefined : stored[progressKey(entry)];
}
