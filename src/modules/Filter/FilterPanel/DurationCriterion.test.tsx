/*
 * Checks through the whole timing section that a number typed before its unit is converted again
 * when the unit changes.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
import { setDurationMode } from '../actions';
import { FilterTimingSectionContent } from './FilterTimingSectionContent';

beforeEach(() => jest.useFakeTimers());

test('a length counts in the unit that is chosen after its number', async () => {
  const store = exampleStore();
  // The length field is drawn only when the mode is not "all".
  store.dispatch(setDurationMode('>'));
  await renderPart(
    <Provider store={store}>
      <FilterTimingSectionContent expanded />
    </Provider>,
  );
  await fireEvent.changeText(screen.getByLabelText('Duration'), '1.5');
  await fireEvent.press(screen.getByText('Minutes'));
  await fireEvent.press(await screen.findByText('Hours'));
  // The typed 1.5 first counts as 90 seconds; as hours it is 1.5 × 3600 = 5400.
  expect(store.getState().filter.current).toMatchObject({ duration: 5400, duration_units: 'Hours' });
});
