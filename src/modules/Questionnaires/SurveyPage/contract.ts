// What the app and the survey page in `pages/survey` say to each other.
import type { ChangedAnswer, QuestionnaireProgress, QuestionnaireStatus } from '../model';

export interface SurveyRecord {
  /** A "RECENTLY COMPLETED" one can only be read. */
  readonly status: QuestionnaireStatus;
  /** The answers to start from; without them the layout's own defaults hold. */
  readonly answers?: QuestionnaireProgress;
  /** A notice above the form, as plain text. */
  readonly completed_by: string | null;
  /** As a locale tag. */
  readonly language: string;
  /** What to say about a number that can't be understood. */
  readonly unclear_number: string;
}

/** The page's global functions. */
export interface SurveyPage {
  /** The questionnaire's own style sheet. */
  loadStyle(css: string): void;
  /** Takes the layout as JSON text, and replaces the form before it. */
  loadSurvey(layout: string, record: SurveyRecord): void;
}

/**
 * Posted as JSON. With the first change the page tells every answer, restored ones too, and later only those
 * that changed; a cleared one has the value null. It fails on a layout that it can't show whole.
 */
export type SurveyPageMessage =
  ChangedAnswer | { readonly result: QuestionnaireProgress } | { readonly failed: true };
