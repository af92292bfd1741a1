/*
 * Holds the filter's criteria next to the results of the last run. Actions about a run or the
 * shown dates are handled by the outer reducer; other actions go on to `reduceCriteria`, which
 * hands back the same object if they do not concern it, and then the state stays the same object
 * too. A run is pending from its start, or from a change of dates, until its end arrives with the
 * records.
 */
import { clockReading, timeOfDay } from '@/core/dates/clock';
import { isLogout } from '@/core/store/actions';
import type { AppAction, SliceReducer } from '@/core/store/types';
import type { MedicationId } from '@/modules/Meds/model';
import type { EffectType } from '@/modules/Records/model';
import type { ComparisonMode, EffectCriteria, FilterCriteria, FilterMode, FilterState } from './model';

/**
 * There is no `time` here, so the first choice of a time mode can tell that none was picked and
 * take the current one.
 */
const initialCriteria: FilterCriteria = {
  id: 0,
  mode: 'any',
  pain_records: true,
  daily_reflections: true,
  fields: [],
  medications: {},
  severity: 0,
  severityEnd: 10,
  score: 0,
  scoreEnd: 10,
  severity_mode: 'all',
  time_mode: 'all',
  duration: 0,
  duration_mode: 'all',
  type_of_pain: [],
  dateRange: '30days',
};

const initialState: FilterState = {
  current: initialCriteria,
  filteredRecords: [],
  filteredWithoutDateRange: [],
  dateRangeRecords: 0,
  parsedRecords: {},
};

export const FilterReducer: SliceReducer<FilterState> = (state = initialState, action) => {
  if (isLogout(action)) return initialState;
  switch (action.type) {
    case 'FILTER_RECORDS_START':
      return { ...state, filtering: true };
    case 'FILTER_SHOW_DAY':
      return { ...state, shownDay: action.payload, filtering: true };
    // The shown day goes, or it would go on hiding the range just chosen.
    case 'FILTER_SET_DATE_RANGE':
      return {
        ...state,
        current: reduceCriteria(state.current, action),
        shownDay: undefined,
        filtering: true,
      };
    // Leaves `filtering` as it is: the run counts as pending until FILTER_RECORDS_END.
    case 'FILTER_RECORDS_PARSER_FINISHED':
      return { ...state, parsedRecords: action.payload, parsedDate: action.date };
    case 'FILTER_RECORDS_END': {
      // What remains in `results` has the same names in the state, so a member added to the
      // payload lands there under its own name.
      const { filtered, dateRange, ...results } = action.payload;
      return {
        ...state,
        ...results,
        filteredRecords: filtered,
        dateRangeRecords: dateRange,
        filtering: false,
      };
    }
    default: {
      const current = reduceCriteria(state.current, action);
      return current === state.current ? state : { ...state, current };
    }
  }
};

