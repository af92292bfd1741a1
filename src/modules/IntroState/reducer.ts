/*
 * Keeps the wizard's answers, its progress flags and the counters for temporary ids. The id
 * counter goes up while those for fid and nid go down, and whatever takes an id moves the counter
 * in the same step, so that no two entries share one. Edits run through `editMedications` and
 * `editConditions`, which return the state itself when nothing matches.
 */
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import { drawMedication, idsAfter } from './drawMedication';
import type { IntroMedication, IntroPainCondition, IntroState, PickedPainCondition } from './model';
import { notifiesUnasked } from './notifiesUnasked';
import { predefinedData } from './predefined';

/**
 * Where notifying needs no permission, `notificationsViewed` is true from the start.
 */
function buildInitialState(): IntroState {
  const { conditions, medications, nextIds } = predefinedData(SharedStrings.getLanguage());
  return {
    introViewed: false,
    eulaAccepted: false,
    notificationsViewed: notifiesUnasked,
    wizardFirstStepViewed: false,
    wizardSecondStepViewed: false,
    painConditions: conditions,
    medications,
    current_id: nextIds.id,
    current_fid: nextIds.fid,
    current_nid: nextIds.nid,
  };
}

/**
 * Built once, when the module loads, so the names of the conditions stay in the language of that
 * moment, even after a reset.
 */
const initialState = buildInitialState();

function nextIdsOf(state: IntroState) {
  return { id: state.current_id, fid: state.current_fid, nid: state.current_nid };
}

/**
 * The reverse of `nextIdsOf`, which gives the counters the shape that `drawMedication` takes and
 * returns.
 */
function withNextIds(state: IntroState, { id, fid, nid }: ReturnType<typeof nextIdsOf>): IntroState {
  return { ...state, current_id: id, current_fid: fid, current_nid: nid };
}

/**
 * `change` returns just the fields to replace. Medications that don't match keep their identity.
 */
function editMedications(
  state: IntroState,
  matches: (medication: IntroMedication) => boolean,
  change: (medication: IntroMedication) => Partial<IntroMedication>,
): IntroState {
  // Callers can tell by the unchanged object that nothing matched; adding a strength depends on
  // it.
  if (!state.medications.some(matches)) return state;
  const medications = state.medications.map((medication) =>
    matches(medication) ? { ...medication, ...change(medication) } : medication,
  );
  return { ...state, medications };
}

function editConditions(
  state: IntroState,
  fid: number,
  change: (condition: IntroPainCondition) => Partial<IntroPainCondition>,
): IntroState {
  if (!state.painConditions.some((condition) => condition.fid === fid)) return state;
  const painConditions = state.painConditions.map((condition) =>
    condition.fid === fid ? { ...condition, ...change(condition) } : condition,
  );
  return { ...state, painConditions };
}

function addCondition(state: IntroState, picked: PickedPainCondition): IntroState {
  const { value, matched_value, preferred_language } = picked;
  // A condition that the user named takes a temporary fid, even if `picked` carries another.
  const catalogFid = picked.new_created ? null : picked.fid;
  // Sets the check instead of toggling it, so that picking a listed condition twice doesn't
  // uncheck it.
  if (catalogFid && state.painConditions.some(({ fid }) => fid === catalogFid)) {
    return editConditions(state, catalogFid, () => ({ checked: true }));
  }
  // With the counter at -22, a found condition with fid 300 stays 300 and may show its
  // `matched_value`, while a named one becomes -22 and shows `value`.
  const condition: IntroPainCondition = {
    fid: catalogFid || state.current_fid,
    value,
    display_value: (catalogFid && matched_value) || value,
    translated_value: picked.translated_value,
    isShow: 1,
    first_symptom: picked.first_symptom,
    diagnosed: picked.diagnosed,
    ...(preferred_language && { preferred_language }),
    checked: true,
    flag_created: true,
  };
  // The counter moves only if its fid was used. The other two stay, so the numbers of fid and nid
  // can drift apart.
  return {
    ...state,
    painConditions: [condition, ...state.painConditions],
    current_fid: catalogFid ? state.current_fid : state.current_fid - 1,
  };
}

const isChecked = ({ checked }: IntroPainCondition | IntroMedication) => checked;

/** Drops what a user has checked: after a log-in it may still wait for the account, and the next one mustn't get it. */
function withoutAnswers(state: IntroState): IntroState {
  // Once the wizard has ended there is nothing left to offer; before that, the predefined items
  // come back unchecked.
  const { painConditions, medications } = state.wizardViewed
    ? { painConditions: [], medications: [] }
    : initialState;
  // The counters aren't set back, so ids given out earlier aren't used again.
  return { ...state, painConditions, medications };
}

