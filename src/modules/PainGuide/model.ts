/** The server's ids are numbers or texts, and a link brings them as texts. */
export type GuideId = number | string;

export function isSameId(one: GuideId | undefined, other: GuideId | undefined): boolean {
  return one !== undefined && String(one) === String(other);
}

/** The id in a route's parameter, if it holds one. */
export function toGuideId(parameter: unknown): GuideId | undefined {
  return typeof parameter === 'number' || typeof parameter === 'string' ? parameter : undefined;
}

/** An article of the guide. */
export interface PainGuideItem {
  readonly id: GuideId;
  readonly category_id?: GuideId;
  readonly title: string;
  readonly description: string;
  readonly thumbnail: string;
  readonly reading_info?: string;
  readonly bookmarked?: boolean;
  readonly related_content?: readonly PainGuideItem[];
}

export interface PainGuideCategory {
  readonly id: GuideId;
  readonly name: string;
  readonly thumbnail: string;
  /** Absent until the category was opened. */
  readonly content?: readonly PainGuideItem[];
}

/** One module of a program. */
export interface PainGuideProgram {
  readonly program_id: number;
  readonly title: string;
  readonly image: string;
  /** Percent. */
  readonly progress?: number;
  /** False while the module is locked. */
  readonly available: boolean;
  readonly related_program_ids?: readonly number[];
  readonly next_program_ids?: readonly number[];
}

export interface PainGuideFeedback {
  /** Absent until the user has answered. */
  readonly helpful?: boolean;
  readonly message?: string;
}

/** The state of one module as its page reports it. What else the page puts in goes back to it unchanged. */
export interface ProgramProgressRecord {
  readonly currentPageNo?: number;
  /** Percent. */
  readonly progress?: number;
  /** The user's answers. */
  readonly data?: Readonly<Record<string, unknown>>;
}

/** A module's record as its page was given it, and as the user has changed it since. */
export interface UnsentProgress {
  readonly opened: ProgramProgressRecord;
  readonly record: ProgramProgressRecord;
}

/** What the server may lack of the answers given in modules, by the module's id. */
export type AnswersState = Readonly<Record<string, UnsentProgress>>;

export function isCompleted({ progress = 0 }: { readonly progress?: number }): boolean {
  return progress >= 100;
}

export interface PainGuideState {
  readonly categories: readonly PainGuideCategory[];
  readonly featured: readonly PainGuideItem[];
  readonly bookmarked: readonly PainGuideItem[];
  /** Absent until the first list arrives. */
  readonly programs?: readonly PainGuideProgram[];
  /** Modules whose introduction the user has confirmed. */
  readonly programs_seen: readonly number[];
}

export type InteractionStatus = 'accessed' | 'completed';

type With<Type extends string, Payload> = { readonly type: `PAIN_GUIDE_${Type}`; readonly payload: Payload };

type Plain =
  | 'GET_RECOMMENDED'
  | 'GET_CATEGORIES'
  | 'GET_BOOKMARKED'
  | 'LIST_CONTENT_BY_CATEGORY'
  | 'GET_CONTENT'
  | 'GET_CONTENT_BODY'
  | 'GET_FEEDBACK'
  | 'SEND_FEEDBACK'
  | 'ADD_TO_BOOKMARK'
  | 'REMOVE_FROM_BOOKMARK'
  | 'GET_PROGRAMS'
  | 'GET_PROGRAM_BODY'
  | 'GET_PROGRAM_BODY_SUCCESS'
  | 'GET_PROGRAM_PROGRESS'
  | 'GET_PROGRAM_BODY_PROGRESS_SUCCESS';

/** The answers that screens take from the promise, and the slice leaves alone. */
type Unstored =
  | 'GET_CONTENT'
  | 'GET_CONTENT_BODY'
  | 'GET_FEEDBACK'
  | 'SEND_FEEDBACK'
  | 'ADD_TO_BOOKMARK'
  | 'REMOVE_FROM_BOOKMARK';

type Progress = { readonly program_id: GuideId; readonly progress?: number };

export type PainGuideAction =
  | { readonly type: `PAIN_GUIDE_${Plain}` }
  | With<`${Unstored}_SUCCESS`, unknown>
  | With<'GET_RECOMMENDED_SUCCESS' | 'GET_BOOKMARKED_SUCCESS', readonly PainGuideItem[]>
  | With<'GET_CATEGORIES_SUCCESS', readonly PainGuideCategory[]>
  | With<
      'LIST_CONTENT_BY_CATEGORY_SUCCESS',
      { readonly category_id: GuideId; readonly content: readonly PainGuideItem[] }
    >
  | With<'SET_INTERACTION_STATUS', { readonly itemId: GuideId; readonly status: InteractionStatus }>
  | With<'GET_PROGRAMS_SUCCESS', readonly PainGuideProgram[]>
  | With<'UPDATE_PROGRAM_PROGRESS' | 'UPDATE_PROGRAM_PROGRESS_SUCCESS', Progress>
  | With<'KEEP_ANSWERS', { readonly program_id: number; readonly unsent: UnsentProgress }>
  | With<'ANSWERS_SENT', { readonly program_id: number; readonly sent: UnsentProgress }>
  | With<'PROGRAM_SEEN', number>;
