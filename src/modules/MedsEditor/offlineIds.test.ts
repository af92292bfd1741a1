/*
 * Checks that new offline ids steer clear of every place in the state that can still hold one.
 * Each case lays a few members over an otherwise empty state and compares the next id, fid and
 * nid. The last test runs the thunk that takes ids and looks at the counters it stores.
 */
import type { RootState } from '@/core/store/types';
import { FieldsReducer } from '@/modules/Fields/reducer';
import { medication, medicationInfo, painCondition } from '@/testing/exampleMeds';
import { diary, painRecord } from '@/testing/exampleRecords';
import { takeOfflineIds } from './actions';
import { nextOfflineIds } from './offlineIds';

const start = { type: 'CLEAR_TEMPORARY_MEDICATION' } as const;

/** The counters after a sync, which starts them again. */
const meds = { offline_id: 1, offline_fid: -1, offline_nid: -1 };

/**
 * An undefined state makes the reducer return its initial one, so the factor fields have their
 * real shape without being listed here.
 */
const empty = {
  meds,
  profile: { content: {} },
  fields: FieldsReducer(undefined, start),
  records: diary(),
};

/**
 * A record keys its medications by nid, as text: the key '-5' must lead to -6 as the next nid.
 */
const taken = { '-5': { typeOfMedication: 'alleviating' } } as const;

/**
 * Each row gives the holder, the members to replace and the ids expected. In the purpose case -8
 * lies further down than the condition's -7, so the next fid is -9.
 */
const holders: [string, Partial<RootState>, { id: number; fid: number; nid: number }][] = [
  ['nothing', {}, { id: 1, fid: -1, nid: -1 }],
  [
    'a medication of the profile',
    { profile: { content: { medications: [medication({ id: 9, fid: -3, nid: '-5' })] } } },
    { id: 10, fid: -4, nid: -6 },
  ],
  [
    'a purpose and a condition',
    {
      profile: {
        content: {
          medications: [medication({ purpose: [-8] })],
          condition: [painCondition({ fid: -7 })],
        },
      },
    },
    { id: 2, fid: -9, nid: -1 },
  ],
  [
    'the medication being edited',
    { meds: { ...meds, temporary_medication_info: medicationInfo({ id: 2, fid: -2, nid: -2 }) } },
    { id: 3, fid: -3, nid: -3 },
  ],
  [
    'a deletion to send',
    { meds: { ...meds, deleted: { condition: [painCondition({ fid: -4 })] } } },
    { id: 1, fid: -5, nid: -1 },
  ],
  [
    'a record',
    { records: diary({ list: [painRecord({ medications: taken })] }) },
    { id: 1, fid: -1, nid: -6 },
  ],
  [
    'the record being edited',
    { records: diary({ current: { record: painRecord({ medications: taken }) } }) },
    { id: 1, fid: -1, nid: -6 },
  ],
];

// The spread replaces whole members, which is why cases with their own meds repeat the counters.
test.each(holders)('an id held by %s is not given again', (_, members, next) => {
  expect(nextOfflineIds({ ...empty, ...members })).toEqual(next);
});

test('only the kinds asked for are used up', () => {
  const dispatch = jest.fn();
  const state = {
    ...empty,
    meds: { offline_id: 5, offline_fid: -3, offline_nid: -4 },
  } as unknown as RootState;
  // Only fid is asked for, so -3 is handed out and its counter moves to -4, while 5 and -4 are
  // stored unchanged.
  const ids = takeOfflineIds('fid')(dispatch, () => state, {} as never);
  expect(ids.fid).toBe(-3);
  expect(dispatch).toHaveBeenCalledWith({
    type: 'SET_OFFLINE_ID_FID_NID',
    payload: { id: 5, fid: -4, nid: -4 },
  });
});
