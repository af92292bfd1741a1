import { keepIdentity } from '@/core/keepIdentity';
import { editsOf, type Groups } from '@/core/layEdits';
import { omit } from '@/core/omit';
import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import { loadMeds, reduceMeds } from './medsReducer';
import type { ProfileContent, ProfileRecord, ProfileState, StoredFacts } from './model';
import { selectFacts } from './selectors';
import { unsendProfile } from './unsendProfile';
import { perKilogram } from './weight';

const initialState: ProfileState = { content: { condition: [], medications: [] } };

function setContent(state: ProfileState, content: Partial<ProfileContent>): ProfileState {
  return { ...state, content: { ...state.content, ...content } };
}

function setFact(state: ProfileState, fact: Partial<ProfileContent>): ProfileState {
  const edited: ProfileContent = { ...state.edits, ...fact };
  // Only what differs from the stored facts is an edit.
  const edits = editsOf<ProfileContent>(eachOf(edited), state.content, edited);
  return { ...state, edits: someOf(edits) };
}

function namesOf(facts?: StoredFacts): (keyof ProfileContent)[] {
  return Object.keys(facts ?? {}) as (keyof ProfileContent)[];
}

function eachOf(facts?: StoredFacts): Groups<ProfileContent> {
  return namesOf(facts).map((name) => [name]);
}

function someOf<Facts extends object>(facts: Facts): Facts | undefined {
  return Object.keys(facts).length > 0 ? facts : undefined;
}

/** A fact that is changed again is laid over whatever the server holds, so it forgets what it was sent over. */
function saveEdits(state: ProfileState, edits: Partial<ProfileContent>): ProfileState {
  return {
    ...setContent(state, edits),
    edits: undefined,
    unsent: { ...state.unsent, ...edits },
    sent_over: someOf(omit(state.sent_over ?? {}, new Set(namesOf(edits)))),
  };
}

function withoutUnsent(state: ProfileState, names: readonly (keyof ProfileContent)[]): ProfileState {
  const done = new Set<string>(names);
  return {
    ...state,
    unsent: someOf(omit(state.unsent ?? {}, done)),
    sent_over: someOf(omit(state.sent_over ?? {}, done)),
  };
}

/**
 * Notes what the unsent facts are sent over. One that went out before is repeated only where the server still holds
 * what it was sent over then. Anything else means that it arrived or met another phone's change, and stays.
 */
function noteUpload(state: ProfileState, stored: ProfileContent): ProfileState {
  const settled = editsOf<StoredFacts>(eachOf(state.sent_over), state.sent_over ?? {}, stored);
  const rest = withoutUnsent(setContent(state, settled as Partial<ProfileContent>), namesOf(settled));
  const sent_over = namesOf(rest.unsent).map((name) => [name, stored[name] ?? null]);
  return { ...rest, sent_over: someOf(Object.fromEntries(sent_over) as StoredFacts) };
}

/** What was changed again since it was sent stays unsent. */
function withoutSent(state: ProfileState, sent: Partial<ProfileContent>): ProfileState {
  return withoutUnsent(
    state,
    namesOf(state.unsent).filter((name) => state.unsent?.[name] === sent[name]),
  );
}

/** An emptied field is null: as an absent one, it wouldn't outlast a restart. */
function inKilograms(text: string, unit?: string): number | null {
  const weight = Number.parseFloat(text);
  return Number.isFinite(weight) ? weight / perKilogram(unit) : null;
}

/** Without its results, an open search would say that the catalog lacks what the user typed. */
function searchesOf(state: ProfileState): Partial<ProfileState> {
  return {
    conditions: state.conditions,
    pain_condition_requesting: state.pain_condition_requesting,
    pain_condition_requesting_failure: state.pain_condition_requesting_failure,
    medications: state.medications,
    medication_requesting: state.medication_requesting,
    medication_requesting_failure: state.medication_requesting_failure,
  };
}

/** What the user has told stays. The record, its picture and the sign-ins belong to the account. */
function withoutAccount(state: ProfileState): ProfileState {
  const { content, unsent, sent_over } = state;
  return {
    ...searchesOf(state),
    content: omit(content, new Set(['avatar', 'providers'])),
    unsent,
    sent_over,
  };
}

