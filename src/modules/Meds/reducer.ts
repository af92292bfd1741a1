/*
 * Holds the medication and the pain condition being edited, the deletions still to be sent, the
 * counters for offline ids and the state of the brand search. Edits go through editMedication or
 * editCondition, which return the state untouched when no editor is open. When a condition or
 * medication gets another id, the substitute functions at the end carry it through the open
 * editors and the deletion queue together, so that none of them points to an id that is gone.
 */
import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import { isSameValue } from './matching';
import type {
  EditedMedication,
  EditedPainCondition,
  MedsState,
  PainCondition,
  TemporaryMedicationInfo,
  TemporaryPainConditionInfo,
} from './model';

/**
 * Logout returns to this object as well, which drops open edits and queued deletions.
 */
const initialState: MedsState = { offline_id: 1, offline_fid: -1, offline_nid: -1 };

/**
 * With data null the edit helpers treat the buffer as closed, so a late edit after closing changes
 * nothing.
 */
const closedBuffer = {
  data: null,
  new_created: null,
  type_of_action: null,
  scene_key_to_return_after_save: null,
  was_changed: null,
  saving: null,
};

/**
 * Flags are laid over the buffer beside the data. Leaving them out marks the buffer as changed;
 * passing {} keeps its flags as they are.
 */
type Flags = { readonly saving?: boolean; readonly was_changed?: boolean };

/** Changes the medication being edited. Without one there is nothing to change. */
function editMedication(
  state: MedsState,
  change: (data: EditedMedication) => Partial<EditedMedication>,
  flags: Flags = { was_changed: true },
): MedsState {
  const buffer = state.temporary_medication_info;
  // Returning the same reference tells subscribers that nothing changed.
  if (!buffer?.data) return state;
  const info: TemporaryMedicationInfo = {
    ...buffer,
    ...flags,
    data: { ...buffer.data, ...change(buffer.data) },
  };
  return { ...state, temporary_medication_info: info };
}

/** A condition went or got another id. The user hasn't ticked anything, so the purposes as opened follow too. */
function followConditions(state: MedsState, follow: (purpose: readonly number[]) => number[]): MedsState {
  // The same function runs over the current purposes and over those in as_opened, so a comparison
  // of the two doesn't show an id change as an edit. A missing list becomes an empty one. No flags
  // are passed, so was_changed becomes true.
  return editMedication(state, ({ purpose, as_opened }) => ({
    purpose: follow(purpose ?? []),
    ...(as_opened && { as_opened: { ...as_opened, purpose: follow(as_opened.purpose ?? []) } }),
  }));
}

/**
 * Works as editMedication does, on the condition's buffer: without data the state comes back as it
 * was, and members returned by change win over the existing ones.
 */
function editCondition(
  state: MedsState,
  change: (data: EditedPainCondition) => Partial<EditedPainCondition>,
  flags: Flags = { was_changed: true },
): MedsState {
  const buffer = state.temporary_pain_condition_info;
  if (!buffer?.data) return state;
  const info: TemporaryPainConditionInfo = {
    ...buffer,
    ...flags,
    data: { ...buffer.data, ...change(buffer.data) },
  };
  return { ...state, temporary_pain_condition_info: info };
}

/**
 * For actions that only set flags, such as saving: the data keeps its content and was_changed
 * isn't touched unless the payload carries it.
 */
const nothing = () => ({});

