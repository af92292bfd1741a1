/*
 * Drives the whole app on a test phone, with a fake clock, fake links and a fake connection,
 * through the editors, lists and searches of medications and conditions. Each test calls start for
 * its own phone and rendered app, acts through the small helpers below, and then checks the screen
 * or the phone's store. The helpers let the fake clock run after each action, because delayed
 * searches, saves and transitions would otherwise not have happened when the checks run.
 */
import '@/start/screens';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Provider } from 'react-redux';
import { pressBack } from '@/core/navigation/backHandlers';
import { getCurrentScreen, rootNavigation } from '@/core/navigation/rootNavigation';
import { updateSettings } from '@/modules/IntroState/actions';
import { App } from '@/modules/Navigator/App';
import { selectMedications, selectPainConditions } from '@/modules/Profile/selectors';
import { dateTimeDialog } from '@/platform/fakes/dateTimeDialog';
import { links } from '@/platform/fakes/links';
import { setConnected } from '@/platform/fakes/reachability';
import { MessageLayers, ThemeProvider } from '@/shared/components';
import { addCondition, addMedication, liveValues, syncFully } from '@/testing/server/diaryUser';
import { TestPhone } from '@/testing/server/TestPhone';
import { TestServer } from '@/testing/server/TestServer';
import { deletePainConditionOfflineMeds, editMedicationOfflineMeds } from './actions';
import { editTemporaryPainConditionInfo } from './conditionBuffer';

/**
 * Renders nothing and reports that it is initialized right after mounting, so no test has to wait
 * for a real start screen.
 */
function StartScreen({ onInitialized }: { onInitialized?: () => void }) {
  useEffect(() => onInitialized?.(), [onInitialized]);
  return null;
}

/**
 * The clock moves inside act, so renders caused by its timers are done before the next line of a
 * test.
 */
const pass = (milliseconds = 500) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * The pauses that userEvent makes between its events also run on the fake clock. Without this
 * option they would wait for a time that does not pass.
 */
const user = userEvent.setup({ advanceTimers: pass });

/**
 * The action's promise is not awaited: one that waits for a timer could not end here, since the
 * clock only moves in the line after.
 */
async function step(action: () => unknown, milliseconds?: number) {
  await act(async () => void action());
  await pass(milliseconds);
}
const follow = (path: string) => step(() => links.follow(`brv://${path}`));
const back = () => step(pressBack);

/**
 * When several controls match, the last one in the tree is pressed.
 */
async function press(name: string | RegExp, role = 'button', milliseconds?: number) {
  await user.press(screen.getAllByRole(role, { name }).at(-1)!);
  await pass(milliseconds);
}
async function type(label: string, text: string) {
  await fireEvent.changeText(screen.getByLabelText(label), text);
  await pass();
}

/** Advil has the id -1 and Aleve -2; both are taken for the migraine. */
async function start(server = new TestServer()) {
  const phone = await TestPhone.start(server);
  // With the wizard done, a chosen search result goes to an editor instead of the wizard's list.
  phone.dispatch(updateSettings({ wizardSecondStepViewed: true, eulaAccepted: 1 }));
  addCondition(phone, { fid: 201, value: 'Migraine' });
  await addMedication(phone, { purpose: [201] });
  await addMedication(phone, {
    brand_name: 'Aleve',
    common_name: 'Naproxen',
    strength: '220',
    purpose: [201],
  });
  // The app gets the phone's own store, so what a test dispatches on the phone shows on the
  // screen, and what it presses shows in the phone's state.
  await render(
    <Provider store={phone.store}>
      <ThemeProvider splash>
        <App startScreen={StartScreen} />
        <MessageLayers />
      </ThemeProvider>
    </Provider>,
  );
  await pass();
  return phone;
}

/**
 * In stored order, so Advil's strength comes before Aleve's.
 */
const strengthsOn = (phone: TestPhone) => selectMedications(phone.state).map(({ strength }) => strength);

