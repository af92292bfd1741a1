/*
 * Works the drawers of the pain record and the daily reflection as a user would, and compares what
 * is saved with what was pressed, typed or picked. Timers are faked, and so is the dialog for days
 * and times, which the tests answer through `pick`. Each test opens a drawer on a fresh store,
 * uses its controls, saves, and looks at the first entry of the stored list.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import type { AppStore } from '@/core/store/types';
import { addOfflineMedicationToFields } from '@/modules/Fields/actions';
import { dateTimeDialog } from '@/platform/fakes/dateTimeDialog';
import { medication } from '@/testing/exampleMeds';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
import { clearDailyReflection, emptyPainRecord, saveDailyReflection, saveRecord } from '../actions';
import { RecordSectionDrawer } from '../CreateRecordScene/RecordSectionDrawer';
import { DailyReflectionDrawer } from '../CreateReflectionScene/DailyReflectionDrawer';

/**
 * Months count from 0, so this is 14 March 2024, 15:30 local time. The texts given to `pick` have
 * no offset and are read as local time too, so the tests don't depend on the time zone.
 */
const now = new Date(2024, 2, 14, 15, 30).getTime();
/**
 * User events wait between their steps. Under fake timers these waits must be moved on by hand,
 * within `act` so that React applies the updates.
 */
const user = userEvent.setup({ advanceTimers: (time) => act(() => jest.advanceTimersByTimeAsync(time)) });

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

/**
 * Presses the last match, as several elements may share a role and a name. With no match,
 * `getAllByRole` throws.
 */
const press = (role: string, name: string | RegExp) =>
  user.press(screen.getAllByRole(role, { name }).at(-1)!);

/** Puts the finger beyond one of the slider's ends, and lifts it. */
async function slideTo(end: 'left' | 'right') {
  const pageX = end === 'left' ? -900 : 900;
  const nativeEvent = { changedTouches: [{ identifier: 0, pageX, pageY: 0, locationX: pageX + 5 }] };
  // The events are awaited one by one, so the release meets what the touch has already changed.
  for (const event of ['responderGrant', 'responderRelease'])
    await fireEvent(screen.getByRole('slider'), event, { nativeEvent });
}