export const MedsReducer: SliceReducer<MedsState> = (state = initialState, action) => {
  // Checked before the switch, so logout wins whatever else the state holds.
  if (isLogout(action)) return initialState;
  switch (action.type) {
    case 'SET_OFFLINE_ID_FID_NID': {
      const { id, fid, nid } = action.payload;
      return { ...state, offline_id: id, offline_fid: fid, offline_nid: nid };
    }

    // Both lists get a default, so the queue is complete after the first deletion of either kind.
    // The whole medication is kept, not just its id.
    case 'DELETE_OFFLINE_MEDICATION_MEDS': {
      const { condition = [], medications = [] } = state.deleted ?? {};
      return { ...state, deleted: { condition, medications: [...medications, action.payload] } };
    }
    case 'DELETE_OFFLINE_PAIN_CONDITION_MEDS': {
      const { condition = [], medications = [] } = state.deleted ?? {};
      return { ...state, deleted: { condition: [...condition, action.payload], medications } };
    }
    // Swaps queued conditions for newer objects. The payload is asked with the queued item itself,
    // not with its fid; an item it doesn't know stays in place. Without a match the state keeps
    // its reference.
    case 'REPLACE_MEDS': {
      const queued = state.deleted?.condition;
      if (!queued?.some((item) => action.payload.has(item))) return state;
      const condition = queued.map((item) => (action.payload.get(item) as PainCondition | undefined) ?? item);
      return { ...state, deleted: { ...state.deleted, condition } };
    }
    // Takes an entry out of the queue by its nid. If there was no list, it stays undefined.
    case 'REMOVE_DELETED_MEDICATION': {
      const medications = state.deleted?.medications?.filter(({ nid }) => !isSameValue(nid, action.payload));
      return { ...state, deleted: { ...state.deleted, medications } };
    }
    case 'REMOVE_DELETED_PAIN_CONDITION': {
      const condition = state.deleted?.condition?.filter(({ fid }) => fid !== action.payload);
      return { ...state, deleted: { ...state.deleted, condition } };
    }

    case 'ADD_TEMPORARY_PAIN_CONDITION_INFO':
      return { ...state, temporary_pain_condition_info: action.payload };
    case 'EDIT_TEMPORARY_PAIN_CONDITION_INFO': {
      // Only these two members are taken over; anything else in the payload is ignored.
      const { first_symptom, diagnosed } = action.payload;
      return editCondition(state, () => ({ first_symptom, diagnosed }));
    }
    case 'EDIT_TEMPORARY_PAIN_CONDITION_INFO_SAVING':
      return editCondition(state, nothing, action.payload);
    case 'EDIT_TEMPORARY_PAIN_CONDITION_INFO_SUBSTITUTE_FID_AND_VALUE': {
      const { fid, value, translated_value } = action.payload;
      // The order matters. original_fid and isShow stand before the spread, so they are mere
      // defaults and a value already in the data wins; what follows the spread replaces the old
      // condition. Picking 79 while fid is -4 gives fid 79 and original_fid -4, and a second pick
      // leaves original_fid at -4.
      return editCondition(state, (data) => ({
        original_fid: data.fid,
        isShow: 1,
        ...data,
        fid,
        value,
        translated_value,
        preferred_language: undefined,
      }));
    }
    case 'DELETE_TEMPORARY_PAIN_CONDITION_INFO':
      return { ...state, temporary_pain_condition_info: closedBuffer };

    case 'ADD_TEMPORARY_MEDICATION_INFO':
      return { ...state, temporary_medication_info: action.payload };
    // Sets the buffer to null, whereas the next case leaves an object with empty members. Edits do
    // nothing after either.
    case 'CLEAR_TEMPORARY_MEDICATION':
      return { ...state, temporary_medication_info: null };
    case 'DELETE_TEMPORARY_MEDICATION_INFO':
      return { ...state, temporary_medication_info: closedBuffer };
    case 'EDIT_TEMPORARY_MEDICATION_INFO_SAVING':
      return editMedication(state, nothing, action.payload);

    case 'EDIT_TEMPORARY_MEDICATION_STRENGTH': {
      const { index, strength } = action.payload;
      // The position decides which strength is set, and the list never grows: index 1 with null
      // turns ['5', '325'] into ['5', null], and an index beyond the end changes no strength.
      return editMedication(state, ({ strengths_array }) => ({
        strengths_array: strengths_array.map((known, position) => (position === index ? strength : known)),
      }));
    }
    case 'EDIT_TEMPORARY_MEDICATION_STRENGTH_UNITS':
      return editMedication(state, () => ({ strength_units: action.payload }));
    case 'EDIT_TEMPORARY_MEDICATION_DOSAGE_UNITS':
      return editMedication(state, () => ({ dosage_units: action.payload }));
    case 'EDIT_TEMPORARY_MEDICATION_SELECT_BRAND':
      return editMedication(state, () => ({ brand_name: action.payload }));
    case 'EDIT_TEMPORARY_MEDICATION_START_DATE':
      return editMedication(state, () => ({ start_date: action.payload }));
    case 'EDIT_TEMPORARY_MEDICATION_END_DATE':
      return editMedication(state, () => ({ end_date: action.payload }));
    case 'EDIT_TEMPORARY_MEDICATION_MED_NOTES':
      return editMedication(state, () => ({ med_notes: action.payload }));
    case 'EDIT_TEMPORARY_MEDICATION_SPECIAL_INSTRUCTIONS':
      return editMedication(state, () => ({ special_instructions: action.payload }));
    // Choosing the current value again clears it to null, so this works as a toggle.
    case 'EDIT_TEMPORARY_MEDICATION_TAKE_AS_VALUE':
      return editMedication(state, ({ take_as_value }) => ({
        take_as_value: take_as_value === action.payload ? null : action.payload,
      }));

    case 'EDIT_MEDICATION_NAME':
      // The empty flags matter: opening or leaving the name field is no change to the medication
      // itself.
      return editMedication(state, () => ({ edit_medication_name: true }), {});
    case 'KEEP_MEDICATION_NAME':
      return editMedication(state, () => ({ edit_medication_name: false }), {});
    case 'EDIT_TEMPORARY_MEDICATION_SELECT_MEDICATION': {
      const { common_name, common_name_translation, brand_name } = action.payload;
      // The list of translations belongs to the old name, and translatedName prefers a filled list
      // to the single translation. It is therefore emptied when the name differs, or the old name
      // would still be shown. With the same name, as when only the brand changes, it stays.
      return editMedication(state, (data) => ({
        common_name,
        common_name_translation,
        ...(common_name !== data.common_name && { common_name_translations: undefined }),
        brand_name,
        edit_medication_name: false,
      }));
    }

    case 'EDIT_TEMPORARY_MEDICATION_ADD_DOSAGE':
      return editMedication(state, ({ dosage = [] }) => ({ dosage: [...dosage, action.payload] }));
    case 'EDIT_TEMPORARY_MEDICATION_EDIT_DOSAGE': {
      const { dosage_index, dosage } = action.payload;
      return editMedication(state, (data) => ({
        dosage: data.dosage?.map((known, index) => (index === dosage_index ? dosage : known)),
      }));
    }
    case 'EDIT_TEMPORARY_MEDICATION_DELETE_DOSAGE':
      // Dosages are told apart by position, since two of them may have equal content.
      return editMedication(state, ({ dosage = [] }) => ({
        dosage: dosage.filter((_, index) => index !== action.payload),
      }));

    case 'EDIT_TEMPORARY_MEDICATION_PURPOSE':
      // Ticks or unticks. Unticking removes every occurrence, so 4 turns [4, 7, 4] into [7].
      return editMedication(state, ({ purpose = [] }) => ({
        purpose: purpose.includes(action.payload)
          ? purpose.filter((fid) => fid !== action.payload)
          : [...purpose, action.payload],
      }));
    // The condition itself is gone, so it leaves the purposes as opened too, unlike an untick by
    // the user.
    case 'EDIT_TEMPORARY_MEDICATION_DELETE_PURPOSE':
      return followConditions(state, (purpose) => purpose.filter((fid) => fid !== action.payload));

    case 'EDIT_OFFLINE_PAIN_CONDITION_IN_PROFILE': {
      const { fid, original_fid } = action.payload;
      // Without an original_fid no other id was replaced, and nothing has to follow.
      return original_fid ? substituteConditionFid(state, original_fid, fid) : state;
    }
    case 'EDIT_MEDICATIONS_SUBSTITUTE_PURPOSE_FID':
      return substituteConditionFid(state, action.payload.old_fid, action.payload.new_fid);
    case 'MED_NID_CHANGED':
      return substituteMedicationNid(state, action.payload.old_nid, action.payload.nid);

    // A new search clears the last failure but keeps the brands found before until new ones
    // arrive.
    case 'SEARCH_BRANDS_REQUEST':
      return { ...state, requestingBrands: true, medications_brands_requesting_failure: undefined };
    case 'SEARCH_BRANDS_SUCCESS':
      return { ...state, brandsFound: action.payload, requestingBrands: false };
    case 'SEARCH_BRANDS_FAILURE':
      return { ...state, requestingBrands: false, medications_brands_requesting_failure: action.payload };
    case 'REMOVE_NETWORK_ERROR_FOR_MEDICATIONS_BRANDS':
      return { ...state, medications_brands_requesting_failure: undefined };

    default:
      return state;
  }
};

