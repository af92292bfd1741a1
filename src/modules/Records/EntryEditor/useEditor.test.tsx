import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import type { ScreenProps } from '@/core/navigation/screens';
import { exampleStore } from '@/testing/exampleStore';
import { useEditor } from './useEditor';

test('an editor that is told twice to save, and then to leave, saves and closes once', async () => {
  jest.useFakeTimers();
  const state = exampleStore({});
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={state}>{children}</Provider>;
  const goBack = jest.fn();
  const store = jest.fn(async () => undefined);
  const screen = {
    navigation: { goBack, canGoBack: () => true, isFocused: () => true },
    route: { key: 'editor', name: 'createRecord' },
  } as object as ScreenProps;
  const { result } = await renderHook(() => useEditor({ ...screen, kind: 'record', store }), { wrapper });

  await act(async () => {
    const { apply, back } = result.current;
    [apply, apply, back].forEach((press) => press());
    await jest.advanceTimersByTimeAsync(1000);
  });
  expect(store).toHaveBeenCalledTimes(1);
  expect(goBack).toHaveBeenCalledTimes(1);
});
