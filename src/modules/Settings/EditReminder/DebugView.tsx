/*
 * Lists the notifications that the last refresh planned for one reminder, next to the times of
 * that refresh and of the background task. It shows nothing unless the debug setting is on and a
 * refresh has been recorded. Moving the anchor changes the store at once and also tells the form
 * around it.
 */
import dayjs from 'dayjs';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { FloatingInput, Text, useThemeContext } from '@/shared/components';
import { debugChangeReminderCreatedAt } from '../actions';
import { notificationsLimit } from '../notifications/plan';
import { debugReminders } from '../notifications/refresh';

interface Props {
  readonly id: number;
  readonly createdAt: number;
  /**
   * Lets the form take over the new anchor. Its draft would otherwise keep the old one and write
   * it back on saving.
   */
  readonly onChange: (createdAt: number) => void;
}

/**
 * Stands where there is no time or no notification to show.
 */
const nothing = '---------';

/** Shows developers what the last refresh scheduled for a reminder, and lets them move its anchor. */
export function DebugView({ id, createdAt, onChange }: Props) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  const isOn = useAppSelector(({ settings }) => settings.debug_reminders);
  const created = useMemo(() => dayjs(createdAt), [createdAt]);
  // A plain object outside the store: the view reads it when it renders, and a later refresh
  // doesn't make it render again.
  const { last, background_task_at } = debugReminders;
  // Must come after the hooks, which have to run in the same order on each render.
  if (!isOn || !last) return null;

  // The refresh plans for all reminders together, so the list is narrowed to this one. A firing's
  // own id is that of the notification, which is what the table shows.
  const firings = last.firings.filter(({ reminder }) => reminder.id === id);
  // Clearing the field also comes here, with the present moment: an anchor can be moved but not
  // removed.
  const moveAnchor = (created_at: number) => {
    dispatch(debugChangeReminderCreatedAt({ id, created_at }));
    onChange(created_at);
  };
  return (
    <View style={[styles.view, { borderColor: colors.cardLightBorder }]}>
      <Text bold>Debug purposes only</Text>
      <FloatingInput
        datePicker
        datePickerMode="datetime"
        clearable
        label="Change created at (applied immediately)"
        value={created}
        onDateChange={(_text, date) => moveAnchor(date.getTime())}
        onClearPress={() => moveAnchor(Date.now())}
      />
      <Text small>Created at: {created.format('YYYY-MM-DDTHH:mm:ssZ (dddd)')}</Text>
      <Text small>
        Background task run at: {background_task_at ? new Date(background_task_at).toString() : nothing}
      </Text>
      <Text small>Rescheduled at: {new Date(last.rescheduled_at).toString()}</Text>
      <Text small>
        Number of soonest notifications registered for this reminder:{' '}
        {firings.length > 0 ? `${firings.length} / ${notificationsLimit}` : nothing}
      </Text>
      <TableRow id="Notification id" time="Throw at" />
      {firings.map(({ id, throw_at }) => (
        <TableRow key={id} id={id} time={dayjs(throw_at).format('YYYY-MM-DD [T] HH:mm:ss d Z (dddd)')} />
      ))}
    </View>
  );
}

/**
 * Serves as the heading as well, which is why the id may be a string.
 */
function TableRow({ id, time }: { readonly id: string | number; readonly time: string }) {
  return (
    <View style={styles.row}>
      <Text small style={styles.id}>
        {id}
      </Text>
      <Text small style={styles.time}>
        {time}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { gap: 8, marginTop: 16, paddingTop: 16, borderTopWidth: 1 },
  row: { flexDirection: 'row' },
  id: { width: 90 },
  time: { flex: 1 },
});