/**
 * Carries a condition's new id through the medication's purposes, the condition editor and, for a
 * local id, the deletion queue. For -4 and 310, purposes [-4, 7] become [310, 7].
 */
function substituteConditionFid(state: MedsState, oldFid: number, newFid: number): MedsState {
  // Any id other than the old one passes through unchanged, null and undefined included.
  const follow = <Fid extends number | null | undefined>(fid: Fid) =>
    isSameValue(fid, oldFid) ? newFid : fid;
  const edited = followConditions(state, (purpose) => purpose.map(follow));
  // as_opened follows as well, and the empty flags leave was_changed alone: the user made no edit
  // here.
  const renamed = editCondition(
    edited,
    ({ fid, original_fid, as_opened }) => ({
      fid: follow(fid),
      original_fid: follow(original_fid),
      ...(as_opened && { as_opened: { ...as_opened, fid: follow(as_opened.fid) } }),
    }),
    {},
  );
  // A server id is replaced when the user picks another condition: then the old one is still to be deleted.
  if (oldFid > 0 || !renamed.deleted?.condition?.some(({ fid }) => fid === oldFid)) return renamed;
  // Reached only when the old id isn't positive and is queued. The deletion can then be sent under
  // the id that the server knows.
  const condition = renamed.deleted.condition.map((item) => ({ ...item, fid: follow(item.fid) }));
  return { ...renamed, deleted: { ...renamed.deleted, condition } };
}

function substituteMedicationNid(
  state: MedsState,
  oldNid: EditedMedication['nid'],
  nid: EditedMedication['nid'],
): MedsState {
  // False when both ids are the same, so such an action returns the state by reference.
  const isRenamed = (medication?: Pick<EditedMedication, 'nid'> | null) =>
    isSameValue(medication?.nid, oldNid) && !isSameValue(oldNid, nid);
  const edited = isRenamed(state.temporary_medication_info?.data)
    ? editMedication(state, () => ({ nid }), {})
    : state;
  // Deleted while it was uploaded: only by its server id can it be deleted there as well.
  if (!edited.deleted?.medications?.some(isRenamed)) return edited;
  // Only the entries with the old id are copied; the others keep their identity.
  const medications = edited.deleted.medications.map((item) => (isRenamed(item) ? { ...item, nid } : item));
  return { ...edited, deleted: { ...edited.deleted, medications } };
}
