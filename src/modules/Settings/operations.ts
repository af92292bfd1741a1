/*
 * Changes the reminders and the language in the settings. For a reminder the reducer gets the
 * change first; only then is a refresh of the notifications started, which reads the list from the
 * store, and nobody waits for it.
 */
import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import type { AppThunk } from '@/core/store/types';
import { updateMyProfile } from '@/modules/Profile/serverActions';
import type { LanguageSetting, Reminder, ReminderDraft } from './model';
import { refreshAllReminders } from './notifications/refresh';

/** Stores a reminder; a new one gets its id here. */
export function editReminder(draft: ReminderDraft): AppThunk<Reminder> {
  return (dispatch, getState) => {
    const { reminders = [] } = getState().settings;
    // With the ids 2 and 5 a new reminder gets 6; the 0 gives the first one 1, as the maximum of
    // nothing is -Infinity.
    const reminder = { ...draft, id: draft.id ?? Math.max(0, ...reminders.map(({ id }) => id)) + 1 };
    dispatch({ type: 'SETTINGS_EDIT_REMINDER', payload: reminder });
    void dispatch(refreshAllReminders());
    return reminder;
  };
}

export function deleteReminder(id: Reminder['id']): AppThunk {
  return (dispatch) => {
    dispatch({ type: 'SETTINGS_DELETE_REMINDER', payload: id });
    void dispatch(refreshAllReminders());
  };
}

export function switchReminderEnabled(id: Reminder['id'], enabled: boolean): AppThunk {
  return (dispatch) => {
    dispatch({ type: 'SETTINGS_SWITCH_REMINDER_ENABLED', payload: { id, enabled } });
    void dispatch(refreshAllReminders());
  };
}

export function setLanguage(language: LanguageSetting): AppThunk {
  return (dispatch, getState) => {
    // Comes before the dispatch, during which remindersMiddleware may already plan notifications
    // in the words of the new language.
    setAppLanguage(language);
    dispatch({ type: 'SETTINGS_SET_LANGUAGE', payload: language });
    if (!getState().auth.user) return;
    dispatch(updateMyProfile()).catch(() =>
      console.log('The profile keeps its language until it is read again'),
    );
  };
}
