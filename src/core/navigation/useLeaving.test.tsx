/*
 * Renders `useLeaving` on a mocked navigation and counts how often presses of Back and Apply end
 * in a question, a save or a step back. The tests share `goBack` and `save`, and the calls of
 * `goBack` double as the screen's focus: after the first one the hook ignores further presses.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ScreenProps } from './screens';
import { type LeavingAnswer, useLeaving } from './useLeaving';

const goBack = jest.fn();
const save = jest.fn(async () => {
  goBack();
  return true;
});

// Forgetting the calls also gives the screen its focus back; `save` keeps its implementation.
beforeEach(() => jest.clearAllMocks());

async function editor(hasChanges: boolean, answer: LeavingAnswer) {
  const ask = jest.fn(async () => answer);
  // A screen that has been left takes presses until it has slid away.
  const isFocused = () => goBack.mock.calls.length === 0;
  const navigation = { goBack, canGoBack: () => true, isFocused } as object as ScreenProps['navigation'];
  const screen = { navigation, route: { key: 'editor', name: 'settings' } } as const;
  const { result } = await renderHook(() => useLeaving({ ...screen, ask, hasChanges, save }));
  /** Lets whatever follows a press come to its end before the next one. */
  const press = (control: 'back' | 'apply') => act(async () => result.current[control]());
  return { ask, press };
}

// In the second row the screen stays and keeps its focus, so each press asks anew. In the others
// the first press leaves, and the second does nothing.
test.each<[hasChanges: boolean, answer: LeavingAnswer, asked: number, saved: number, left: number]>([
  [false, 'cancel', 0, 0, 1],
  [true, 'cancel', 2, 0, 0],
  [true, 'discard', 1, 0, 1],
  [true, 'save', 1, 1, 1],
])(
  'with changes: %s, two presses of Back, answered with "%s"',
  async (hasChanges, answer, asked, saved, left) => {
    const { ask, press } = await editor(hasChanges, answer);
    await press('back');
    await press('back');
    expect([ask, save, goBack].map(({ mock }) => mock.calls.length)).toEqual([asked, saved, left]);
  },
);

test('a second press of Apply saves nothing again', async () => {
  const { press } = await editor(true, 'cancel');
  await press('apply');
  await press('apply');
  await press('back');
  expect([save, goBack].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});
