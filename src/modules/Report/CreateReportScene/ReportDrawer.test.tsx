/*
 * Checks the drawer against an example store, by pressing what a user would press and then reading
 * either the store or the text of a section. One test covers ticking a section and a field, the
 * other the "Select all" button on tablets. Timers are faked throughout, so waiting is done by
 * advancing the clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { designConstants } from '@/core/designConstants';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
import { checkField } from '../actions';
import { ReportDrawer } from './ReportDrawer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the report holds only what is ticked', async () => {
  const store = exampleStore();
  const { report: untouched } = store.getState();
  await renderPart(
    <Provider store={store}>
      <ReportDrawer />
    </Provider>,
  );
  // Ticking a section and expanding it are separate controls: the check box sets
  // patient_profile_enabled, the button brings the fields into view.
  await fireEvent.press(screen.getByRole('checkbox', { name: /Patient Profile/, checked: false }));
  await fireEvent.press(screen.getByRole('button', { name: /Patient Profile/, expanded: false }));
  await fireEvent.press(await screen.findByRole('checkbox', { name: /^Name/, checked: true }));
  // Comparing the whole report, spread from the untouched one, also proves that no other section
  // changed. Name was ticked at first, so the press leaves the other six.
  expect(store.getState().report).toEqual({
    ...untouched,
    patient_profile_enabled: 1,
    patient_profile: ['gender', 'birth_date', 'weight', 'height', 'condition', 'medications'],
  });
});

test('on tablets "Select all" ticks what a section still lacks, and unticks a section that lacks nothing', async () => {
  jest.spyOn(designConstants, 'isTablet').mockReturnValue(true);
  const store = exampleStore();
  for (const field of ['severity', 'notes']) store.dispatch(checkField('pain_details', field));
  await renderPart(
    <Provider store={store}>
      <ReportDrawer />
    </Provider>,
  );
  await fireEvent.press(screen.getByText('Record Details'));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // The first round fills the section and the second, starting from a full one, empties it.
  for (const outcome of ['All Sections', 'Not Included']) {
    // A double tap counts once.
    await fireEvent.press(screen.getByText('Select all'));
    // Were this second tap counted, it would undo the first and the expected text would not
    // appear.
    await fireEvent.press(screen.getByText('Select all'));
    expect(screen.getByRole('button', { name: /Record Details/ })).toHaveTextContent(new RegExp(outcome));
    // Enough time has to pass for the next round's tap to count as a new one.
    await act(() => jest.advanceTimersByTimeAsync(2000));
  }
});