export const IntroReducer: SliceReducer<IntroState> = (state = initialState, action) => {
  // Comes before the switch, so no case below sees a log-out.
  if (isLogout(action)) return withoutAnswers(state);
  switch (action.type) {
    case 'APP_OPEN':
      return state.notificationsOffered ? { ...state, notificationsOffered: 'earlier' } : state;
    case 'APP_UPDATE_SETTINGS':
      return { ...state, ...action.payload };
    case 'LOGIN_FROM_INTRO':
      // Marks both steps as done and keeps just the checked entries, with their ids, for the
      // hand-over.
      return {
        ...state,
        wizardFirstStepViewed: true,
        wizardSecondStepViewed: true,
        wizardViewed: true,
        painConditions: state.painConditions.filter(isChecked),
        medications: state.medications.filter(isChecked),
      };
    case 'CLEAN_INTRO_ENTRIES':
      // Flags and counters stay, unlike in `CLEAR_INTRO_STATE`, which also takes back the accepted
      // agreement.
      return { ...state, painConditions: [], medications: [] };
    case 'CLEAR_INTRO_STATE':
      return initialState;

    case 'ADD_UNSYNC_PAIN_CONDITION':
      return addCondition(state, action.payload);
    case 'UPDATE_UNSYNC_PAIN_CONDITION':
      return editConditions(state, action.payload, ({ checked }) => ({ checked: !checked }));

    case 'ADD_UNSYNC_MEDICATION': {
      const found = action.payload;
      // Uses one set of ids for each strength and one for the medication: two strengths move the
      // counter from 22 to 25.
      const { medication, nextIds } = drawMedication(found, nextIdsOf(state));
      const added: IntroMedication = {
        ...medication,
        common_name: found.common_name,
        common_name_translation: found.common_name_translation,
        brand_name: found.brand_name,
        take_as_value: found.take_as_value ?? null,
        top_dosage_units: found.top_dosage_units,
        top_strength: found.top_strength,
        display_value: null,
        checked: true,
        is_default: false,
        default_brands: [],
        add_moment: action.add_moment,
      };
      // List and counters must change together, or the next entry would get the same ids.
      return { ...withNextIds(state, nextIds), medications: [added, ...state.medications] };
    }
    case 'UPDATE_UNSYNC_MEDICATION':
      return editMedications(
        state,
        ({ id }) => id === action.payload,
        ({ checked }) => ({ checked: !checked }),
      );
    case 'CLEAR_UNSYNC_MEDICATION':
      // Matches checked medications only, so the state stays the same object if there are none.
      // Chosen brands and strengths are kept.
      return editMedications(
        state,
        ({ checked }) => checked,
        () => ({ checked: false }),
      );
    case 'UPDATE_UNSYNC_MEDICATION_BRAND': {
      const { nid, brand_name } = action.payload;
      return editMedications(
        state,
        (medication) => medication.nid === nid,
        () => ({ brand_name }),
      );
    }
    case 'ADD_BRAND_TO_UNSYNC_DEFAULT_MEDICATION': {
      const { nid, brand_name } = action.payload;
      // The comparison is exact, so a different spelling or case counts as another brand.
      return editMedications(
        state,
        (medication) => medication.nid === nid,
        ({ default_brands }) => ({
          brand_name,
          default_brands: default_brands.includes(brand_name)
            ? default_brands
            : [...default_brands, brand_name],
        }),
      );
    }
    case 'UPDATE_UNSYNC_MEDICATION_DOSAGE_UNITS': {
      const { id, dosage_units } = action.payload;
      return editMedications(
        state,
        (medication) => medication.id === id,
        () => ({ dosage_units }),
      );
    }
    case 'UPDATE_UNSYNC_SELECT_MEDICATION_STRENGTH': {
      const { id, strength_id } = action.payload;
      // Toggles one strength and leaves the others, so several can be selected at once.
      return editMedications(
        state,
        (medication) => medication.id === id,
        ({ added_strengths }) => ({
          added_strengths: added_strengths.map((choice) =>
            choice.id === strength_id ? { ...choice, selected: !choice.selected } : choice,
          ),
        }),
      );
    }
    case 'UPDATE_UNSYNC_ADD_MEDICATION_STRENGTH': {
      const { id, strength } = action.payload;
      // Read before the edit, because the new strength stores these ids.
      const ids = nextIdsOf(state);
      const edited = editMedications(
        state,
        (medication) => medication.id === id,
        ({ added_strengths }) => ({
          added_strengths: [...added_strengths, { ...strength, id: added_strengths.length + 1, ids }],
        }),
      );
      // If no medication matched, the ids weren't used and the counters must stay.
      return edited === state ? state : withNextIds(edited, idsAfter(ids, 1));
    }

    default:
      return state;
  }
};
