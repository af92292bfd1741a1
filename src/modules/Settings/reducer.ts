/*
 * Holds the settings slice and computes its next state without changing the old one. An unrelated
 * action, or an APP_OPEN without a privacy change before it, returns the same state object, so
 * that subscribers can tell that nothing has changed.
 */
import type { SliceReducer } from '@/core/store/types';
import type { Reminder, SettingsState } from './model';

/**
 * Date.now() runs once, when the module loads, so the first reminder's created_at is that moment.
 */
const initialState: SettingsState = {
  current: {},
  language: 'default',
  reminders: [
    {
      id: 1,
      enabled: true,
      vibration: true,
      sound: true,
      created_at: Date.now(),
      frequency_info: { frequency: 'daily', time: '20:00', repeat_every: '1' },
    },
  ],
  reminder_vibration: true,
  reminder_sound: true,
  report_usage: true,
  report_crash: true,
  privacy_changed: false,
  debug_reminders: false,
  ios_notifications_system_alert_was_shown: false,
  show_dark_mode_introduction: false,
  institution_config: {},
};

export const SettingsReducer: SliceReducer<SettingsState> = (state = initialState, action) => {
  // A restored state may lack these fields. Missing consent counts as true, so the first switch of
  // a missing value stores false.
  const { reminders = [], report_usage = true, report_crash = true } = state;
  switch (action.type) {
    case 'SAVE_RECORD_SUCCESS':
      // Return a new object, so that subscribers to the settings are notified of every saved record.
      return { ...state };
    case 'APP_OPEN':
      // The mark lasts from a switch of either privacy setting until the next APP_OPEN.
      return state.privacy_changed ? { ...state, privacy_changed: false } : state;
    case 'SETTINGS_SWITCH_REPORT_USAGE':
      return { ...state, report_usage: !report_usage, privacy_changed: true };
    case 'SETTINGS_SWITCH_REPORT_CRASH':
      return { ...state, report_crash: !report_crash, privacy_changed: true };
    case 'SETTINGS_SET_LANGUAGE':
      return { ...state, language: action.payload };
    case 'SETTINGS_SET_DARK_MODE_INTRODUCTION_SHOW':
      return { ...state, show_dark_mode_introduction: action.payload };
    case 'SETTINGS_DISABLE_IDLE_TIMER':
      return { ...state, disable_idle_timer: action.payload };
    case 'SETTINGS_IOS_NOTIFICATIONS_SYSTEM_ALERT_WAS_SHOWN':
      return { ...state, ios_notifications_system_alert_was_shown: true };
    case 'SETTINGS_DEBUG_REMINDERS_TOGGLE':
      return { ...state, debug_reminders: !state.debug_reminders };
    case 'SETTINGS_EDIT_REMINDER': {
      const edited = action.payload;
      // With the ids 1, 2 and 3 an edited 2 stays second, while a 4 goes to the end.
      const known = reminders.some(({ id }) => id === edited.id);
      return {
        ...state,
        reminders: known
          ? reminders.map((reminder) => (reminder.id === edited.id ? edited : reminder))
          : [...reminders, edited],
      };
    }
    case 'SETTINGS_SWITCH_REMINDER_ENABLED':
    case 'SETTINGS_DEBUG_CHANGE_CREATED_AT':
      return { ...state, reminders: changeReminder(reminders, action.payload) };
    case 'SETTINGS_DELETE_REMINDER':
      // An unknown id leaves the entries as they are, though in a new array.
      return { ...state, reminders: reminders.filter(({ id }) => id !== action.payload) };
    default:
      return state;
  }
};

/**
 * Unlike an edit this merges: { id: 2, enabled: false } keeps the frequency and the sound of
 * reminder 2. An id that isn't in the list changes no entry.
 */
function changeReminder(
  reminders: readonly Reminder[],
  change: Pick<Reminder, 'id'> & Partial<Reminder>,
): Reminder[] {
  return reminders.map((reminder) => (reminder.id === change.id ? { ...reminder, ...change } : reminder));
}
