import { callServer, withRecovery } from '@/core/server/callServer';
import { RequestFailure } from '@/core/server/failures';
import type { AnswerOf } from '@/core/server/operations';
import { checkToken, request } from '@/core/server/request';
import { currentSession } from '@/core/server/session';
import { tryToStore } from '@/core/store/tryToStore';
import type { AppServices, AppThunk } from '@/core/store/types';
import type { ProfileContent, ProfileRecord } from './model';
import { receiveProfile } from './receiveProfile';

const record_type = 'user_profile_record';

function asProfile(record: AnswerOf<'syncGetRecordPost'>): ProfileRecord {
  if (record.record_type === record_type) return record;
  throw new RequestFailure('syncGetRecordPost', 'the answer is no profile');
}

interface Occasion {
  /** Then it recovers from nothing: a recovery would wait for the sync that waits for it. */
  readonly insideSync?: boolean;
}

const fetchProfile: AppThunk<Promise<ProfileRecord>> = async (dispatch) =>
  asProfile(await dispatch(request('syncGetRecordPost', { type: record_type })));

/**
 * Lays facts over the server's record and sends it whole, for the server clears what is absent. The two lists travel
 * through the calls of the sync alone.
 */
function sendFacts(stored: ProfileRecord, facts: Partial<ProfileContent>) {
  const { record_id, created, updated, updated_local } = stored;
  const lists = { medications: undefined, condition: undefined, unreadable: undefined };
  const content = { ...stored.content, ...facts, ...lists };
  return request('syncUpdateRecordPost', {
    record_type,
    record_id,
    created,
    updated,
    updated_local,
    content,
  });
}

/** The last change of each store's profile that is under way. */
const changes = new WeakMap<AppServices, Promise<void>>();

/**
 * Changes the server's record, one change after the other: each sends it whole, and would undo another one that it
 * hasn't seen. A recovery is no part of a turn, since it may wait for a sync that waits for its own.
 */
function changeRecord(change: AppThunk<Promise<void>>, { insideSync }: Occasion): AppThunk<Promise<void>> {
  const inTurn: AppThunk<Promise<void>> = (dispatch, _getState, services) => {
    const session = dispatch(currentSession());
    const turn = Promise.allSettled([changes.get(services)]).then(() => session.dispatch(change));
    changes.set(services, turn);
    return turn;
  };
  return insideSync ? inTurn : withRecovery(inTurn, 'SAVE_MY_PROFILE');
}

/** Changes some facts about the user on the server. */
export function changeFacts(
  facts: Partial<ProfileContent>,
  occasion: Occasion = {},
): AppThunk<Promise<void>> {
  return changeRecord(async (dispatch) => {
    await dispatch(sendFacts(await dispatch(fetchProfile), facts));
  }, occasion);
}

/** Sends the saved facts that the server may lack. What they go out over is stored first: the answer may be lost. */
export function sendUnsentFacts(occasion: Occasion = {}): AppThunk<Promise<void>> {
  return changeRecord(async (plainDispatch, getState) => {
    if (!getState().profile.unsent) return;
    const { dispatch } = plainDispatch(currentSession());
    const stored = await dispatch(fetchProfile);
    dispatch({ type: 'SEND_MY_PROFILE', stored: stored.content ?? {} });
    const { unsent } = getState().profile;
    if (!unsent) return;
    await tryToStore(plainDispatch);
    await dispatch(sendFacts(stored, unsent));
    dispatch({ type: 'SAVE_MY_PROFILE_SUCCESS', sent: unsent });
  }, occasion);
}

/** Saves the edited facts. From then on they are stored: if they don't reach the server, the next sync sends them. */
export function saveMyProfile(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    checkToken(getState());
    dispatch({ type: 'SAVE_MY_PROFILE' });
    await dispatch(sendUnsentFacts());
  };
}

/** A server that has gone back in time refuses the fetch, and first gets back what it lacks. */
const fetchCurrentProfile: AppThunk<Promise<ProfileRecord>> = async (dispatch, getState) => {
  const { heard_until } = getState().sync;
  if (heard_until > 0) await dispatch(request('syncGetAllRecordsPost', { last_updated: heard_until }));
  return dispatch(fetchProfile);
};

export function updateMyProfile(): AppThunk<Promise<ProfileRecord>> {
  return async (dispatch, getState) => {
    const session = dispatch(currentSession());
    const before = getState();
    const record = await dispatch(withRecovery(fetchCurrentProfile, 'GET_MY_PROFILE'));
    const { profile, meds } = getState();
    const { condition, medications } = profile.content;
    // An upload may have overtaken the answer. The sync that follows it brings the lists as they are now.
    const isOvertaken =
      condition !== before.profile.content.condition ||
      medications !== before.profile.content.medications ||
      meds.deleted !== before.meds.deleted;
    const content = isOvertaken ? { ...record.content, condition, medications } : record.content;
    session.dispatch(receiveProfile({ ...record, content }));
    return record;
  };
}

/** The profile of the account that a token names, whoever is signed in. Stores nothing, recovers from nothing. */
export function getMyProfile(token: string, token_type?: string): AppThunk<Promise<ProfileRecord>> {
  return (dispatch) =>
    dispatch(request('syncGetRecordPost', { type: record_type }, { token, token_type })).then(asProfile);
}

/** Notes on the server that the user has answered the rating card. */
export function setRated(occasion?: Occasion): AppThunk<Promise<void>> {
  return changeFacts({ android_rn_rated: 1 }, occasion);
}

export function uploadAvatar(image: string): AppThunk<Promise<{ readonly url: string }>> {
  return async (dispatch) => {
    const session = dispatch(currentSession());
    const picture = await dispatch(callServer('syncUploadAvatarPost', { image }, 'UPLOAD_AVATAR'));
    session.dispatch({ type: 'UPLOAD_AVATAR', payload: picture });
    return picture;
  };
}

export function removePhoto(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    checkToken(getState());
    try {
      await dispatch(callServer('syncRemoveAvatarPost', {}, 'REMOVE_PHOTO_REQUEST'));
      dispatch({ type: 'REMOVE_PHOTO_SUCCESS' });
    } catch (failure) {
      dispatch({ type: 'REMOVE_PHOTO_FAILURE' });
      throw failure;
    }
  };
}

/** Rejects with the request's own failure: by its code the caller may fetch a fresh `access_token` and ask again. */
export function selectPhotoFromProvider(provider: string, access_token?: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    checkToken(getState());
    const session = dispatch(currentSession());
    dispatch({ type: 'SELECT_PHOTO_FROM_PROVIDER_REQUEST' });
    const body = access_token ? { provider, access_token } : { provider, client_type: 'web' };
    try {
      const picture = await dispatch(request('syncUpdateAvatarFromProviderPost', body));
      const payload = { provider: picture.provider, url: picture.url, updated_at: picture.updated_at };
      session.dispatch({ type: 'SELECT_PHOTO_FROM_PROVIDER_SUCCESS', payload });
    } catch (failure) {
      dispatch({ type: 'SELECT_PHOTO_FROM_PROVIDER_FAILURE' });
      throw failure;
    }
  };
}
