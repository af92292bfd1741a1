import type { KotlinFake } from '../Phone';

const available = 2;

/** The tasks that Android runs now and then, by their names. They outlive the app. */
export const backgroundTasks = () => new Map<string, { readonly minimumInterval: number }>();

export const fake: KotlinFake = (phone) => {
  const tasks = phone.memory(backgroundTasks);
  return {
    ExpoBackgroundTask: {
      getStatusAsync: async () => available,
      registerTaskAsync: async (name: string, options: { minimumInterval: number }) =>
        void tasks.set(name, options),
    },
    ExpoTaskManager: {
      EVENT_NAME: 'TaskManager.executeTask',
      addListener() {},
      removeListeners() {},
      isTaskRegisteredAsync: async (name: string) => tasks.has(name),
      notifyTaskFinishedAsync: phone.noting('finishTask'),
    },
  };
};
