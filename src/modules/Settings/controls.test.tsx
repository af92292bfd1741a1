/*
 * Presses the real settings controls on a rendered screen and checks what arrives in the store, so
 * control, action and reducer are tested together.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import type { ScreenProps } from '@/core/navigation/screens';
import { exampleStore } from '@/testing/exampleStore';
import { renderPart } from '@/testing/renderPart';
import { EditReminder } from './EditReminder/EditReminder';
import { PrivacySection } from './SettingsScene/PrivacySection';
import { RemindersSection } from './SettingsScene/RemindersSection';

async function show(controls: ReactElement) {
  const store = exampleStore();
  await renderPart(<Provider store={store}>{controls}</Provider>);
  // Returns a reader instead of the settings themselves, as a state taken here would not show what
  // a later press changes.
  return () => store.getState().settings;
}

// Each row names both consents, so a switch that also changed the other one would fail.
test.each([
  [/usage reporting/, { report_usage: false, report_crash: true }],
  [/crash reporting/, { report_usage: true, report_crash: false }],
])('the switch %s takes back that consent alone', async (name, consents) => {
  const settings = await show(<PrivacySection />);
  await fireEvent.press(screen.getByRole('switch', { name, checked: true }));
  expect(settings()).toMatchObject(consents);
});

test('a reminder is switched off in its row', async () => {
  const settings = await show(<RemindersSection isAllowed />);
  await fireEvent.press(screen.getByLabelText(/^Daily/));
  expect(settings().reminders).toMatchObject([{ id: 1, enabled: false }]);
});

test('a new reminder stores what its controls show', async () => {
  const navigation = { isFocused: () => true, canGoBack: () => true, goBack: jest.fn() };
  const route = { key: 'editReminder', name: 'editReminder' };
  // The cast hides that navigation has just three methods; if the editor calls another, it fails
  // at run time and not in the type check.
  const settings = await show(<EditReminder {...({ navigation, route } as object as ScreenProps)} />);
  await fireEvent.changeText(screen.getByLabelText('Repeat every'), '2');
  await fireEvent.press(screen.getByLabelText('Vibration'));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: /add reminder/i })));
  // The example store begins with one reminder, so the new one is at index 1. The count stays the
  // text that was typed.
  expect(settings().reminders?.[1]).toMatchObject({
    enabled: true,
    sound: true,
    vibration: false,
    frequency_info: { frequency: 'daily', repeat_every: '2' },
  });
});
