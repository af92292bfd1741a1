import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { addOfflineMedicationToFields } from '@/modules/Fields/actions';
import { dateTimeDialog } from '@/platform/fakes/dateTimeDialog';
import { medication } from '@/testing/exampleMeds';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
import { clearDailyReflection, emptyPainRecord, saveDailyReflection, saveRecord } from '../actions';
import { DailyReflectionDrawer } from '../CreateReflectionScene/DailyReflectionDrawer';
import { SeveritySliderComponent } from '../SeveritySliderComponent/SeveritySliderComponent';
import { FactorsListSectionContent } from './FactorsListSectionContent';
import { ListSectionContent } from './ListSectionContent';
import { MedicationListSectionContent } from './MedicationListSectionContent';
import { NotesSectionContent } from './NotesSectionContent';
import { TimingSectionContent } from './TimingSectionContent';

const now = new Date(2024, 2, 14, 15, 30).getTime();
const user = userEvent.setup({ advanceTimers: (time) => act(() => jest.advanceTimersByTimeAsync(time)) });

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

const press = (role: string, name: string | RegExp) =>
  user.press(screen.getAllByRole(role, { name }).at(-1)!);

/** Puts the finger beyond the slider's right end, and lifts it. */
async function slideToEnd() {
  const nativeEvent = { pageX: 900, pageY: 0, locationX: 905 };
  for (const event of ['responderGrant', 'responderRelease'])
    await fireEvent(screen.getByRole('slider'), event, { nativeEvent });
}

async function pickDay(day: number) {
  await act(() => dateTimeDialog.shown!.onSet(new Date(2024, 2, day, 15, 30)));
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

async function openRecord() {
  const store = exampleStore({}, { now: () => now });
  store.dispatch(
    addOfflineMedicationToFields(medication({ nid: 12, dosage: [{ value: '1' }, { value: '2' }] })),
  );
  await store.dispatch(emptyPainRecord());
  await renderPart(
    <Provider store={store}>
      <SeveritySliderComponent />
      <ListSectionContent field="location" />
      <TimingSectionContent />
      <NotesSectionContent mode="painrecord" />
      <MedicationListSectionContent />
      <FactorsListSectionContent />
    </Provider>,
  );
  return async () => {
    await act(() => store.dispatch(saveRecord()));
    return store.getState().records.list[0];
  };
}

test('a pain record stores what its controls show', async () => {
  const save = await openRecord();
  await slideToEnd();
  await press('checkbox', /Head/);
  await press('checkbox', /Constant/);
  await press('checkbox', /Set duration/);
  await fireEvent.changeText(screen.getByLabelText('Duration'), '90');
  await fireEvent.changeText(screen.getByLabelText('Record any other thoughts'), 'After lunch');
  expect(await save()).toMatchObject({
    severity: 10,
    fields: { location: [9] },
    lengthOfPainType: 'Constant',
    durationType: 'duration',
    lengthOfPainValue: 90 * 60,
    note: 'After lunch',
    recordTime: now,
  });
});

test.each([
  [/Set duration/, 'time'],
  [/All day/i, undefined],
])('with "%s", the question after the day is %s', async (length, next) => {
  const save = await openRecord();
  await press('checkbox', length);
  await press('button', /Change date/i);
  expect(dateTimeDialog.shown?.mode).toBe('date');
  await pickDay(12);
  expect(dateTimeDialog.shown?.mode).toBe(next);
  const { recordTime } = (await save())!;
  expect(new Date(recordTime).getDate()).toBe(12);
});

test.each([
  ['Better', 'alleviating'],
  ['No change', 'ineffective'],
  ['Worse', 'aggravating'],
])('a medication after which the pain is "%s" is stored as %s', async (answer, typeOfMedication) => {
  const save = await openRecord();
  await press('checkbox', 'Advil 200mg');
  await press('radio', answer);
  await press('button', '2');
  expect(await save()).toMatchObject({ medications: { 12: { typeOfMedication, dosage: '2' } } });
});

test.each([
  ['Better', { alleviating_factor: [5], ineffective_factor: [] }],
  ['No change', { alleviating_factor: [], ineffective_factor: [5] }],
])('an intervention after which the pain is "%s" is stored as that', async (answer, fields) => {
  const save = await openRecord();
  await press('checkbox', 'Heat');
  await press('radio', answer);
  expect(await save()).toMatchObject({ fields });
});

test('a reflection stores what its controls show', async () => {
  const store = exampleStore({}, { now: () => now });
  await store.dispatch(clearDailyReflection());
  const navigation = { isFocused: () => true, addListener: () => () => {}, setParams: jest.fn() };
  await renderPart(
    <Provider store={store}>
      <NavigationContext value={navigation as never}>
        <DailyReflectionDrawer onDrop={jest.fn()} />
      </NavigationContext>
    </Provider>,
  );
  await slideToEnd();
  await press('button', /Change date/i);
  await pickDay(12);
  await press('button', /activities/i);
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
  expect(new Date(reflection!.recordTime).getDate()).toBe(12);
});
