/*
 * Renders the component over a store whose record begins at the faked current time, then moves the
 * clock on and checks how the question names that same time.
 */
import { act, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { comeToForeground } from '@/platform/fakes/appState';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
import { emptyPainRecord } from '../actions';
import { setCurrentTime } from '../editing';
import { SeveritySliderComponent } from './SeveritySliderComponent';

test('a time that stays is named as it recedes: now, later as of today, and tomorrow by its date', async () => {
  jest.useFakeTimers({ now: new Date('2024-03-14T10:00') });
  const store = exampleStore();
  await store.dispatch(emptyPainRecord());
  store.dispatch(setCurrentTime(new Date('2024-03-14T10:00').getTime()));
  await renderPart(
    <Provider store={store}>
      <SeveritySliderComponent />
    </Provider>,
  );
  screen.getByText(/right now/);
  jest.setSystemTime(new Date('2024-03-14T12:00'));
  // A new system time alone tells React nothing; the return to the foreground brings the new
  // wording.
  await act(comeToForeground);
  screen.getByText('today');
  jest.setSystemTime(new Date('2024-03-15T07:00'));
  await act(comeToForeground);
  // Only 21 hours have passed, but the calendar day differs, so the date is shown.
  screen.getByText('Mar 14, 2024');
});
