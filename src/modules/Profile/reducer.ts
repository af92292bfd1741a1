import { shallowEqual } from 'react-redux';
import { keepIdentity } from '@/core/keepIdentity';
import { omit } from '@/core/omit';
import type { SliceReducer } from '@/core/store/types';
import { isSameValue, mergePurposes } from '@/modules/Meds/matching';
import {
  isUnsent,
  type Medication,
  type MedicationId,
  type PainCondition,
  type SyncFlags,
} from '@/modules/Meds/model';
import { withDecimalPoint } from '@/modules/Meds/typedAmount';
import { standardStrengthUnit } from '@/modules/Meds/units';
import type { ProfileContent, ProfileRecord, ProfileState } from './model';
import { selectMedications, selectPainConditions } from './selectors';
import { perKilogram } from './weight';

const initialState: ProfileState = { content: { condition: [], medications: [] } };

const fidOf = ({ fid }: PainCondition) => fid;
const nidOf = ({ nid }: Medication) => nid;

function setContent(state: ProfileState, content: Partial<ProfileContent>): ProfileState {
  return { ...state, content: { ...state.content, ...content } };
}

function setFact(state: ProfileState, fact: Partial<ProfileContent>): ProfileState {
  return { ...setContent(state, fact), edits: { ...state.edits, ...fact }, changed: true };
}

function editConditions(
  state: ProfileState,
  edit: (conditions: readonly PainCondition[]) => readonly PainCondition[],
): ProfileState {
  const before = selectPainConditions({ profile: state });
  const condition = edit(before);
  return condition === before ? state : setContent(state, { condition });
}

function editMedications(
  state: ProfileState,
  edit: (medications: readonly Medication[]) => readonly Medication[],
): ProfileState {
  const before = selectMedications({ profile: state });
  const medications = edit(before);
  return medications === before ? state : setContent(state, { medications });
}

function editPurposes(
  state: ProfileState,
  edit: (purpose: readonly number[]) => readonly number[],
): ProfileState {
  return editMedications(state, (medications) =>
    medications.map((medication) => {
      const { purpose: before = [] } = medication;
      const purpose = edit(before);
      const isSame = purpose.length === before.length && purpose.every((fid, place) => fid === before[place]);
      const { new_purposes } = medication;
      return isSame
        ? medication
        : { ...medication, purpose, ...(new_purposes && { new_purposes: edit(new_purposes) }) };
    }),
  );
}

function substitute(oldFid: number, newFid: number) {
  return (purpose: readonly number[]) => purpose.map((fid) => (isSameValue(fid, oldFid) ? newFid : fid));
}

/** Takes over the answer to an upload. An item that was changed meanwhile takes only the ids, and stays unsent. */
function settle<Item extends SyncFlags>(
  items: readonly Item[],
  sent: Item,
  stored: Item,
  ids: Partial<Item>,
  idOf: (item: Item) => MedicationId,
): readonly Item[] {
  const settled = items.map((item) => {
    if (!isSameValue(idOf(item), idOf(sent))) return item;
    return item === sent ? stored : { ...item, ...ids, flag_created: false, flag_updated: true };
  });
  // A profile that was loaded during the upload has brought the item a second time, under its new id.
  return oneOfEach(settled, idOf);
}

/**
 * Following a deleted or replaced condition meanwhile is no edit: sent again for that, the medication could undo
 * another phone's.
 */
function settleMedication(state: ProfileState, sent: Medication, stored: Medication): ProfileState {
  const fids = selectPainConditions({ profile: state }).map(fidOf);
  const isLeft = (fid: number) => fids.includes(fid) || !sent.purpose?.includes(fid);
  const rest = (item: Medication) => ({ ...item, purpose: undefined, new_purposes: undefined });
  const ids = { nid: stored.nid, fid: stored.fid };
  return editMedications(state, (medications) => {
    const item = medications.find((each) => each !== sent && shallowEqual(rest(each), rest(sent)));
    if (item?.new_purposes) {
      const { purpose, new_purposes } = item;
      return settle(medications, item, { ...stored, purpose, new_purposes }, ids, nidOf);
    }
    if (item && shallowEqual(item.purpose, sent.purpose?.filter(isLeft)))
      return settle(medications, item, { ...stored, purpose: stored.purpose?.filter(isLeft) }, ids, nidOf);
    return settle(medications, sent, stored, ids, nidOf);
  });
}

/** The server hands a replacement the medications of its `original_fid`, which must be one that it holds. */
function fidOnServer(condition: PainCondition): number | null {
  if (condition.flag_created) return null;
  return (condition.flag_updated && condition.original_fid) || condition.fid;
}

