/*
 * Asks the user what to do about a stored diary that can't be read, and passes the choice to
 * `answer`. Retrying is answered at once, while continuing takes a confirmation first.
 */
import { phrase } from '@/core/catalogs/phrase';
import type { UnreadableQuestion } from '@/core/store/unreadableQuestion';
import { Alert, BusyButton, Button, MessageLayers } from '@/shared/components';
import { Notice } from './Notice';
import { Start } from './texts';

/** Shown in place of the app, which would look like a new installation and write over what is there. */
export function UnreadableDiary({ attempts, isAnswered, answer }: UnreadableQuestion) {
  const title = Start.text('unreadable_title');
  // Cancel gives no answer and leaves the notice as it is.
  const warn = () =>
    Alert.alert(title, Start.text('unreadable_warning'), [
      { text: phrase('Cancel'), style: 'cancel' },
      { text: Start.text('unreadable_warning_button'), onPress: () => answer('continue') },
    ]);
  // Once answered, a busy button replaces Retry and the way to continue disappears. That way is
  // offered from the second attempt on, so one failure alone doesn't bring it up.
  return (
    <>
      <Notice title={title} text={Start.text('unreadable_text')}>
        {isAnswered ? (
          <BusyButton primary text={Start.text('unreadable_retrying')} />
        ) : (
          <Button primary text={phrase('Retry')} onPress={() => answer('retry')} />
        )}
        {attempts > 1 && !isAnswered && (
          <Button outlined text={Start.text('unreadable_continue_button')} onPress={warn} />
        )}
      </Notice>
      <MessageLayers />
    </>
  );
}
