/*
 * Pins down how filter criteria become the settings of a report request. The value lists and the
 * initial criteria come from the real reducers, with one medication added, and the clock is handed
 * in as `now`. The cases start from criteria that leave nothing out, change a few members and
 * compare the whole result, so an unexpected extra setting fails as well.
 */
import { addOfflineMedicationToFields } from '@/modules/Fields/actions';
import { getDefaultFields } from '@/modules/Fields/defaults';
import { FieldsReducer } from '@/modules/Fields/reducer';
import { medication } from '@/testing/exampleMeds';
import { mapToUserSettings } from './filterSettings';
import type { FilterCriteria } from './model';
import { FilterReducer } from './reducer';

const now = Date.parse('2024-03-15T12:00Z');
const fields = FieldsReducer(getDefaultFields(), addOfflineMedicationToFields(medication({ nid: 12 })));
const initial = FilterReducer(undefined, { type: 'FILTER_RECORDS_FINISHED' }).current;
const allTime: FilterCriteria = { ...initial, dateRange: 'alltime' };
const common = {
  record_type: 'user_settings_record',
  pref_type: 'filter_settings',
  filter_mode: 'any',
  pain_type: [],
  record_types: '= PainRecord,DailyReflection',
};

test('criteria that leave nothing out give no settings', () => {
  expect(mapToUserSettings(allTime, fields, now)).toBeNull();
});

test('the initial criteria give the last 30 days', () => {
  // Thirty days back from 15 March 2024 is 14 February, as that February has 29 days; the range
  // runs from its midnight to the last millisecond of today.
  const start = Date.parse('2024-02-14T00:00Z');
  const end = Date.parse('2024-03-16T00:00Z') - 1;
  expect(mapToUserSettings(initial, fields, now)).toEqual({
    ...common,
    start_date: start,
    end_date: end,
    timing: [`>= ${start}`, `<= ${end}`],
  });
});

/**
 * Read back from the state, where the reducer has put the added medication last in the list.
 */
const medicationName = fields.aggravating_factor.at(-1)?.name;

// The objects of a row are laid over `allTime` and `common`. The severity end of 10 and the score
// start of 0 thus come from the initial criteria, and a `record_types` in a row replaces the
// common one.
test.each<[string, Partial<FilterCriteria>, object]>([
  ['severity', { severity: 3 }, { severity_range: { start: 3, end: 10 } }],
  [
    'severity without pain records',
    { severity: 3, pain_records: false },
    { record_types: '= DailyReflection' },
  ],
  ['score', { scoreEnd: 5 }, { reflection_score_range: { start: 0, end: 5 } }],
  ['time', { time_mode: '>', time: 36_959_999 }, { timing_h_m_s: '> 36959999' }],
  [
    'duration',
    { duration_mode: '<', duration: 90 },
    { pain_duration: '< 90', pain_duration_unit: 'Minutes' },
  ],
  [
    'items, interventions and medications with one effect',
    {
      fields: [{ field: 'aggravating_factor', id: 1 }],
      factors: { 2: { id: 2, type: ['aggravating'] } },
      medications: { 12: { id: '12', type: ['aggravating'] } },
    },
    {
      aggravating_factor: [
        fields.aggravating_factor[1]?.name,
        fields.aggravating_factor[2]?.name,
        medicationName,
      ],
    },
  ],
  [
    'an intervention that has left the lists',
    { factors: { 999: { id: 999, type: ['alleviating'] } } },
    { alleviating_factor: [] },
  ],
])('%s', (_case, criteria, expected) => {
  expect(mapToUserSettings({ ...allTime, ...criteria }, fields, now)).toEqual({ ...common, ...expected });
});
