import { BackgroundTaskResult, registerTaskAsync } from 'expo-background-task';
import { defineTask } from 'expo-task-manager';

const taskName = 'brelvio-background';

/** Runs the handler now and then, also after the app was closed or the phone was started again. */
export async function startBackgroundTask(
  handler: () => void | Promise<void>,
  minimumMinutes: number,
): Promise<void> {
  defineTask(taskName, async () => {
    await handler();
    // The platform stops calling a task that never says that it has finished.
    return BackgroundTaskResult.Success;
  });
  await registerTaskAsync(taskName, { minimumInterval: minimumMinutes });
}
