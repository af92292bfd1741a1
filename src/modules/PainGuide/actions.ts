/*
 * Makes the guide's server calls and reports them to the store. Nearly all go through `ask`, which
 * dispatches a start action, makes the call, dispatches the success action if the answer is still
 * wanted, and returns the answer to the caller. A failure rejects the returned promise, so callers
 * must handle it or wrap the load in `inBackground`. Marking an interaction takes a path of its
 * own, and ends by loading the recommendations again.
 */
import { callServer } from '@/core/server/callServer';
import type { AnswerOf, OperationName, RequestOf } from '@/core/server/operations';
import { checkToken, request } from '@/core/server/request';
import { currentSession, latestRequest } from '@/core/server/session';
import type { AppThunk } from '@/core/store/types';
import type {
  GuideId,
  InteractionStatus,
  PainGuideAction,
  PainGuideFeedback,
  ProgramProgressRecord,
} from './model';

/** One call between its two actions. Of calls of the same `kind` only the latest has its success dispatched. */
function ask<Name extends OperationName>(
  start: PainGuideAction,
  name: Name,
  body: RequestOf<Name>,
  success: (answer: AnswerOf<Name>) => PainGuideAction,
  kind?: string,
): AppThunk<Promise<AnswerOf<Name>>> {
  return async (dispatch, getState) => {
    // Comes before the start action, so if this throws, the promise rejects and no start is left
    // without its call.
    checkToken(getState());
    // Must be taken before the call, as it stands for the session or the request of this moment.
    // Without a `kind`, answers don't displace one another, and only a change of session makes
    // them unwanted.
    const isWanted = kind ? dispatch(latestRequest(kind)) : dispatch(currentSession()).isCurrent;
    dispatch(start);
    const answer = await dispatch(callServer(name, body, start.type));
    // An outdated answer is kept from the store but still returned. When two list loads overlap,
    // both callers get their list, while only the later load may dispatch its success.
    if (isWanted()) dispatch(success(answer));
    return answer;
  };
}

/** For a load whose failure the user isn't told of: the screen keeps showing what it has. */
export function inBackground(...loads: readonly AppThunk<Promise<unknown>>[]): AppThunk {
  // Starts all loads at once and returns without waiting. `allSettled` takes in each rejection, so
  // one failed load neither stops the others nor surfaces as unhandled.
  return (dispatch) => void Promise.allSettled(loads.map((load) => dispatch(load)));
}

export const listFeaturedContent = () =>
  ask(
    { type: 'PAIN_GUIDE_GET_RECOMMENDED' },
    'painGuideListRecommendedContentPost',
    {},
    (payload) => ({ type: 'PAIN_GUIDE_GET_RECOMMENDED_SUCCESS', payload }),
    'guide/featured',
  );

export const getContentCategories = () =>
  ask(
    { type: 'PAIN_GUIDE_GET_CATEGORIES' },
    'painGuideListContentCategoriesPost',
    {},
    (payload) => ({ type: 'PAIN_GUIDE_GET_CATEGORIES_SUCCESS', payload }),
    'guide/categories',
  );

export const listBookmarkedContent = () =>
  ask(
    { type: 'PAIN_GUIDE_GET_BOOKMARKED' },
    'painGuideListBookmarkedContentPost',
    {},
    (payload) => ({ type: 'PAIN_GUIDE_GET_BOOKMARKED_SUCCESS', payload }),
    'guide/bookmarked',
  );

/**
 * The category is part of the kind: loads of categories 3 and 7 don't displace each other, but a
 * second load of 3 displaces the first. The answer is dispatched together with its id, so that the
 * reducer can tell whose content it is.
 */
export const listContentByCategory = (category_id: GuideId) =>
  ask(
    { type: 'PAIN_GUIDE_LIST_CONTENT_BY_CATEGORY' },
    'painGuideListContentByCategoryPost',
    { category_id },
    (content) => ({ type: 'PAIN_GUIDE_LIST_CONTENT_BY_CATEGORY_SUCCESS', payload: { category_id, content } }),
    `guide/category/${category_id}`,
  );

/**
 * Has no kind, so when two items are opened in quick succession, both successes are dispatched.
 */
export const getContent = (content_id: GuideId) =>
  ask({ type: 'PAIN_GUIDE_GET_CONTENT' }, 'painGuideGetContentPost', { content_id }, (payload) => ({
    type: 'PAIN_GUIDE_GET_CONTENT_SUCCESS',
    payload,
  }));

export const getContentBody = (content_id: GuideId) =>
  ask({ type: 'PAIN_GUIDE_GET_CONTENT_BODY' }, 'painGuideGetContentBodyPost', { content_id }, (payload) => ({
    type: 'PAIN_GUIDE_GET_CONTENT_BODY_SUCCESS',
    payload,
  }));

