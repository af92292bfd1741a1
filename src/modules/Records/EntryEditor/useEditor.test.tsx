/*
 * Tests `useEditor` on its own, with a mocked navigation and a mocked save. `renderEditor` mounts
 * the hook and hands back its result with both mocks, so that the tests can press its callbacks,
 * advance the fake clock and count the calls.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import type { ScreenProps } from '@/core/navigation/screens';
import { holdUnclearField } from '@/core/navigation/unclearFields';
import { exampleStore } from '@/testing/exampleStore';
import { useEditor } from './useEditor';

async function renderEditor() {
  jest.useFakeTimers();
  const state = exampleStore({});
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={state}>{children}</Provider>;
  const goBack = jest.fn();
  const store = jest.fn(async () => undefined);
  // The screen counts as focused until `goBack` is first called, as with a real one that closes.
  const screen = {
    navigation: { goBack, canGoBack: () => true, isFocused: () => goBack.mock.calls.length === 0 },
    route: { key: 'editor', name: 'createRecord' },
  } as object as ScreenProps;
  const { result } = await renderHook(() => useEditor({ ...screen, kind: 'record', store }), { wrapper });
  return { result, goBack, store };
}

test('an editor that is told twice to save, and then to leave, saves and closes once', async () => {
  const { result, goBack, store } = await renderEditor();
  await act(async () => {
    // Taken once and reused for both bursts of presses: the hook must withstand repeated calls of
    // callbacks from the same render, not just of fresh ones.
    const { apply, back } = result.current;
    [apply, apply, back].forEach((press) => press());
    await jest.advanceTimersByTimeAsync(100);
    [apply, back].forEach((press) => press());
    await jest.advanceTimersByTimeAsync(1000);
  });
  expect(store).toHaveBeenCalledTimes(1);
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('saving leads to a number that could not be understood, on this screen only', async () => {
  const { result, store } = await renderEditor();
  const [lead, leadElsewhere] = [jest.fn(), jest.fn()];
  // Held under a key other than the route's 'editor', so saving here must neither lead to it nor
  // be stopped by it.
  holdUnclearField('another screen', leadElsewhere);
  const release = holdUnclearField('editor', lead);
  // Reads `result.current` anew at each call, so the second save uses the latest render's
  // callback.
  const save = () =>
    act(async () => {
      result.current.apply();
      await jest.advanceTimersByTimeAsync(1000);
    });
  await save();
  expect([lead.mock.calls.length, store.mock.calls.length]).toEqual([1, 0]);
  // Once the field is released, the same press goes through to `store`.
  release();
  await save();
  expect([leadElsewhere.mock.calls.length, store.mock.calls.length]).toEqual([0, 1]);
});
