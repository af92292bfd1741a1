import type { Language } from '@/core/catalogs/languages';
import type { FrequencyInfo } from '@/core/frequency';

/** "default" follows the device. */
export type LanguageSetting = 'default' | Language;

export interface Reminder {
  readonly id: number;
  readonly enabled: boolean;
  readonly vibration: boolean;
  readonly sound: boolean;
  /** Milliseconds since the epoch; the repeats are counted from here. */
  readonly created_at: number;
  readonly frequency_info: FrequencyInfo;
  /** Only on a reminder for a medication. */
  readonly medication?: unknown;
}

export type AlertMode = Pick<Reminder, 'sound' | 'vibration'>;

/** A reminder in the editor: a new one has no id yet. */
export type ReminderDraft = Omit<Reminder, 'id'> & { readonly id: Reminder['id'] | null };

/** A slice stored by an older version may lack the fields marked as optional. */
export interface SettingsState {
  readonly current: Readonly<Record<string, never>>;
  /** Absent counts as "default". */
  readonly language?: LanguageSetting;
  readonly reminders?: readonly Reminder[];
  /** This and the next are stored and never read: each reminder has its own. */
  readonly reminder_vibration: boolean;
  readonly reminder_sound: boolean;
  /** The two privacy settings; absent counts as allowed. */
  readonly report_usage?: boolean;
  readonly report_crash?: boolean;
  /** A privacy setting changed in this run of the app. */
  readonly privacy_changed: boolean;
  readonly debug_reminders: boolean;
  readonly ios_notifications_system_alert_was_shown: boolean;
  readonly show_dark_mode_introduction: boolean;
  /** As the server sent it. */
  readonly institution_config: Readonly<Record<string, unknown>>;
  /** Stored and never read: the app doesn't keep the screen on. */
  readonly disable_idle_timer?: boolean;
}

export type SettingsAction =
  | {
      readonly type:
        | 'SETTINGS_SWITCH_REPORT_USAGE'
        | 'SETTINGS_SWITCH_REPORT_CRASH'
        | 'SETTINGS_IOS_NOTIFICATIONS_SYSTEM_ALERT_WAS_SHOWN'
        | 'SETTINGS_DEBUG_REMINDERS_TOGGLE';
    }
  | { readonly type: 'SETTINGS_SET_LANGUAGE'; readonly payload: LanguageSetting }
  | {
      readonly type: 'SETTINGS_SET_DARK_MODE_INTRODUCTION_SHOW' | 'SETTINGS_DISABLE_IDLE_TIMER';
      readonly payload: boolean;
    }
  | { readonly type: 'SETTINGS_EDIT_REMINDER'; readonly payload: Reminder }
  | { readonly type: 'SETTINGS_DELETE_REMINDER'; readonly payload: Reminder['id'] }
  | {
      readonly type: 'SETTINGS_SWITCH_REMINDER_ENABLED';
      readonly payload: Pick<Reminder, 'id' | 'enabled'>;
    }
  | {
      readonly type: 'SETTINGS_DEBUG_CHANGE_CREATED_AT';
      readonly payload: Pick<Reminder, 'id' | 'created_at'>;
    };
