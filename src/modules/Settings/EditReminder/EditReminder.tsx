/*
 * Shows the form for one reminder, new or stored. The changes gather in a draft, from which the
 * preview of the next reminder is worked out on each render. The frequency selector keeps its own
 * state and is read through its handle, both when it reports a change and when its input is
 * checked. Leaving and the footer button go through one hook, which gets the question to ask and
 * the way to save. The debug view is an exception: it changes the store's anchor at once.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import type { ScreenProps } from '@/core/navigation/screens';
import { useLeaving } from '@/core/navigation/useLeaving';
import { useAppDispatch } from '@/core/store/hooks';
import {
  Container,
  Content,
  FooterButton,
  FrequencySelector,
  type FrequencySelectorHandle,
  Header,
  HeaderIcon,
  SwitchSection,
  Text,
  useThemeContext,
} from '@/shared/components';
import type { Reminder, ReminderDraft } from '../model';
import { deleteReminder, editReminder } from '../operations';
import { Settings } from '../texts';
import { DebugView } from './DebugView';
import { getFrequencyInfo, newReminder, nextReminderText, restartMatters } from './draft';
import { askToSave, confirmDelete } from './questions';

/** An hourly reminder may have no end. */
const validation = {
  time: true,
  time_start: true,
  repeat_every: true,
  days_of_week: true,
  day_of_month: true,
};

/**
 * Each change makes a new object of this kind, which is how the form knows that something was
 * changed.
 */
interface Edit {
  readonly reminder: ReminderDraft;
  /** The repeats are to be counted from the moment of saving. */
  readonly startsAnew?: boolean;
  /**
   * Missing until a save has failed, so that a form which was just opened shows no errors.
   */
  readonly savingAttempted?: boolean;
  /** The time of the last change, from which the preview looks ahead. */
  readonly now: number;
}

function open(stored: Reminder | undefined): Edit {
  const now = Date.now();
  // The stored reminder is used as it is. That is fine as long as changes are spread into new
  // objects and don't write into this one.
  return { reminder: stored ?? newReminder(now), now };
}

/**
 * Sets the anchor of the repeats. A reminder created on Monday at 9:00 and saved on Wednesday at
 * 15:00 keeps Monday, or gets Wednesday 15:00 if it starts anew. One without an anchor gets the
 * given moment in either case.
 */
const reminderAt = ({ reminder, startsAnew }: Edit, now: number): ReminderDraft =>
  startsAnew || !reminder.created_at ? { ...reminder, created_at: now } : reminder;

