import { useCallback, useLayoutEffect, useRef } from 'react';
import { useBackHandler } from '../../../core/navigation/backHandlers';
import { getCurrentScreen, rootNavigation } from '../../../core/navigation/rootNavigation';
import type { ScreenProps } from '../../../core/navigation/screens';
import { Alert } from '../../../shared/components/Alert';
import { Records } from '../texts';

interface Editor {
  /** The routes that open this editor. */
  readonly routes: readonly string[];
  readonly isSaving: boolean;
  readonly hasChanges: () => boolean;
  readonly save: () => void;
  /** Empties what is being edited. */
  readonly clear: () => void;
}

/**
 * The way out of an editor, for its own controls. The phone's back button takes the same way. Whoever would lose
 * something is asked first.
 */
export function useLeaving(navigation: ScreenProps['navigation'], editor: Editor): () => void {
  const close = () => {
    rootNavigation.goBack({ navigation });
    // An editor that still stands would take the emptied entry for a new one.
    setTimeout(editor.clear);
  };
  const leave = () => {
    if (editor.isSaving) return;
    if (!editor.hasChanges()) return close();
    Alert.alert(
      Records.text('create_record_back_without_save_confirmation_alert_title'),
      Records.text('create_record_back_without_save_confirmation_alert_msg'),
      [
        { text: Records.text('create_record_back_without_save_confirmation_cancel_button_text') },
        {
          text: Records.text('create_record_back_without_save_confirmation_no_button_text'),
          onPress: close,
        },
        {
          text: Records.text('create_record_back_without_save_confirmation_yes_button_text'),
          onPress: editor.save,
        },
      ],
    );
  };

  const latest = useRef({ leave, routes: editor.routes });
  useLayoutEffect(() => {
    latest.current = { leave, routes: editor.routes };
  });
  const pressBack = useCallback(() => {
    const isShown = latest.current.routes.includes(getCurrentScreen() ?? '');
    if (isShown) latest.current.leave();
    return isShown;
  }, []);
  useBackHandler(pressBack);
  return leave;
}
