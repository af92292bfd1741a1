/*
 * Runs each piece of React's work from a timer of the clock, so that work moves on only as the
 * clock does. Priorities are accepted but change nothing, and the task object is the handle by
 * which work is cancelled.
 */
import type { Clock } from './Clock';

interface Task {
  callback: ((didTimeout: boolean) => unknown) | null;
}

/** The queue in which React Native does React's work. */
export function createScheduler(clock: Clock) {
  function run(task: Task): void {
    const rest = task.callback?.(false);
    // A function as result is the rest of the work and gets a timer of its own. A cancelled task
    // has null here, so its timer does nothing.
    task.callback = typeof rest === 'function' ? (rest as Task['callback']) : null;
    if (task.callback) clock.setTimeout(() => run(task));
  }
  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_now: clock.sinceStart,
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_scheduleCallback(_priority: number, callback: Task['callback']) {
      const task: Task = { callback };
      clock.setTimeout(() => run(task));
      return task;
    },
    unstable_cancelCallback(task: Task) {
      task.callback = null;
    },
  };
}