/** Answers the dialog for a day or a time of day. */
async function pick(time: string) {
  // Needs an open dialog: with none shown, this throws and the test fails here.
  await act(() => dateTimeDialog.shown!.onSet(new Date(time)));
  // Gives a follow-up question time to open, so that the next `pick` answers that one.
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

function showDrawer(store: AppStore, drawer: ReactElement) {
  // Just the navigation members needed here, hence the cast to `never`. `addListener` returns a
  // function because callers expect one for unsubscribing.
  const navigation = { isFocused: () => true, addListener: () => () => {}, setParams: jest.fn() };
  return renderPart(
    <Provider store={store}>
      <NavigationContext value={navigation as never}>{drawer}</NavigationContext>
    </Provider>,
  );
}

async function openRecord(time = now) {
  // The store is given its own source of time, so a test can place the record at another hour,
  // such as shortly after midnight.
  const store = exampleStore({}, { now: () => time });
  // Its `nid` of 12 is the key under which the medication is later expected in the record, and its
  // two dosages give the buttons "1" and "2".
  store.dispatch(
    addOfflineMedicationToFields(medication({ nid: 12, dosage: [{ value: '1' }, { value: '2' }] })),
  );
  await store.dispatch(emptyPainRecord());
  await showDrawer(store, <RecordSectionDrawer />);
  // Returns the saving as a function, so that a test can use the controls first. The list is read
  // after the save has finished.
  return async () => {
    await act(() => store.dispatch(saveRecord()));
    return store.getState().records.list[0];
  };
}

test('a pain record stores what its controls show', async () => {
  const save = await openRecord();
  // Starting from 0 shows that the 10 expected below comes from the second movement.
  await slideTo('left');
  expect(screen.getByRole('slider')).toHaveAccessibilityValue({ now: 0 });
  await slideTo('right');
  for (const [question, answer] of [
    [/Where does it hurt/, /Head/],
    [/What besides pain/, /Anxiety/],
    [/What words/, /Burning/],
    [/What made/, /Stress/],
    [/Where were you/, /Work/],
    [/How long/, /Constant/],
  ] as const) {
    // A section is opened before its answer is pressed.
    await press('button', question);
    await press('checkbox', answer);
  }
  await press('checkbox', /Set duration/);
  // The number comes before its unit on the screen, and means what it says in the one that is then chosen.
  await fireEvent.changeText(screen.getByLabelText('Duration'), '1,5');
  await press('button', /^Units/);
  await user.press(screen.getByText('Hours'));
  await press('button', /Notes/);
  await fireEvent.changeText(screen.getByLabelText('Record any other thoughts'), 'After lunch');
  // "1,5" is typed with a decimal comma and Hours is chosen afterwards: 1.5 × 3600 gives the 5400
  // seconds of `90 * 60`.
  expect(await save()).toMatchObject({
    severity: 10,
    fields: { location: [9], symptom: [1], character: [1], aggravating_factor: [12], environment: [6] },
    lengthOfPainType: 'Constant',
    durationType: 'duration',
    lengthOfPainValue: 90 * 60,
    note: 'After lunch',
    recordTime: now,
  });
});

test('the end that is picked gives the pain its length, which a change of its day keeps', async () => {
  const save = await openRecord();
  await press('button', /How long/);
  await press('checkbox', /End Date/i);
  await press('button', /^End Time/);
  // From 15:30 to 17:30 makes a length of 7200 seconds.
  await pick('2024-03-14T17:30');
  await press('button', /Change date/i);
  // Changing the day asks twice: the first answer is for the day, the second for the time.
  await pick('2024-03-12T15:30');
  await pick('2024-03-12T15:30');
  // The start is two days earlier and the length is still two hours, so the end has moved along.
  expect(await save()).toMatchObject({
    recordTime: new Date(2024, 2, 12, 15, 30).getTime(),
    lengthOfPainValue: 2 * 3600,
  });
});

// The time of the start can be reached in two ways: by its own field, or as the question that
// follows the choice of a day. The second way has to answer the day first.
test.each([
  ['in the section', () => press('button', /^Start Time/)],
  [
    'in the question',
    async () => {
      await press('button', /Change date/i);
      await pick('2024-03-14T00:20');
    },
  ],
])('after midnight, "23:00" picked %s was last evening, and the pain may end today', async (_place, open) => {
  const save = await openRecord(new Date(2024, 2, 14, 0, 20).getTime());
  await press('button', /How long/);
  await open();
  // At 00:20 on the 14th, 23:00 of that day is still to come, so the start is expected on the
  // 13th.
  await pick('2024-03-14T23:00');
  await press('checkbox', /End Date/i);
  await press('button', /^End Time/);
  // The dialog answers with the 13th, on which 00:10 lies before the start. The end is therefore
  // taken as 00:10 on the 14th, 70 minutes after 23:00.
  await pick('2024-03-13T00:10');
  expect(await save()).toMatchObject({
    recordTime: new Date(2024, 2, 13, 23).getTime(),
    lengthOfPainValue: 70 * 60,
  });
});

// The second value is the mode of the dialog expected after the day is chosen. Undefined stands
// for no further dialog.
test.each([
  [/Set duration/, 'time'],
  [/All day/i, undefined],
])('with "%s", the question after the day is %s', async (length, next) => {
  const save = await openRecord();
  await press('button', /How long/);
  // Comes before the day is changed, because the choice of length decides whether a time is asked
  // for.
  await press('checkbox', length);
  await press('button', /Change date/i);
  expect(dateTimeDialog.shown?.mode).toBe('date');
  await pick('2024-03-12T15:30');
  expect(dateTimeDialog.shown?.mode).toBe(next);
  // The chosen day must be stored in both cases, also where no time follows.
  const { recordTime } = (await save())!;
  expect(new Date(recordTime).getDate()).toBe(12);
});

test.each([
  ['Better', 'alleviating'],
  ['No change', 'ineffective'],
  ['Worse', 'aggravating'],
])('a medication after which the pain is "%s" is stored as %s', async (answer, typeOfMedication) => {
  const save = await openRecord();
  await press('button', /What medication/);
  await press('checkbox', 'Advil 200mg');
  await press('radio', answer);
  // Exactly one answer may be checked, as `getByRole` fails on several.
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName(answer);
  // One of the usual doses, which fills in the dosage without typing.
  await press('button', '2');
  expect(await save()).toMatchObject({ medications: { 12: { typeOfMedication, dosage: '2' } } });
});

// Arrays must match in full here, so the empty list proves that the value is not left in both.
test.each([
  ['Better', { alleviating_factor: [5], ineffective_factor: [] }],
  ['No change', { alleviating_factor: [], ineffective_factor: [5] }],
])('an intervention after which the pain is "%s" is stored as that', async (answer, fields) => {
  const save = await openRecord();
  await press('button', /What besides medication/);
  await press('checkbox', 'Heat');
  await press('radio', answer);
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName(answer);
  expect(await save()).toMatchObject({ fields });
});

test('a reflection stores what its controls show', async () => {
  const store = exampleStore({}, { now: () => now });
  await store.dispatch(clearDailyReflection());
  await showDrawer(store, <DailyReflectionDrawer onDrop={jest.fn()} />);
  await slideTo('right');
  await press('button', /Change date/i);
  await pick('2024-03-12T15:30');
  await press('button', /What did you do/);
  // Takes whichever activity is listed first, which is why the expectation below asks for some
  // number and not for a certain id.
  const [activity] = screen.getAllByRole('checkbox');
  await user.press(activity!);
  await press('button', /Notes/i);
  await fireEvent.changeText(screen.getByLabelText('Record any other thoughts'), 'A walk');
  await act(() => store.dispatch(saveDailyReflection()));
  const [reflection] = store.getState().records.list;
  expect(reflection).toMatchObject({
    score: 10,
    fields: { meaningful_activities: [expect.any(Number)] },
    note: 'A walk',
  });
  // Compares just the day, since the reflection is asked for a date.
  expect(new Date(reflection!.recordTime).getDate()).toBe(12);
});
