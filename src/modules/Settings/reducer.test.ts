/*
 * Runs the settings reducer on lists of reminders and on a privacy switch. Each reminder case
 * replaces only the list in a common start state and compares the whole resulting list, so its
 * order counts too.
 */
import type { AppAction } from '@/core/store/types';
import { switchReportUsage } from './actions';
import type { Reminder } from './model';
import { SettingsReducer } from './reducer';

const appOpen: AppAction = { type: 'APP_OPEN', shouldFilter: true, applyDateRange: true };
/**
 * An undefined state yields the initial one, which APP_OPEN leaves as it is.
 */
const start = SettingsReducer(undefined, appOpen);
const reminder = (id: number, more: Partial<Reminder> = {}): Reminder => ({
  id,
  enabled: true,
  vibration: false,
  sound: false,
  created_at: 0,
  frequency_info: { frequency: 'hourly', repeat_every: 2 },
  ...more,
});
const three = [reminder(1), reminder(2, { medication: 5 }), reminder(3)];
/**
 * Has the id of the second reminder in three but no medication, so an edit must replace that
 * reminder whole and not merge it.
 */
const edited = reminder(2, { sound: true });

test.each<[string, Reminder[] | undefined, AppAction, Reminder[]]>([
  [
    'edit in place',
    three,
    { type: 'SETTINGS_EDIT_REMINDER', payload: edited },
    [reminder(1), edited, reminder(3)],
  ],
  ['add', [reminder(1)], { type: 'SETTINGS_EDIT_REMINDER', payload: edited }, [reminder(1), edited]],
  ['add to none', undefined, { type: 'SETTINGS_EDIT_REMINDER', payload: edited }, [edited]],
  ['delete', three, { type: 'SETTINGS_DELETE_REMINDER', payload: 2 }, [reminder(1), reminder(3)]],
  ['delete from none', undefined, { type: 'SETTINGS_DELETE_REMINDER', payload: 2 }, []],
  [
    'switch off',
    [reminder(1), reminder(2)],
    { type: 'SETTINGS_SWITCH_REMINDER_ENABLED', payload: { id: 2, enabled: false } },
    [reminder(1), reminder(2, { enabled: false })],
  ],
])('reminders: %s', (_, reminders, action, expected) => {
  expect(SettingsReducer({ ...start, reminders }, action).reminders).toEqual(expected);
});

test('a privacy setting missing from an old installation counts as allowed and can be switched off', () => {
  // The missing value counts as true, so the first switch makes it false.
  const changed = SettingsReducer({ ...start, report_usage: undefined }, switchReportUsage());
  expect(changed).toMatchObject({ report_usage: false, privacy_changed: true });
  // Opening the app clears the mark of a change and keeps the choice.
  expect(SettingsReducer(changed, appOpen)).toMatchObject({ report_usage: false, privacy_changed: false });
});