export const getContentFeedback = (content_id: GuideId) =>
  ask({ type: 'PAIN_GUIDE_GET_FEEDBACK' }, 'painGuideGetContentFeedbackPost', { content_id }, (payload) => ({
    type: 'PAIN_GUIDE_GET_FEEDBACK_SUCCESS',
    payload,
  }));

export const sendContentFeedback = (content_id: GuideId, { helpful, message }: PainGuideFeedback) =>
  ask(
    { type: 'PAIN_GUIDE_SEND_FEEDBACK' },
    'painGuideSendContentFeedbackPost',
    { content_id, helpful, message },
    (payload) => ({ type: 'PAIN_GUIDE_SEND_FEEDBACK_SUCCESS', payload }),
  );

/**
 * The body is a bare array holding the id, unlike the objects that the other calls send.
 */
export const addContentToBookmarks = (id: GuideId) =>
  ask({ type: 'PAIN_GUIDE_ADD_TO_BOOKMARK' }, 'painGuideAddContentToBookmarksPost', [id], (payload) => ({
    type: 'PAIN_GUIDE_ADD_TO_BOOKMARK_SUCCESS',
    payload,
  }));

export const removeContentFromBookmarks = (id: GuideId) =>
  ask(
    { type: 'PAIN_GUIDE_REMOVE_FROM_BOOKMARK' },
    'painGuideRemoveContentFromBookmarksPost',
    [id],
    (payload) => ({ type: 'PAIN_GUIDE_REMOVE_FROM_BOOKMARK_SUCCESS', payload }),
  );

/** The user didn't ask for this call, so its failure starts no recovery. The recommendations follow from it. */
export function setContentInteractionStatus(
  content_id: GuideId,
  status: InteractionStatus,
): ReturnType<typeof listFeaturedContent> {
  return async (dispatch, getState) => {
    checkToken(getState());
    // Dispatched before the request, and not taken back here if that fails.
    dispatch({ type: 'PAIN_GUIDE_SET_INTERACTION_STATUS', payload: { itemId: content_id, status } });
    // Awaited first, so that the recommendations are asked for only once the server knows the new
    // status. A failure here rejects and skips that load.
    await dispatch(
      request('painGuideSetContentInteractionStatusPost', { content_id, interaction_status: status }),
    );
    return dispatch(listFeaturedContent());
  };
}

/**
 * Also run from the save queue after a completed module, so it can overlap with a screen's own
 * load. The shared kind keeps the older answer from overwriting the newer one.
 */
export const listPrograms = () =>
  ask(
    { type: 'PAIN_GUIDE_GET_PROGRAMS' },
    'programsListProgramsPost',
    {},
    (payload) => ({ type: 'PAIN_GUIDE_GET_PROGRAMS_SUCCESS', payload }),
    'guide/programs',
  );

/** The page comes without the server's base element, so that its addresses start from the one that the app gives. */
export function getProgramById(program_id: number): AppThunk<Promise<{ readonly body: string }>> {
  return async (dispatch) => {
    const { body } = await dispatch(
      ask({ type: 'PAIN_GUIDE_GET_PROGRAM_BODY' }, 'programsGetProgramBodyPost', { program_id }, () => ({
        type: 'PAIN_GUIDE_GET_PROGRAM_BODY_SUCCESS',
      })),
    );
    // Removes only the first exact match. A page with the element written in another way passes
    // through unchanged.
    return { body: body.replace('<base href="/"/>', '') };
  };
}

/**
 * The success action carries no record: callers take it from the returned answer. Without a kind,
 * the records of several modules can be fetched side by side.
 */
export const getProgramProgressById = (program_id: number) =>
  ask({ type: 'PAIN_GUIDE_GET_PROGRAM_PROGRESS' }, 'programsGetProgramProgressPost', { program_id }, () => ({
    type: 'PAIN_GUIDE_GET_PROGRAM_BODY_PROGRESS_SUCCESS',
  }));

export function updateProgramProgress(program_id: number, record: ProgramProgressRecord) {
  // Progress goes out twice, as a field of its own and inside `data`, the whole record as JSON
  // text. A record with progress 50 and answers `a: 1` gives 50 and
  // '{"progress":50,"data":{"a":1}}'. That text is what a later fetch parses again.
  const payload = { program_id, progress: record.progress };
  return ask(
    { type: 'PAIN_GUIDE_UPDATE_PROGRAM_PROGRESS', payload },
    'programsUpdateProgramProgressPost',
    { ...payload, data: JSON.stringify(record) },
    () => ({ type: 'PAIN_GUIDE_UPDATE_PROGRAM_PROGRESS_SUCCESS', payload }),
  );
}

export function setProgramIntroductionSeen(program_id: number): PainGuideAction {
  return { type: 'PAIN_GUIDE_PROGRAM_SEEN', payload: program_id };
}
