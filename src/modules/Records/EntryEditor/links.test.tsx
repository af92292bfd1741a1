/*
 * Runs the whole app on an example store and follows links while something is unsaved, to see that
 * the user is asked first and that each answer has its effect. `start` renders the app, `follow`
 * sends a link through the fake platform module, and `pass` moves the fake clock so that
 * navigation and dialogs can settle. The results are read from the navigation state and the store.
 */
import '@/start/screens';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Provider } from 'react-redux';
import { getCurrentScreen, rootNavigation } from '@/core/navigation/rootNavigation';
import { addOfflineMedicationToFields } from '@/modules/Fields/actions';
import { App } from '@/modules/Navigator/App';
import { links } from '@/platform/fakes/links';
import { MessageLayers, ThemeProvider } from '@/shared/components';
import { medication } from '@/testing/exampleMeds';
import { diary, painRecord } from '@/testing/exampleRecords';
import { exampleStore } from '@/testing/exampleStore';
import { setCurrentNote } from '../editing';

/**
 * Stands in for the real start screen and reports at once, after mounting, that it is ready.
 */
function StartScreen({ onInitialized }: { onInitialized?: () => void }) {
  useEffect(() => onInitialized?.(), [onInitialized]);
  return null;
}

/**
 * The async variant also lets promises settle between timers, and `act` applies the resulting
 * renders.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const follow = async (link: string) => {
  await act(async () => void links.follow(link));
  await pass(500);
};
/**
 * User events wait between their steps; under fake timers those waits would not end unless the
 * clock is advanced for them.
 */
const user = userEvent.setup({ advanceTimers: pass });

async function start(state?: Parameters<typeof exampleStore>[0]) {
  // The given state is spread last, so a test that passes its own `intro` replaces this one whole.
  const store = exampleStore({
    intro: { wizardSecondStepViewed: true, eulaAccepted: 1 },
    ...state,
  });
  await render(
    <Provider store={store}>
      <ThemeProvider splash>
        <App startScreen={StartScreen} />
        <MessageLayers />
      </ThemeProvider>
    </Provider>,
  );
  await pass(500);
  return store;
}

beforeEach(() => {
  // Has to come before `start`, whose waiting relies on the fake clock.
  jest.useFakeTimers({ now: new Date(2024, 2, 14, 10) });
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => jest.useRealTimers());

// After the answer come the note of the record then in the editor and the notes in the diary.
// 'Save and close' puts 'written' into the first record and goes on to the second; 'Close without
// saving' goes on too, but leaves 'first' as it was.
test.each([
  ['Back to editing', 'written', ['first', 'second']],
  ['Close without saving', 'second', ['first', 'second']],
  ['Save and close', 'second', ['written', 'second']],
])('a link to another record asks: %s', async (answer, edited, stored) => {
  const list = [
    painRecord({ id: 1, createDate: 1, note: 'first' }),
    painRecord({ id: 2, createDate: 2, note: 'second' }),
  ];
  const store = await start({ records: diary({ list }) });
  await follow('brv://records/edit/-1');
  await act(async () => void store.dispatch(setCurrentNote('written')));
  // Another screen now covers the editor, so the unsaved note has to be noticed from below it.
  await act(async () => rootNavigation.navigate('common', { screen: 'editList' }));
  await follow('brv://records/edit/-2');
  await user.press(screen.getByText(answer));
  await pass(1000);

  const { records } = store.getState();
  // The pattern matches `editList` as well, so a single `editRecord` shows that the list has gone
  // and that no second editor was stacked on the first.
  expect(JSON.stringify(rootNavigation.state()).match(/"name":"edit\w+"/g)).toEqual(['"name":"editRecord"']);
  expect(records.current.record?.note).toBe(edited);
  expect(records.list.map(({ note }) => note)).toEqual(stored);
});

// The last column is the medication's `show` in the store: unticking it reaches the store with
// 'Save', whereas after 'Cancel' the list stays open with the store unchanged.
test.each([
  ['Cancel', 'editFactorMedicationsList', true],
  ['Discard', 'faq', true],
  ['Save', 'faq', false],
])(
  'a link asks about the changes to a list that is open above the editor: %s',
  async (answer, shown, isOffered) => {
    const store = await start();
    await act(async () => void store.dispatch(addOfflineMedicationToFields(medication())));
    await follow('brv://records/create');
    await act(async () => rootNavigation.navigate('common', { screen: 'editFactorMedicationsList' }));
    await pass(500);
    // `getByRole` throws unless exactly one box is checked, which here is the medication added
    // above. Unticking it makes the unsaved change.
    await user.press(screen.getByRole('checkbox', { checked: true }));
    await follow('brv://faq');
    await user.press(screen.getByText(answer));
    await pass(1000);

    expect(getCurrentScreen()).toBe(shown);
    expect(Boolean(store.getState().fields.alleviating_factor.at(-1)?.show)).toBe(isOffered);
  },
);
