export interface QuestionnaireStatusRecord {
  readonly status: 'TO BE COMPLETED' | 'TO BE UPDATED' | 'RECENTLY COMPLETED' | 'NONE';
  /** The request and the response that it is about, or empty. */
  readonly request?: string;
  readonly response?: string;
}

export interface Questionnaire {
  readonly questionnaire_nid: string;
  readonly institution_id: string;
  readonly name: string;
  readonly statuses?: readonly QuestionnaireStatusRecord[];
  readonly request: readonly {
    readonly request_id: string;
    readonly response_id: string;
    /** "YYYY-MM-DD". */
    readonly due_date: string;
    readonly completed: boolean;
  }[];
  readonly responses: readonly {
    readonly response_id: string;
    readonly timing: number;
    /** Milliseconds east of UTC at that time. */
    readonly offset: number;
    readonly completed_by: string;
  }[];
}

export interface InstitutionQuestionnaires {
  readonly institution_id: string;
  /** The clinic's name. */
  readonly title: string;
  readonly organization: string;
  readonly questionnaires: readonly Questionnaire[];
}

/** Answers by the question's name. */
export type QuestionnaireProgress = Readonly<Record<string, unknown>>;

export interface QuestionnairesState {
  readonly questionnaires: readonly InstitutionQuestionnaires[];
  /** Answers that wait on this device, by `questionnaire_nid`. */
  readonly incompleteQuestionnaires: Readonly<Record<string, QuestionnaireProgress>>;
  readonly questionnairesToBeCompleted: number;
}

export type QuestionnairesAction = never;
