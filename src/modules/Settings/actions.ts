/*
 * Builds the plain action objects for changes to the settings; nothing happens until a caller
 * dispatches one. The report switches and the debug toggle carry no payload, so a caller can't
 * name the state it wants.
 */
import type { Reminder, SettingsAction } from './model';

export function switchReportUsage(): SettingsAction {
  return { type: 'SETTINGS_SWITCH_REPORT_USAGE' };
}

export function switchReportCrash(): SettingsAction {
  return { type: 'SETTINGS_SWITCH_REPORT_CRASH' };
}

export function setDarkModeIntroductionShow(show: boolean): SettingsAction {
  return { type: 'SETTINGS_SET_DARK_MODE_INTRODUCTION_SHOW', payload: show };
}

export function disableIdleTimer(disable: boolean): SettingsAction {
  return { type: 'SETTINGS_DISABLE_IDLE_TIMER', payload: disable };
}

export function iOSNotificationsAlertWasShown(): SettingsAction {
  return { type: 'SETTINGS_IOS_NOTIFICATIONS_SYSTEM_ALERT_WAS_SHOWN' };
}

export function debugRemindersToggle(): SettingsAction {
  return { type: 'SETTINGS_DEBUG_REMINDERS_TOGGLE' };
}

/**
 * Repeats are counted from created_at: moving it back one day shifts a reminder of every second
 * day to the other days.
 */
export function debugChangeReminderCreatedAt(change: Pick<Reminder, 'id' | 'created_at'>): SettingsAction {
  return { type: 'SETTINGS_DEBUG_CHANGE_CREATED_AT', payload: change };
}
