// Reminders are kept with the settings, but nothing puts them on the device's schedule yet.

export function configureNotifications(): void {}

export function notificationsInit(): void {}

export function refreshAllReminders(): Promise<void> {
  return Promise.resolve();
}