function reduceCriteria(criteria: FilterCriteria, action: AppAction): FilterCriteria {
  switch (action.type) {
    case 'FILTER_CLEAR': {
      const { id, dateRange, days } = criteria;
      // The id counts on from the old one: taken from the initial criteria, it would not change
      // with a second clearing.
      return { ...initialCriteria, id: id + 1, dateRange, days };
    }
    case 'FILTER_SET_DATE_RANGE':
      // A range sent without days removes those of an earlier custom range.
      return { ...criteria, dateRange: action.payload, days: action.days };
    case 'FILTER_SET_TIME':
      return { ...criteria, time: comparableTime(action.payload, criteria.time_mode) };
    case 'FILTER_SET_TIME_MODE': {
      // `??` and not `||`, because midnight is 0.
      const time = criteria.time ?? timeOfDay(clockReading(action.now));
      return { ...criteria, time_mode: action.payload, time: comparableTime(time, action.payload) };
    }
    case 'FILTER_SET_DURATION':
      return { ...criteria, duration: action.payload };
    case 'FILTER_SET_DURATION_UNITS':
      return { ...criteria, duration_units: action.payload };
    case 'FILTER_SET_DURATION_MODE':
      return { ...criteria, duration_mode: action.payload };
    case 'FILTER_SET_SEVERITY':
      return { ...criteria, severity: action.payload.start, severityEnd: action.payload.end };
    case 'FILTER_SET_SCORE':
      return { ...criteria, score: action.payload.start, scoreEnd: action.payload.end };
    case 'FILTER_SET_MODE':
      return setMode(criteria, action.payload);
    case 'FILTER_CHECK_TYPE':
      return { ...criteria, [action.payload]: !criteria[action.payload] };
    case 'FILTER_CHECK_TYPE_OF_PAIN': {
      const isChosen = criteria.type_of_pain.includes(action.payload);
      const others =
        criteria.mode === 'all' ? [] : criteria.type_of_pain.filter((type) => type !== action.payload);
      // With "all", `others` is empty: a new type replaces the old one, and a second press leaves
      // none.
      return { ...criteria, type_of_pain: isChosen ? others : [...others, action.payload] };
    }
    case 'FILTER_CHECK_FIELD': {
      const { fieldType: field, fieldId: id } = action.payload;
      const fields = criteria.fields ?? [];
      // Location 1 and symptom 1 are different items, so both parts must match.
      const others = fields.filter((chosen) => chosen.field !== field || chosen.id !== id);
      return { ...criteria, fields: others.length < fields.length ? others : [...fields, { field, id }] };
    }
    case 'FILTER_CHECK_FACTOR': {
      const { id, type } = action.payload;
      return { ...criteria, factors: checkEffect(criteria.factors, id, type, criteria.mode) };
    }
    case 'FILTER_CHECK_MEDICATION': {
      const { nid, medicationType } = action.payload;
      return {
        ...criteria,
        medications: checkEffect(criteria.medications, nid, medicationType, criteria.mode),
      };
    }
    case 'MED_NID_CHANGED': {
      const { old_nid, nid } = action.payload;
      // The id is held twice, as the key and inside the entry, and both have to move. A medication
      // that is not chosen leaves the criteria object untouched.
      const { [old_nid]: moved, ...others } = criteria.medications ?? {};
      return moved ? { ...criteria, medications: { ...others, [nid]: { ...moved, id: nid } } } : criteria;
    }
    default:
      return criteria;
  }
}

/** "Later than 10:15" begins after the last millisecond of that minute. */
function comparableTime(time: number, mode: ComparisonMode): number {
  // 10:15:42.300 is 36,942,300: the remainder 42,300 goes, which leaves 36,900,000, and ">" makes
  // it 36,959,999. A second pass gives the same number, so a change of mode can start from the
  // stored time.
  return time - (time % 60_000) + (mode === '>' ? 59_999 : 0);
}

/** With "all", each medication, intervention and the pain itself can only be of one type. */
function setMode(criteria: FilterCriteria, mode: FilterMode): FilterCriteria {
  if (mode !== 'all') return { ...criteria, mode };
  // New effects are appended, so the last one is the one chosen latest.
  const withLastEffect = (effects: EffectCriteria = {}): EffectCriteria =>
    Object.fromEntries(
      Object.entries(effects).map(([key, chosen]) => [key, { ...chosen, type: chosen.type.slice(-1) }]),
    );
  return {
    ...criteria,
    mode,
    medications: withLastEffect(criteria.medications),
    factors: criteria.factors && withLastEffect(criteria.factors),
    type_of_pain: criteria.type_of_pain.slice(-1),
  };
}

/** Without an effect, the press was on the medication or intervention itself. */
function checkEffect(
  effects: EffectCriteria = {},
  id: MedicationId,
  effect: EffectType | undefined,
  mode: FilterMode,
): EffectCriteria {
  const { [id]: chosen, ...others } = effects;
  const withEffects = (type: readonly EffectType[]) => ({ ...effects, [id]: { id, type } });

  if (!chosen) return withEffects([effect ?? 'alleviating']);
  if (!effect) return others;
  // A second press on the same effect keeps it here; in the other modes it goes.
  if (mode === 'all') return withEffects([effect]);
  if (!chosen.type.includes(effect)) return withEffects([...chosen.type, effect]);
  const remaining = chosen.type.filter((type) => type !== effect);
  // The entry goes with its last effect, so no empty `type` is left behind.
  return remaining.length > 0 ? withEffects(remaining) : others;
}
