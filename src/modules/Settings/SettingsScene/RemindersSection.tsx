/*
 * Lists the stored reminders, each with its schedule, state, switch and edit button, followed by a
 * button for adding one. The permission status comes from the parent: without it a card asking for
 * permission appears and the controls are disabled, while the reminders stay readable. Switching
 * goes through the store, whereas adding and editing open the editor screen.
 */
import { StyleSheet, View } from 'react-native';
import { phrase } from '@/core/catalogs/phrase';
import { designConstants } from '@/core/designConstants';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { Button, HeaderIcon, Icon, Text, ThemedSwitch, useThemeContext } from '@/shared/components';
import { alertModeText } from '../alertModeText';
import type { Reminder } from '../model';
import { Settings } from '../texts';
import { getReminderText } from './getReminderText';
import { PermissionCard } from './notices';
import { SectionLabel } from './SettingsSceneRow';
import { switchReminder } from './switchReminder';

/**
 * Without an argument the editor opens for a new reminder. For a medication's reminder the call
 * does nothing, so its edit button has no effect.
 */
function openEditor(reminder?: Reminder): void {
  // A medication's reminder has fields that this editor would drop.
  if (!reminder?.medication)
    rootNavigation.navigate('common', { screen: 'editReminder', params: { reminder } });
}

/**
 * The list may be undefined in the store; then only the add button is drawn.
 */
export function RemindersSection({ isAllowed }: { readonly isAllowed: boolean }) {
  const { colors } = useThemeContext();
  const reminders = useAppSelector(({ settings }) => settings.reminders);
  return (
    <>
      <SectionLabel text={Settings.text('settings_scene_reminders_settings_title')} />
      {!isAllowed && <PermissionCard />}
      <View style={{ backgroundColor: isAllowed ? colors.cardContainer : colors.disabledBackground }}>
        {reminders?.map((reminder) => (
          <ReminderRow key={reminder.id} reminder={reminder} isAllowed={isAllowed} />
        ))}
        <Button
          outlined
          disabled={!isAllowed}
          icon="plus"
          text={Settings.text('settings_scene_add_reminder_button_text')}
          onPress={() => openEditor()}
          style={styles.add}
        />
      </View>
    </>
  );
}

/**
 * The row keeps no state of its own: the switch shows enabled from the store, so it moves for good
 * only once the dispatched change has arrived there.
 */
function ReminderRow({ reminder, isAllowed }: { readonly reminder: Reminder; readonly isAllowed: boolean }) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  const { id, enabled } = reminder;
  // The sentence serves three times: as the visible text, as the switch's label and within the
  // edit button's label. This lets a screen reader tell apart controls that look the same in every
  // row.
  const schedule = getReminderText(reminder.frequency_info);
  // This tells whether the reminder itself is on, regardless of the permission; a missing
  // permission shows in the colours and the disabled controls instead.
  const state = Settings.text(
    enabled ? 'settings_scene_reminder_notification_text' : 'settings_scene_reminder_disabled_text',
  );
  // The thunk dispatches the new value before it reads the permission, so a failure caught here
  // does not undo the switch. Switching off returns before the permission is read.
  const onSwitch = (value: boolean) =>
    dispatch(switchReminder(id, value)).catch((error: unknown) =>
      console.warn('The notification permission could not be read', error),
    );
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text gray={!enabled} textSecondary={!isAllowed}>
          {schedule}
        </Text>
        <Text small textSecondary>
          {[state, alertModeText(reminder)].join(phrase('space_after_colon'))}
        </Text>
      </View>
      <ThemedSwitch
        value={enabled}
        disabled={!isAllowed}
        onValueChange={onSwitch}
        accessibilityLabel={schedule}
      />
      <HeaderIcon
        disabled={!isAllowed}
        accessibilityLabel={`${phrase('Edit')}: ${schedule}`}
        onPress={() => openEditor(reminder)}
      >
        <Icon name="pencil" color={isAllowed ? colors.textSecondary : colors.lightGray} />
      </HeaderIcon>
    </View>
  );
}

/**
 * The right side uses the header's padding because the row ends in a HeaderIcon, the left side the
 * usual edge padding.
 */
const { edgePadding, headerHorizontalPadding } = designConstants.paddings;

const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: edgePadding,
    paddingRight: headerHorizontalPadding,
  },
  texts: { flex: 1, gap: 2, paddingVertical: 8, paddingRight: 8 },
  add: { alignSelf: 'flex-start', margin: edgePadding },
});