/** The server's record takes the place of all but the searches, accepted versions and what is unsent or unsaved. */
function load(state: ProfileState, record: ProfileRecord): ProfileState {
  // A slow answer may arrive after a sync has brought a later version, which no sync would bring again.
  if (record.record_id === state.record_id && Number(record.updated) < Number(state.updated)) return state;
  const content = record.content ?? {};
  const latest = (field: 'eula_version' | 'privacy_notice_version') =>
    Math.max(content[field] ?? 0, state.content[field] ?? 0);
  const { edits, unsent, sent_over } = state;
  return {
    ...record,
    ...searchesOf(state),
    ...(edits && { edits }),
    ...(unsent && { unsent }),
    ...(sent_over && { sent_over }),
    content: {
      ...content,
      ...unsent,
      ...loadMeds(content, state.content),
      eula_version: latest('eula_version'),
      privacy_notice_version: latest('privacy_notice_version'),
    },
  };
}

export const ProfileReducer: SliceReducer<ProfileState> = (state = initialState, action) => {
  if (isLogout(action)) return initialState;
  switch (action.type) {
    case 'UNSEND_DIARY':
      return action.payload.profile
        ? unsendProfile(state, action.payload.profile, action.payload.since)
        : state;
    case 'AUTH_FLUSH':
      return withoutAccount(state);

    case 'GET_MY_PROFILE_SUCCESS':
      return keepIdentity(state, load(state, action.payload));
    case 'SAVE_MY_PROFILE':
      return state.edits ? saveEdits(state, state.edits) : state;
    case 'SEND_MY_PROFILE':
      return noteUpload(state, action.stored);
    case 'SAVE_MY_PROFILE_SUCCESS':
      return withoutSent(state, action.sent);
    case 'APP_OPEN':
      // A request that the end of the app cut short gets no answer any more.
      return state.edits || state.avatar_requesting
        ? { ...state, edits: undefined, avatar_requesting: false }
        : state;
    case 'END_PROFILE_EDITS':
      return state.edits ? { ...state, edits: undefined } : state;

    case 'SET_DISPLAY_NAME':
      return setFact(state, { name: action.payload });
    case 'SET_GENDER':
      return setFact(state, { gender: action.payload });
    case 'SET_COUNTRY':
      return setFact(state, { country: action.payload });
    case 'SET_BIRTHDAY':
      return setFact(state, { birth_date: action.payload });
    case 'SET_HEIGHT':
      return setFact(state, { height: action.payload });
    case 'SET_HEIGHT_UNITS':
      return setFact(state, { height_units: action.payload });
    case 'SET_WEIGHT':
      return setFact(state, {
        weight: inKilograms(action.payload, selectFacts({ profile: state }).weight_units),
      });
    case 'SET_WEIGHT_UNITS':
      return setFact(state, { weight_units: action.payload });

    case 'SEARCH_CONDITION_REQUEST':
      return { ...state, pain_condition_requesting: true, pain_condition_requesting_failure: null };
    case 'SEARCH_CONDITION_SUCCESS':
      return { ...state, conditions: action.payload, pain_condition_requesting: false };
    case 'SEARCH_CONDITION_FAILURE':
      return {
        ...state,
        pain_condition_requesting: false,
        pain_condition_requesting_failure: action.payload,
      };
    case 'SEARCH_MEDICATION_REQUEST':
      return { ...state, medication_requesting: true, medication_requesting_failure: null };
    case 'SEARCH_MEDICATION_SUCCESS':
      return { ...state, medications: action.payload, medication_requesting: false };
    case 'SEARCH_MEDICATION_FAILURE':
      return { ...state, medication_requesting: false, medication_requesting_failure: action.payload };
    case 'REMOVE_NETWORK_ERROR_FOR_PAIN_CONDITIONS_AND_MEDICATIONS':
      return { ...state, pain_condition_requesting_failure: null, medication_requesting_failure: null };

    case 'SELECT_PHOTO_FROM_PROVIDER_REQUEST':
      return { ...state, avatar_requesting: true };
    case 'SELECT_PHOTO_FROM_PROVIDER_SUCCESS':
      return { ...setContent(state, { avatar: action.payload }), avatar_requesting: false };
    case 'SELECT_PHOTO_FROM_PROVIDER_FAILURE':
      return { ...state, avatar_requesting: false };
    case 'UPLOAD_AVATAR': {
      const { url } = action.payload;
      return { ...setContent(state, { avatar: { url, provider: 'photo' } }), avatar_requesting: false };
    }
    case 'REMOVE_PHOTO_SUCCESS':
      return { ...setContent(state, { avatar: {} }), avatar_requesting: false };
    case 'DISCONNECT_FROM_PROVIDER': {
      const providers = omit(state.content.providers ?? {}, new Set([`${action.payload}_id`]));
      return setContent(state, { providers });
    }

    default: {
      const content = reduceMeds(state.content, action);
      return content === state.content ? state : { ...state, content };
    }
  }
};
