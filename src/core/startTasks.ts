type Task = () => void;

/** What notification taps asked for before there was a screen to open; null once there is one. */
let tasksAfterStoreCheckerInit: Task[] | null = [];

/** Runs the task now, or queues it until the first screen is shown. */
export function runAfterStart(task: Task): void {
  if (tasksAfterStoreCheckerInit) tasksAfterStoreCheckerInit.push(task);
  else task();
}

/** Android can close the screens and keep the process: tasks then wait for the next first screen. */
export function holdTasks(): void {
  tasksAfterStoreCheckerInit ??= [];
}

export function runWaitingTasks(): void {
  const tasks = tasksAfterStoreCheckerInit ?? [];
  tasksAfterStoreCheckerInit = null;
  tasks.forEach((task) => task());
}
