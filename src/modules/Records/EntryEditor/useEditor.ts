import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useScreenBack } from '../../../core/navigation/backHandlers';
import { letLinksWait } from '../../../core/navigation/openEditors';
import { rootNavigation } from '../../../core/navigation/rootNavigation';
import type { ScreenProps } from '../../../core/navigation/screens';
import { askBeforeExit } from '../../../platform/backButton';
import { Alert } from '../../../shared/components/Alert';
import { pause } from '../../Fields/pause';
import { Records } from '../texts';
import { openInstead, type NextEditor } from './openInstead';

interface Editor {
  readonly navigation: ScreenProps['navigation'];
  readonly hasChanges: () => boolean;
  /** Saves the entry and tells which editor comes next, if any. */
  readonly store: () => Promise<NextEditor | undefined>;
  /** Empties what is being edited. */
  readonly clear: () => void;
}

/**
 * The ways out of an editor. The phone's back button and links take the same one as its own controls: whoever
 * would lose something is asked first.
 */
export function useEditor(editor: Editor) {
  const { navigation, hasChanges, store, clear } = editor;
  const [isSaving, setSaving] = useState(false);
  const isBusy = useRef(false);

  const close = async (next?: NextEditor) => {
    if (next) openInstead(navigation, next);
    else rootNavigation.goBack({ navigation });
    // An editor that still stands would take the emptied entry for a new one.
    await pause(0);
    clear();
  };
  const save = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    setSaving(true);
    try {
      await pause(200);
      await close(await store());
    } finally {
      isBusy.current = false;
      setSaving(false);
    }
  };
  const leave = async () => {
    if (isBusy.current) return false;
    isBusy.current = true;
    const answer = hasChanges() ? await askAboutChanges() : 'drop';
    if (answer === 'drop') await close();
    isBusy.current = false;
    if (answer === 'save') await save();
    return answer !== 'stay';
  };

  useScreenBack(navigation, () => void leave());
  const latest = useRef({ leave, hasChanges });
  useLayoutEffect(() => {
    latest.current = { leave, hasChanges };
  });
  useEffect(() => letLinksWait(() => latest.current.leave()), []);
  useEffect(() => askBeforeExit(() => latest.current.hasChanges()), []);
  return { isSaving, save, leave, close };
}

function askAboutChanges(): Promise<'stay' | 'drop' | 'save'> {
  return new Promise((answer) =>
    Alert.alert(
      Records.text('create_record_back_without_save_confirmation_alert_title'),
      Records.text('create_record_back_without_save_confirmation_alert_msg'),
      [
        {
          text: Records.text('create_record_back_without_save_confirmation_cancel_button_text'),
          onPress: () => answer('stay'),
        },
        {
          text: Records.text('create_record_back_without_save_confirmation_no_button_text'),
          onPress: () => answer('drop'),
        },
        {
          text: Records.text('create_record_back_without_save_confirmation_yes_button_text'),
          onPress: () => answer('save'),
        },
      ],
    ),
  );
}
