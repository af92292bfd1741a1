/*
 * Offers reminders and sends the answer to the thunks in answers.ts, which ask for the permission,
 * record the answer and leave the screen. The main button accepts at once. Skipping first opens a
 * dialog, whose two buttons lead either to the real skip or back into the same acceptance. Showing
 * the screen is itself recorded once it has mounted.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { designConstants } from '@/core/designConstants';
import { trackNotificationPermissionScreen } from '@/core/reporting/tracking';
import { useAppDispatch } from '@/core/store/hooks';
import { notificationsOffered } from '@/modules/IntroState/actions';
import {
  Alert,
  Button,
  Container,
  Content,
  Header,
  Text,
  TextButton,
  useThemeContext,
} from '@/shared/components';
import { ReminderPicture } from '../pictures/ReminderPicture';
import { Intro } from '../texts';
import { acceptReminders, skipReminders } from './answers';

/** Asks someone who has begun a diary for the permission to remind them. */
export function NotificationsScene() {
  const dispatch = useAppDispatch();
  const { colors, colorTheme } = useThemeContext();
  // A ref changes at once and without a render, so a second press in the same moment already sees
  // it; state would still show the old value.
  const isAsking = useRef(false);

  // The back button leaves it unanswered; the next start offers it again.
  useEffect(() => void dispatch(notificationsOffered()), [dispatch]);

  // Two ways lead here: the main button with 'click_yes', and the dialog's negative button with
  // 'click_pop_up_no', where saying no to skipping means yes to reminders. Without the permission
  // acceptReminders returns early, the flag falls back to false and the button can be pressed
  // again.
  const accept = async (action: 'click_yes' | 'click_pop_up_no') => {
    if (isAsking.current) return;
    isAsking.current = true;
    trackNotificationPermissionScreen(action);
    await dispatch(acceptReminders());
    isAsking.current = false;
  };
  // The "yes" in the event name answers the dialog's question about skipping, not the offer of
  // reminders.
  const skip = () => {
    trackNotificationPermissionScreen('click_pop_up_yes');
    dispatch(skipReminders());
  };
  // Skipping takes two presses and sends two events: 'click_skip' here, then 'click_pop_up_yes' or
  // 'click_pop_up_no' according to the button chosen in the dialog.
  const confirmSkip = () => {
    trackNotificationPermissionScreen('click_skip');
    Alert.alert(
      Intro.text('notifications_permission_dialog_heading'),
      Intro.text('notifications_permission_dialog_text'),
      [
        { text: Intro.text('notifications_permission_dialog_positive_button_text'), onPress: skip },
        {
          text: Intro.text('notifications_permission_dialog_negative_button_text'),
          // Goes through accept, so the guard against a second question covers the dialog as well.
          onPress: () => void accept('click_pop_up_no'),
        },
      ],
    );
  };

  // The container and the header need the same colour, so that no edge shows between them.
  const backgroundColor = colors.defaultBackground;
  return (
    <Container style={{ backgroundColor }}>
      {/* A transparent header has dark icons in the status bar. */}
      <Header
        transparent={colorTheme === 'light'}
        transparencyColor={backgroundColor}
        style={[styles.header, { backgroundColor }]}
      >
        <TextButton
          gray
          text={Intro.text('notifications_skip_button_text')}
          onPress={confirmSkip}
          style={styles.skip}
        />
      </Header>
      <Content grow contentContainerStyle={styles.column}>
        <Text headerLarge center fontWeight="500" role="heading">
          {Intro.text('notifications_title')}
        </Text>
        <ReminderPicture />
        <View style={styles.texts}>
          <Text center>{Intro.text('notifications_text_top')}</Text>
          <Text center>{Intro.text('notifications_text_bottom')}</Text>
        </View>
        <Button
          primary
          text={Intro.text('notifications_footer_button_text')}
          onPress={() => void accept('click_yes')}
          style={styles.accept}
        />
      </Content>
    </Container>
  );
}

const { heights, maxFormWidth, paddings } = designConstants;

/**
 * On Android elevation draws a shadow; zero keeps the header flush with the page.
 */
const styles = StyleSheet.create({
  header: { justifyContent: 'flex-end', elevation: 0, paddingRight: paddings.headerHorizontalPadding },
  skip: { paddingHorizontal: paddings.edgePadding },
  column: {
    width: '100%',
    maxWidth: maxFormWidth,
    alignSelf: 'center',
    justifyContent: 'center',
    alignItems: 'center',
    gap: paddings.paddingBetweenElementsLarge,
    paddingHorizontal: paddings.paddingBetweenElementsLarge,
    paddingBottom: paddings.contentDefaultPadding,
  },
  texts: { alignSelf: 'stretch', gap: paddings.paddingBetweenElementsMedium },
  accept: { minWidth: 240, minHeight: heights.touchableMinHeight },
});
