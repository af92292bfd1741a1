/*
 * Runs the hook on fake timers, so the first two presses share one instant and the clock moves
 * only by hand.
 */
import { renderHook } from '@testing-library/react-native';
import { useGuardedPress } from './useGuardedPress';

test('a double tap counts once, and the next press counts also after the clock was set back', async () => {
  jest.useFakeTimers({ now: new Date('2024-03-14T12:00') });
  const press = jest.fn();
  const { result } = await renderHook(() => useGuardedPress(press));
  result.current();
  result.current();
  expect(press).toHaveBeenCalledTimes(1);
  // The difference is now minus one hour; only its absolute value exceeds the delay.
  jest.setSystemTime(new Date('2024-03-14T11:00'));
  result.current();
  expect(press).toHaveBeenCalledTimes(2);
});