function inKilograms(text: string, unit?: string): number | undefined {
  const weight = Number.parseFloat(withDecimalPoint(text));
  return Number.isFinite(weight) ? weight / perKilogram(unit) : undefined;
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

/** The server's record takes the place of all but the searches, accepted versions and what is unsent or unsaved. */
function load(state: ProfileState, record: ProfileRecord): ProfileState {
  // A slow answer may arrive after a sync has brought a later version, which no sync would bring again.
  if (record.record_id === state.record_id && Number(record.updated) < Number(state.updated)) return state;
  const content = record.content ?? {};
  const latest = (field: 'eula_version' | 'privacy_notice_version') =>
    Math.max(content[field] ?? 0, state.content[field] ?? 0);
  const medications = content.medications?.map(withStandardUnit);
  const { edits } = state;
  return {
    ...record,
    ...searchesOf(state),
    ...(edits && { edits, changed: true }),
    content: {
      ...content,
      ...edits,
      condition: keepUnsent(content.condition, state.content.condition, fidOf),
      medications: keepUnsent(medications, state.content.medications, nidOf),
      eula_version: latest('eula_version'),
      privacy_notice_version: latest('privacy_notice_version'),
    },
    should_save: false,
  };
}

function keepUnsent<Item extends SyncFlags>(
  loaded: readonly Item[] | undefined,
  local: readonly Item[] = [],
  idOf: (item: Item) => MedicationId,
): readonly Item[] | undefined {
  const unsent = local.filter(isUnsent);
  if (unsent.length === 0) return loaded;
  return oneOfEach([...(loaded ?? []), ...unsent], idOf);
}

/** Of items with one id, an unsent one stays. */
function oneOfEach<Item extends SyncFlags>(
  items: readonly Item[],
  idOf: (item: Item) => MedicationId,
): Item[] {
  const byId = new Map<string, Item>();
  for (const item of items) {
    const id = String(idOf(item));
    if (!byId.has(id) || isUnsent(item)) byId.set(id, item);
  }
  return [...byId.values()];
}

function withStandardUnit(medication: Medication): Medication {
  return { ...medication, strength_units: standardStrengthUnit(medication.strength_units) };
}

export const ProfileReducer: SliceReducer<ProfileState> = (state = initialState, action) => {
  switch (action.type) {
    case 'LOGOUT':
    case 'SYNC_FAILED_LOGOUT':
    case 'ACCOUNT_DELETED':
      return initialState;

    case 'GET_MY_PROFILE':
      return { ...state, changed: state.edits && true, should_save: undefined };
    case 'GET_MY_PROFILE_SUCCESS':
      return keepIdentity(state, load(state, action.payload));
    case 'SAVE_MY_PROFILE':
      return { ...state, should_save: state.changed ?? false };
    case 'SAVE_MY_PROFILE_SUCCESS':
      return { ...state, should_save: false };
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
      return setFact(state, { weight: inKilograms(action.payload, state.content.weight_units) });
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

    case 'ADD_OFFLINE_PAIN_CONDITION_TO_PROFILE':
      return editConditions(state, (conditions) => [...conditions, action.payload]);
    case 'ADD_UNSYNC_PAIN_CONDITIONS_ARRAY_TO_PROFILE':
      return editConditions(state, (conditions) => [...conditions, ...action.payload]);
    case 'EDIT_OFFLINE_PAIN_CONDITION_IN_PROFILE': {
      const edited = action.payload;
      const { fid, original_fid: oldFid } = edited;
      const replaced = editConditions(state, (conditions) =>
        conditions.map((condition) =>
          condition.fid === oldFid ? { ...edited, original_fid: fidOnServer(condition) } : condition,
        ),
      );
      if (!oldFid || oldFid === fid) return replaced;
      const marked = editMedications(replaced, (medications) =>
        medications.map((medication) =>
          medication.purpose?.includes(oldFid)
            ? { ...medication, new_purposes: mergePurposes(medication.new_purposes ?? [], [oldFid]) }
            : medication,
        ),
      );
      return editPurposes(marked, substitute(oldFid, fid));
    }
    case 'TOGGLE_SHOW_OFFLINE_PAIN_CONDITION_IN_PROFILE':
      return editConditions(state, (conditions) =>
        conditions.map((condition) =>
          condition.fid === action.payload
            ? {
                ...condition,
                isShow: condition.isShow === 0 ? 1 : 0,
                flag_updated: true,
                sent_over: undefined,
              }
            : condition,
        ),
      );
    case 'DELETE_OFFLINE_PAIN_CONDITION_FROM_PROFILE': {
      const others = editConditions(state, (conditions) =>
        conditions.filter(({ fid }) => fid !== action.payload),
      );
      return editPurposes(others, (purpose) => purpose.filter((fid) => fid !== action.payload));
    }
    case 'EDIT_PAIN_CONDITION_SUCCESS':
      return editConditions(state, (conditions) =>
        settle(conditions, action.sent, action.payload, { fid: action.payload.fid }, fidOf),
      );

    case 'ADD_OFFLINE_MEDICATION_TO_PROFILE':
      return editMedications(state, (medications) => [...medications, action.payload]);
    case 'ADD_UNSYNC_MEDICATIONS_ARRAY_TO_PROFILE':
      return editMedications(state, (medications) => [...medications, ...action.payload]);
    case 'EDIT_OFFLINE_MEDICATION_IN_PROFILE':
      return editMedications(state, (medications) =>
        medications.map((medication) =>
          isSameValue(medication.nid, action.payload.nid) ? action.payload : medication,
        ),
      );
    case 'DELETE_OFFLINE_MEDICATION_FROM_PROFILE':
      return editMedications(state, (medications) =>
        medications.filter(({ nid }) => !isSameValue(nid, action.payload)),
      );
    case 'EDIT_MEDICATION_SUCCESS':
      return settleMedication(state, action.sent, withStandardUnit(action.payload));
    case 'MARK_MEDS': {
      const mark = <Item extends Medication | PainCondition>(items: readonly Item[]) =>
        items.map((item) => (action.payload.has(item) ? { ...item, ...action.payload.get(item) } : item));
      return editMedications(editConditions(state, mark), mark);
    }
    case 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID':
      return editPurposes(state, substitute(action.payload.old_fid, action.payload.new_fid));

    default:
      return state;
  }
};
