/*
 * Renders the hook with changing parameters and checks which tab wins after the delay of a switch.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useSelectedTab } from './useSelectedTab';

beforeEach(() => jest.useFakeTimers());

test("the route's parameters choose the tab, each time that they are new, but never undo a pick", async () => {
  const { result, rerender } = await renderHook(
    ({ tab, time }: { tab: string; time: number }) => useSelectedTab(tab, time),
    {
      initialProps: { tab: 'records', time: 1 },
    },
  );
  const tabAfter = async (params: { tab: string; time: number }) => {
    await rerender(params);
    // Exactly the delay after which a waiting switch happens.
    await act(() => jest.advanceTimersByTime(500));
    return result.current.tab;
  };
  expect(result.current.tab).toBe('records');
  await act(() => result.current.pick('timeline'));
  // Unchanged parameters start no switch, so the pick stays. A new time alone brings the records
  // back, and an unknown tab becomes insights.
  expect(await tabAfter({ tab: 'records', time: 1 })).toBe('timeline');
  expect(await tabAfter({ tab: 'records', time: 2 })).toBe('records');
  expect(await tabAfter({ tab: 'nonsense', time: 2 })).toBe('insights');
});
