import type { KotlinFake } from '../Phone';

const available = 2;

export const fake: KotlinFake = (phone) => ({
  ExpoBackgroundTask: {
    getStatusAsync: async () => available,
    registerTaskAsync: phone.noting('registerTask'),
  },
  ExpoTaskManager: {
    EVENT_NAME: 'TaskManager.executeTask',
    addListener() {},
    removeListeners() {},
    isTaskRegisteredAsync: async () => false,
  },
});
