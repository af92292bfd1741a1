import { fireEvent, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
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
  await fireEvent.press(screen.getByRole('checkbox', { name: /Patient Profile/, checked: false }));
  await fireEvent.press(screen.getByRole('button', { name: /Patient Profile/, expanded: false }));
  await fireEvent.press(await screen.findByRole('checkbox', { name: /^Name/, checked: true }));
  expect(store.getState().report).toEqual({
    ...untouched,
    patient_profile_enabled: 1,
    patient_profile: ['gender', 'birth_date', 'weight', 'height', 'condition', 'medications'],
  });
});
