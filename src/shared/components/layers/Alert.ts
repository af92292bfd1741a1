import { phrase } from '@/core/catalogs/phrase';
import { ObservableList } from './ObservableList';

export interface AlertButton {
  readonly text: string;
  readonly onPress?: (() => void) | null;
  readonly style?: 'default' | 'cancel' | 'destructive';
}

interface AlertMessage {
  readonly title?: string | null;
  readonly message?: string | null;
  /** At most three, in the order in which they are shown. */
  readonly buttons: readonly AlertButton[];
  /** May be left without choosing: the back button, Escape, or a tap beside the dialog. */
  readonly cancelable: boolean;
}

/** One dialog at a time; the others wait for their turn. */
export const alerts = new ObservableList<AlertMessage>();

export const Alert = {
  alert(
    title?: string | null,
    message?: string | null,
    buttons: readonly AlertButton[] = [{ text: phrase('OK') }],
    { cancelable = false }: { readonly cancelable?: boolean } = {},
  ): void {
    alerts.add({ title, message, buttons, cancelable });
  },

  /** A dialog that can only be left by a button. Tells that button's `answer`. */
  ask<const Answer>(
    title: string,
    message: string | undefined,
    choices: readonly (Omit<AlertButton, 'onPress'> & { readonly answer: Answer })[],
  ): Promise<Answer> {
    return new Promise((resolve) =>
      Alert.alert(
        title,
        message,
        choices.map(({ answer, ...button }) => ({ ...button, onPress: () => resolve(answer) })),
      ),
    );
  },
};