beforeEach(() => {
  // Months count from 0, so today is 14 March 2024. The three functions left real let promises and
  // immediate callbacks go on while the clock stands still.
  jest.useFakeTimers({
    now: new Date(2024, 2, 14, 10),
    doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'],
  });
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => jest.useRealTimers());

test('the end of one save leaves the next medication’s editor alone', async () => {
  const phone = await start();
  await follow('medications/list');
  // The lookbehind skips the menu button, whose name is "More: Advil".
  await press(/(?<!: )Advil/);
  await type('Strength', '2,5');
  // Only 350 ms pass before Aleve is opened, so what the save still has to do falls into the 2000
  // ms in which Aleve's editor is already there.
  await press('Apply changes', 'button', 350);
  await press(/(?<!: )Aleve/, 'button', 2000);
  expect(screen.getByText('Edit Medication')).toBeTruthy();
  expect(screen.getByDisplayValue('220')).toBeTruthy();
  // The comma in "2,5" was read as a decimal point.
  expect(strengthsOn(phone)).toEqual(['2.5', '220']);
});

test('a medication stores what its controls show', async () => {
  const phone = await start();
  await follow('medications/edit/-1');
  await type('Strength', '400');
  await press(/^Instructions/);
  // The lookahead leaves out an option whose name goes on with " &".
  await press(/Scheduled(?! &)/, 'checkbox');
  await fireEvent.press(screen.getByLabelText(/taking/));
  await type('Additional instructions', 'With food');
  await press('Add dosage');
  const isRefused = () => screen.queryByText('Enter value before saving') !== null;
  // A dosage of 0 is refused, but the message waits until Done is pressed.
  await type('Dosage', '0');
  expect(isRefused()).toBe(false);
  await press('Done');
  expect(isRefused()).toBe(true);
  await type('Dosage', '0,5');
  await type('Repeat every', '2');
  await press('Done');
  await press(/^Purpose/);
  // Advil was added for the migraine, so this press clears the checkbox and the stored purposes
  // end up empty.
  await press(/Migraine/, 'checkbox');
  await press(/^Notes/);
  await type('Enter any additional information', 'Helps quickly');
  await press('Apply changes', 'button', 2000);
  // The end date was not entered by hand: it is today on the fake clock.
  expect(selectMedications(phone.state)[0]).toMatchObject({
    strength: '400',
    take_as_value: 'scheduled',
    end_date: '14-Mar-2024',
    special_instructions: 'With food',
    dosage: [{ value: '0.5', frequency_info: { frequency: 'daily', repeat_every: '2' } }],
    purpose: [],
    med_notes: 'Helps quickly',
  });
});

test('a dosage keeps a frequency that only a newer app knows when its amount is corrected', async () => {
  const phone = await start();
  const frequency_info = { frequency: 'yearly', repeat_every: 1, time: null, season: 'spring' };
  // An empty frequency_info has to come back empty, so saving may not fill in a frequency for a
  // dosage that was not touched.
  const unscheduled = { value: '3', frequency_info: {} };
  const [advil] = selectMedications(phone.state);
  const dosage = [{ value: '1', frequency_info }, unscheduled];
  await step(() => phone.dispatch(editMedicationOfflineMeds({ ...advil!, dosage })));
  await follow('medications/edit/-1');
  await press(/^Instructions/);
  expect(screen.getByRole('button', { name: 'More: 3 tablets' })).toBeTruthy();
  await press(/(?<!: )1 tablet/);
  await type('Dosage', '2');
  await press('Done');
  await press('Apply changes', 'button', 2000);
  // toEqual also compares the members that the editor does not know, here the season.
  expect(selectMedications(phone.state)[0]!.dosage).toEqual([{ value: '2', frequency_info }, unscheduled]);
});

test('a condition stores each date under its own question', async () => {
  const phone = await start();
  await follow('conditions/edit/201');
  // Two different days, so that dates stored under each other's question would be noticed.
  for (const [question, day] of [
    [/^Date of Diagnosis/, 2],
    [/^Date of First Symptom/, 1],
  ] as const) {
    await press(question);
    await step(() => dateTimeDialog.shown!.onSet(new Date(2024, 2, day)));
  }
  await press('Apply changes');
  expect(selectPainConditions(phone.state)).toMatchObject([
    { diagnosed: '02-Mar-2024', first_symptom: '01-Mar-2024' },
  ]);
});

test('a link opens the medication that it names, and a server id does not lose it', async () => {
  const server = new TestServer();
  const phone = await start(server);
  await follow('medications/edit/-1');
  await back();
  await follow('medications/edit/-2');
  await type('Strength', '550');
  // The sign-in and the sync replace the offline nids while the editor opened for -2 still holds
  // an unsaved 550.
  await act(async () => {
    await phone.signIn(await server.createAccount());
    await syncFully(phone);
  });
  expect(selectMedications(phone.state).filter(({ nid }) => Number(nid) > 0)).toHaveLength(2);
  expect(screen.queryByText('Medication not found')).toBeNull();
  // Leaving for another link asks about the unsaved strength first, and Save has to reach Aleve
  // under its new nid.
  await follow('medications/add');
  await press('Save');
  await pass();
  expect(strengthsOn(phone)).toEqual(['200', '550']);
  expect(screen.getByText('Add Medication')).toBeTruthy();
});

test('a link shows the stored strength, not that of an editor that was left earlier', async () => {
  const phone = await start();
  await follow('medications/edit/-1');
  await back();
  // Deleting a condition also dispatches a change to the medication buffer, after the editor that
  // filled it was left.
  await step(() => phone.dispatch(deletePainConditionOfflineMeds(201)));
  const advil = selectMedications(phone.state)[0]!;
  await step(() => phone.dispatch(editMedicationOfflineMeds({ ...advil, strength: '400' })));
  await follow('medications/edit/-1');
  expect(screen.getByDisplayValue('400')).toBeTruthy();
});

// Three digits after the comma could mean thousands, so the text is refused, while "2,5" is taken
// as a decimal.
test('"1,000" is not saved as 1', async () => {
  const phone = await start();
  await follow('medications/edit/-1');
  await type('Strength', '1,000');
  await press('Apply changes');
  expect(screen.getByText('Enter one number, like 0.5 or 1000')).toBeTruthy();
  expect(strengthsOn(phone)).toEqual(['200', '220']);
});

test('a condition that arrives while it is being added is listed once, and keeps its date', async () => {
  const phone = await start();
  await follow('conditions/list');
  await press('Add new');
  await type('Condition', 'cluster');
  await press('Cluster headache');
  // The same fid arrives with a date while the editor holds none. Saving then finds 203 in the
  // profile and becomes an edit, which takes the missing date from the stored condition.
  await step(() => addCondition(phone, { fid: 203, value: 'Cluster headache', diagnosed: '01-Mar-2020' }));
  await press('Apply changes');
  expect(selectPainConditions(phone.state)).toMatchObject([
    { fid: 201 },
    { fid: 203, diagnosed: '01-Mar-2020' },
  ]);
});

// The profile has neither a medication nor a condition with the id 9.
test.each([
  ['medications/edit/9', 'Medication not found'],
  ['conditions/edit/9', 'Condition not found'],
])('the link %s says "%s" and leads home', async (path, text) => {
  await start();
  await follow(path);
  expect(screen.getByText(text)).toBeTruthy();
  expect(getCurrentScreen()).toBe('main');
});

test('the back button returns from replacing the name, and then asks; a duplicate stays', async () => {
  const phone = await start();
  await follow('medications/search');
  await type('Medication', 'advil');
  await press(/^Advil/);
  await type('Strength', '200');
  // The search now takes the place of the form. The first back closes only the search, with the
  // strength still entered, and the second asks about leaving.
  await press('Edit: Medication');
  await back();
  expect(screen.getByDisplayValue('200')).toBeTruthy();
  await back();
  // Advil with strength 200 is already stored, so the save is refused and the editor stays open
  // until its content is discarded.
  await press('Save');
  expect(screen.getByText('Medication already exists in your profile')).toBeTruthy();
  await back();
  await press('Discard');
  expect(getCurrentScreen()).toBe('main');
  expect(strengthsOn(phone)).toEqual(['200', '220']);
});

test('"Search again" asks before it drops what was entered for a new medication or condition', async () => {
  const phone = await start();
  await follow('medications/search');
  await type('Medication', 'advil');
  await press(/^Advil/);
  await type('Strength', '300');
  await press('Search again');
  // Cancel has to leave the form with its 300. Only Discard leads back to an empty search.
  await press('Cancel');
  expect(screen.getByDisplayValue('300')).toBeTruthy();
  await press('Search again');
  await press('Discard');
  expect(screen.getByLabelText('Medication')).toBeTruthy();

  await follow('conditions/list');
  await press('Add new');
  await type('Condition', 'cluster');
  await press('Cluster headache');
  const dates = { diagnosed: '01-Mar-2020', first_symptom: null };
  // The date is dispatched straight into the buffer, without the date dialog. It is the change
  // that makes "Search again" ask.
  await step(() => phone.dispatch(editTemporaryPainConditionInfo(dates)));
  await press('Search again');
  await press('Cancel');
  expect(getCurrentScreen()).toBe('addPainCondition');
  await press('Search again');
  await press('Discard');
  expect(getCurrentScreen()).toBe('searchPainCondition');
});

test('the link for a new condition opens the search, and the editor only with what was found', async () => {
  await start();
  await follow('conditions/add');
  expect(getCurrentScreen()).toBe('searchPainCondition');
  await type('Condition', 'cluster');
  await press('Cluster headache');
  expect(getCurrentScreen()).toBe('addPainCondition');
  await back();
  expect(getCurrentScreen()).toBe('searchPainCondition');
  // The link is followed while the search is already open. A single back then reaches main, so no
  // second search may have been put on top.
  await follow('conditions/add');
  await back();
  expect(getCurrentScreen()).toBe('main');
});

test('another name keeps the strength that was typed', async () => {
  await start();
  await follow('medications/edit/-1');
  // 300 differs from the stored 200, so the last check can tell typed text from a value that was
  // loaded again.
  await type('Strength', '300');
  await press('Edit: Medication');
  await type('Medication', 'gabapentin');
  await press(/^Gabapentin/);
  expect(screen.getByDisplayValue('300')).toBeTruthy();
});

test('a failed brand search is repeated when the connection returns', async () => {
  const phone = await start();
  await follow('medications/edit/-1');
  // The brand search is opened by its route, with the common name it needs as a parameter.
  await step(() =>
    rootNavigation.navigate('common', {
      screen: 'searchMedicationBrand',
      params: { common_name: 'Ibuprofen' },
    }),
  );
  await step(() => setConnected(false));
  // The request for "motr", long enough to be searched for, gets lost and leaves a failure on the
  // screen.
  phone.network.loseRequest('coreFindMedicationBrandPost');
  await type('Brand', 'motr');
  expect(screen.getByText('Data connection cannot be established')).toBeTruthy();
  // Nothing is typed after this, so the Motrin row can only come from the search that the
  // returning connection repeats.
  await step(() => setConnected(true));
  await press(/^Motrin/);
  expect(screen.getByDisplayValue(/^Motrin/)).toBeTruthy();
});

test('a condition is replaced after a question, and hidden only with Apply', async () => {
  const phone = await start();
  await follow('conditions/list');
  await press('Migraine');
  await press('Edit: Name');
  await type('Condition', 'cluster');
  await press('Cluster headache');
  await press('Apply changes');
  // Both Advil and Aleve are taken for the migraine, hence 2. Nothing is replaced before Continue.
  expect(screen.getByText(/associated with 2 medications/)).toBeTruthy();
  await press('Continue');
  await press('Cluster headache', 'switch');
  // The switch has been pressed but the list not saved, so the stored isShow is still 1. It turns
  // 0 only after Save.
  expect(selectPainConditions(phone.state)).toMatchObject([{ fid: 203, isShow: 1 }]);
  await back();
  await press('Save');
  expect(selectPainConditions(phone.state)).toMatchObject([{ fid: 203, isShow: 0 }]);
  // The purposes followed the replacement from 201 to 203 in both medications.
  expect(selectMedications(phone.state).map(({ purpose }) => purpose)).toEqual([[203], [203]]);
});

test('a toggle outlasts the deletion of another medication, and that of a deleted one changes nothing', async () => {
  const phone = await start();
  await step(() => rootNavigation.navigate('common', { screen: 'editFactorMedicationsList' }));
  // Both are switched off without saving. Aleve is then deleted and Motrin added while the list
  // stays open.
  await press(/Advil/, 'checkbox');
  await press(/Aleve/, 'checkbox');
  await press(/^More: Aleve/);
  // A menu shows once it is measured, and nothing is here.
  await fireEvent.press(screen.getByText('Delete', { includeHiddenElements: true }));
  await pass(600);
  await press('Delete');
  await act(() => addMedication(phone, { brand_name: 'Motrin' }));
  await back();
  await press('Save');
  const offered = liveValues(phone, 'alleviating_factor').filter((item) => item.medication);
  // Advil keeps its unsaved toggle, Aleve's toggle does not bring it back, and Motrin, which was
  // never toggled, is shown.
  expect(offered.map(({ medication, show }) => [medication?.[0]?.brand, show])).toEqual([
    ['Advil', 0],
    ['Motrin', 1],
  ]);
});

test('a condition that was hidden stays so when it gets its server id before Apply', async () => {
  const server = new TestServer();
  const phone = await start(server);
  // Without a fid the condition gets a negative offline one, and the switch is pressed while it
  // still has that.
  await step(() => addCondition(phone, { value: 'Knee' }));
  await follow('conditions/list');
  await press('Knee', 'switch');
  // The sync gives Knee its server id before the toggle is saved, so the toggle has to move from
  // the old fid to the new one.
  await act(async () => {
    await phone.signIn(await server.createAccount());
    await syncFully(phone);
  });
  await back();
  await press('Save');
  const hidden = selectPainConditions(phone.state).filter(({ isShow }) => isShow === 0);
  // A positive fid proves that the id did change, and the single entry that Knee alone is hidden.
  expect(hidden.map(({ value, fid }) => [value, fid > 0])).toEqual([['Knee', true]]);
});
