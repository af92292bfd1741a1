/*
 * Tests the theme from the stored item to what appears on the screen. `renderTheme` puts a small
 * store and the provider around `Probe`, which draws the name of the shown theme and keeps the
 * whole state in `theme` for the tests to read and call. The device items are a fake that is
 * emptied before each test.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text, useColorScheme } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { deviceItems } from '@/platform/deviceItems';
import { items } from '@/platform/fakes/deviceItems';
import { type ThemeState, useThemeContext } from './ThemeContext';
import { ThemeProvider } from './ThemeProvider';

// Replaces the hook at the path inside React Native, so that a test can decide the phone's scheme.
jest.mock('react-native/Libraries/Utilities/useColorScheme', () => ({ default: jest.fn() }));

let theme: ThemeState;
function Probe() {
  theme = useThemeContext();
  return <Text>{theme.colorTheme}</Text>;
}

async function renderTheme({ onboarded = true, splash = false } = {}) {
  // The store knows just the one field that tells whether onboarding is over, and the action
  // `onboarded` sets it.
  const atStart = { intro: { wizardSecondStepViewed: onboarded } };
  const store = createStore((state = atStart, { type }) =>
    type === 'onboarded' ? { intro: { wizardSecondStepViewed: true } } : state,
  );
  await render(
    <Provider store={store}>
      <ThemeProvider splash={splash}>
        <Probe />
      </ThemeProvider>
    </Provider>,
  );
  return store;
}

beforeEach(() => {
  items.clear();
  jest.restoreAllMocks();
});

// The choice beats the phone, the phone beats the default, and onboarding or the splash beats them
// all.
test.each([
  { stored: 'dark', system: 'light', shown: 'dark' },
  { stored: 'light', system: 'dark', shown: 'light' },
  { stored: undefined, system: 'dark', shown: 'dark' },
  { stored: undefined, system: null, shown: 'light' },
  { stored: 'dark', system: 'dark', onboarded: false, shown: 'light' },
  { stored: 'dark', system: 'dark', splash: true, shown: 'light' },
])('%j', async ({ stored, system, shown, ...options }) => {
  jest.mocked(useColorScheme).mockReturnValue(system as 'light');
  if (stored) items.set('THEME_STATE', stored);
  await renderTheme(options);
  expect(screen.getByText(shown)).toBeOnTheScreen();
  // Starting up must leave the item as it was: an unset one stays unset even when the phone is
  // dark.
  expect(items.get('THEME_STATE')).toBe(stored);
});

test('the chosen theme appears when onboarding ends', async () => {
  items.set('THEME_STATE', 'dark');
  const store = await renderTheme({ onboarded: false });
  // The choice is already known during onboarding; only the colours are held back.
  expect(theme).toMatchObject({ theme: 'dark', isDark: true, colorTheme: 'light' });
  await act(() => void store.dispatch({ type: 'onboarded' }));
  expect(theme.colorTheme).toBe('dark');
});

test('a choice is stored, and following the phone forgets it', async () => {
  await renderTheme();
  await act(() => theme.setColorTheme('dark'));
  expect(items.get('THEME_STATE')).toBe('dark');
  await act(() => theme.setColorTheme(null));
  expect(items.has('THEME_STATE')).toBe(false);
});

test('a choice that cannot be read is neither waited for nor erased', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  items.set('THEME_STATE', 'dark');
  // With the read rejected, drawing still goes on with the phone's scheme, and the item keeps
  // `dark`.
  jest.spyOn(deviceItems, 'getItem').mockRejectedValue(new Error('busy'));
  await renderTheme();
  expect(theme.isSystemTheme).toBe(true);
  expect(items.get('THEME_STATE')).toBe('dark');
});