/** Edits a copy of a reminder, or makes a new one; the store changes only on saving or deleting. */
export function EditReminder({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeContext();
  // Computed once and then kept, as the state to compare with; later parameters of the route don't
  // replace it.
  const [opened] = useState(() => open(route.params?.reminder as Reminder | undefined));
  // Starts as the very same object, so "unchanged" is a comparison of references. Setting a switch
  // and setting it back still counts as a change.
  const [edit, setEdit] = useState(opened);
  const selector = useRef<FrequencySelectorHandle>(null);
  const { reminder, now } = edit;
  const { id } = reminder;

  // Renews the time along with each change, so the preview looks ahead from that moment and not
  // from the opening of the form.
  const update = (change: Partial<Edit>) => setEdit((last) => ({ ...last, ...change, now: Date.now() }));
  const change = (fields: Partial<Reminder>) => update({ reminder: { ...reminder, ...fields } });
  // The selector only tells that it changed, so its data is fetched here. It gets the opened
  // frequency as its start and not the draft's, and the two stay in step through this call alone.
  const frequencyChanged = () =>
    change({ frequency_info: getFrequencyInfo(selector.current!.provideData()) });

  const { back, apply } = useLeaving({
    navigation,
    route,
    ask: askToSave,
    hasChanges: edit !== opened,
    async save() {
      // Without a mounted selector nothing can be checked, which counts as incorrect.
      const isCorrect = selector.current?.isInputCorrect() ?? false;
      if (isCorrect) {
        // Takes the moment of saving, not that of the last change: a form may lie open for a while
        // before it is saved, and the repeats would then start too early.
        dispatch(editReminder(reminderAt(edit, Date.now())));
        leaveScreen(navigation);
      } else update({ savingAttempted: true });
      // Tells the hook whether the draft was saved. If not, the form stays open and now shows its
      // errors.
      return isCorrect;
    },
  });
  // Takes the id as a number, because a new reminder has null and so no icon for deleting.
  const remove = (stored: number) => {
    dispatch(deleteReminder(stored));
    leaveScreen(navigation);
  };

  // Uses the same rule for the anchor as saving does, so what it announces fits what would be
  // stored if the form were saved at the last change.
  const preview = nextReminderText(reminderAt(edit, now), now);
  // Whether to offer a new start is judged by the frequency as it was opened, so that switch
  // doesn't come and go while the frequency is edited. The debug view needs a stored reminder and
  // is left out for a new one.
  return (
    <Container style={{ backgroundColor: colors.defaultBackground }}>
      <Header>
        <HeaderIcon back onPress={back} />
        <Text headerTitle>
          {Settings.text(
            id === null ? 'edit_reminder_add_reminder_header' : 'edit_reminder_edit_reminder_header',
          )}
        </Text>
        {id !== null && <HeaderIcon trash onPress={() => confirmDelete(() => remove(id))} />}
      </Header>
      <Content contentContainerStyle={styles.form}>
        <Text medium textSecondary role="heading" style={styles.repeatLabel}>
          {Settings.text('edit_reminder_frequency_section_label')}
        </Text>
        <FrequencySelector
          ref={selector}
          injectedState={opened.reminder.frequency_info}
          validation={validation}
          showValidationErrors={edit.savingAttempted}
          stateChanged={frequencyChanged}
        />
        <Text medium textSecondary role="heading" style={styles.notificationsLabel}>
          {Settings.text('edit_reminder_notifications_section_label')}
        </Text>
        <SwitchSection
          text={Settings.text('edit_reminder_sound_label')}
          icon={{ name: 'volume-high' }}
          switchValue={reminder.sound}
          onSwitchValueChange={(sound) => change({ sound })}
          style={styles.switch}
        />
        <SwitchSection
          text={Settings.text('edit_reminder_vibration_label')}
          icon={{ name: 'vibrate' }}
          switchValue={reminder.vibration}
          onSwitchValueChange={(vibration) => change({ vibration })}
          style={styles.switch}
        />
        <View style={[styles.divider, { backgroundColor: colors.cardLightBorder }]} />
        {preview && <Text textSecondary>{preview}</Text>}
        {restartMatters({ ...reminder, frequency_info: opened.reminder.frequency_info }, now) && (
          <SwitchSection
            text={Settings.text('edit_reminder_reminders_sequence_label')}
            switchValue={edit.startsAnew}
            onSwitchValueChange={(startsAnew) => update({ startsAnew })}
          />
        )}
        {id !== null && (
          <DebugView
            id={id}
            createdAt={reminder.created_at}
            onChange={(created_at) => change({ created_at })}
          />
        )}
      </Content>
      <FooterButton
        text={Settings.text(
          id === null
            ? 'edit_reminder_create_reminder_footer_button_text'
            : 'edit_reminder_save_reminder_footer_button_text',
        )}
        onPress={apply}
      />
    </Container>
  );
}

const { maxFormWidth, paddings } = designConstants;

/**
 * On a wide screen the form stops growing at its maximum width and stands in the middle.
 */
const styles = StyleSheet.create({
  form: { width: '100%', maxWidth: maxFormWidth, alignSelf: 'center', padding: paddings.edgePadding },
  repeatLabel: { marginBottom: paddings.edgePadding },
  notificationsLabel: { marginTop: paddings.edgePadding },
  switch: { marginVertical: 2 },
  divider: { height: 1, marginTop: paddings.paddingBetweenElementsSmall, marginBottom: paddings.edgePadding },
});
