/*
 * Plays through what becomes of a half-written entry when the device changes its time zone or
 * clock, a sync or repair touches the entry, or the screens fail. `write` opens an editor and
 * enters a note, which the store mirrors into `begun`. The tests then change the surroundings and
 * read the draft back with `draftsOf`, or save it and look at the list.
 */
import { dayOf, dayText, startOfDay } from '@/core/dates/clock';
import { exampleDevice } from '@/testing/exampleDevice';
import { dailyReflection, painRecord } from '@/testing/exampleRecords';
import { inTimeZone } from '@/testing/inTimeZone';
import {
  clearDailyReflection,
  emptyPainRecord,
  saveBegun,
  saveDailyReflection,
  saveRecord,
  setRecordToEdit,
} from './actions';
import { draftsOf } from './begun';
import { setCurrentNote, setCurrentTime, setDurationType, setReflectionNote } from './editing';
import { ownDay } from './joinReflections';

const record = painRecord({ createDate: 1 });
const reflection = dailyReflection({ createDate: 2 });

/** Writes a note into an editor in Berlin. */
function write(kind: 'record' | 'reflection', open: () => unknown) {
  const device = exampleDevice([record, reflection]);
  inTimeZone('Europe/Berlin', () => {
    // A draft without a chosen time gets `Date.now()`, so Jest's clock has to agree with that of
    // the device.
    jest.useFakeTimers({ now: device.clock.time });
    void device.dispatch(open() as never);
    // Starts the draft. Without it the note would stay in the buffer alone, as later changes are
    // followed only for a kind that already has a draft.
    device.dispatch({ type: 'ENTRY_EDITOR_OPENED', payload: kind });
    device.dispatch(kind === 'record' ? setCurrentNote('x') : setReflectionNote('x'));
  });
  return device;
}

afterEach(() => jest.useRealTimers());

// The example time is 15:40 in UTC, 16:40 in Berlin and 11:40 in New York.
test.each([
  ['a new record keeps its instant', 'record', emptyPainRecord, '2024-03-14T11:40'],
  ['a new reflection keeps its day', 'reflection', clearDailyReflection, '2024-03-14T16:40'],
  ['a stored record keeps its own clock', 'record', () => setRecordToEdit(record), '2024-03-14T15:30'],
] as const)('after a flight, %s', (_what, kind, open, expected) => {
  const { diary } = write(kind, open);
  // The expected text names no zone, so it is parsed in here as New York time, too: 11:40 is the
  // instant at which it was 16:40 in Berlin, while 16:40 is the same clock reading five hours
  // later.
  inTimeZone('America/New_York', () =>
    expect(draftsOf(diary().begun)[kind]).toMatchObject({ note: 'x', recordTime: Date.parse(expected) }),
  );
});

test('a day that hurt from morning to night stays that day after a flight, also in a new record', () => {
  const { dispatch, diary } = write('record', emptyPainRecord);
  inTimeZone('Europe/Berlin', () => {
    // Midnight in Berlin is 19:00 of the 13th in New York. If the entry kept its instant, it would
    // slip to the day before; `all_day` makes it keep the shown time.
    dispatch(setCurrentTime(startOfDay(dayOf(Date.parse('2024-03-14')))));
    dispatch(setDurationType('all_day'));
  });
  inTimeZone('America/New_York', () => {
    dispatch({ type: 'PREPARE_NEW_RECORD', payload: { record: draftsOf(diary().begun).record! } });
    void dispatch(saveRecord());
  });
  expect(dayText(ownDay(diary().list.at(-1)!))).toBe('2024-03-14');
});

test.each([
  ['of now stays one of now', undefined],
  ['keeps a time that was chosen', Date.parse('2024-03-14T12:00Z')],
])('once a clock that was days ahead is put right, a new record %s', (_what, chosen) => {
  const { dispatch, diary } = write('record', emptyPainRecord);
  if (chosen) dispatch(setCurrentTime(chosen));
  // Sets the clock back four days, so that the draft's time on 14 March lies ahead. It is dropped
  // unless `time_set` marks it as chosen.
  jest.setSystemTime(Date.parse('2024-03-10T12:00Z'));
  expect(draftsOf(diary().begun).record).toMatchObject({ note: 'x', recordTime: chosen });
});

test('an editor in which nothing was changed is not opened again', () => {
  const { dispatch, diary } = exampleDevice([record]);
  void dispatch(setRecordToEdit(record));
  dispatch({ type: 'ENTRY_EDITOR_OPENED', payload: 'record' });
  // Opening did put a draft into `begun`, but `draftsOf` leaves out one without changes. `toEqual`
  // treats keys that hold undefined as missing.
  expect(draftsOf(diary().begun)).toEqual({});
});

test('a repair of the entry leaves alone what is being written into it, and its editor takes it along', () => {
  const { dispatch, diary } = write('reflection', () => setRecordToEdit(reflection));
  dispatch({ type: 'MOVE_REFLECTIONS', payload: [{ ...reflection, timeOffset: 1 }] });
  expect(draftsOf(diary().begun).reflection?.note).toBe('x');
  void dispatch(saveDailyReflection());
  expect(diary()).toMatchObject({ begun: {}, list: [record, { note: 'x' }] });
  expect(draftsOf(diary().begun)).toEqual({});
});

test('what is being written into a reflection that a sync joins with another one goes on in that one', () => {
  const [here, there] = [
    { ...reflection, note: 'Here' },
    dailyReflection({ createDate: 3, idOnServer: 1, note: 'There' }),
  ];
  const { dispatch, diary } = exampleDevice([here]);
  void dispatch(setRecordToEdit(here));
  dispatch({ type: 'ENTRY_EDITOR_OPENED', payload: 'reflection' });
  dispatch(setReflectionNote('Here, corrected'));
  // Joins the two while the correction is still unsaved. The one entry that is left must have the
  // corrected text, not the old "Here", and the other's text as well.
  dispatch({ type: 'SYNC_RECORDS_SUCCESS', payload: { records: [there] } });
  // The app ends and starts again.
  dispatch({ type: 'PREPARE_NEW_RECORD', payload: { reflection: draftsOf(diary().begun).reflection! } });
  void dispatch(saveDailyReflection());
  expect(diary().list.map(({ note }) => note)).toEqual(['Here, corrected\n\nThere']);
});

test('after the screens have failed, what was being written is in the diary, once', async () => {
  const { dispatch, diary } = write('record', emptyPainRecord);
  await dispatch(saveBegun());
  // Must find nothing more to save, or "x" would be listed twice. The two empty notes belong to
  // the stored examples.
  await dispatch(saveBegun());
  expect(diary().list.map(({ note }) => note)).toEqual(['', '', 'x']);
});
