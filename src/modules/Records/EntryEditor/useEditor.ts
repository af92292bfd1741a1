import { useCallback, useEffect, useState } from 'react';
import { leaveScreen } from '@/core/navigation/leaveScreen';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { type LeavingAnswer, useLeaving } from '@/core/navigation/useLeaving';
import { pause } from '@/core/pause';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import { Alert } from '@/shared/components';
import { closeEditor } from '../actions';
import { hasChanges } from '../applyEdits';
import type { EditorKind } from '../model';
import { Records } from '../texts';
import { type NextScreen, openInstead } from './openInstead';

interface Editor extends ScreenProps {
  /** What it edits. */
  readonly kind: EditorKind;
  /** Saves the entry and tells which screen comes next, if any. */
  readonly store: () => Promise<NextScreen | undefined>;
}

/** Saves and leaves an entry's editor. `drop` leaves it without a question. */
export function useEditor({ navigation, route, kind, store }: Editor) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const [isSaving, setSaving] = useState(false);

  const clear = useCallback(() => dispatch(closeEditor(kind)), [dispatch, kind]);
  const clearOnceLeft = async () => {
    // An editor that is still mounted would treat the cleared entry as a new one.
    await pause(0);
    clear();
  };
  const drop = () => {
    leaveScreen(navigation);
    void clearOnceLeft();
  };
  const save = async () => {
    setSaving(true);
    try {
      const next = await store();
      if (next) openInstead(navigation, next);
      else leaveScreen(navigation);
      await clearOnceLeft();
      return true;
    } finally {
      setSaving(false);
    }
  };
  const { back, apply } = useLeaving({
    navigation,
    route,
    ask: askAboutChanges,
    hasChanges: useAppSelector(({ records }) => hasChanges(records.current[kind])),
    save,
    discard: clearOnceLeft,
  });

  const hasDraft = useAppSelector(({ records }) => records.current[kind] !== undefined);
  useEffect(() => {
    if (hasDraft) dispatch({ type: 'ENTRY_EDITOR_OPENED', payload: kind });
  }, [dispatch, kind, hasDraft]);
  useEffect(
    () => () => {
      // When Android closes all screens, the next ones go on with what is being written.
      if (!rootNavigation.state()) return;
      // Some browsers just go back. A stored entry left behind would be taken for the next new one.
      if (getState().records.current[kind]?.createDate !== undefined) clear();
      else dispatch({ type: 'ENTRY_EDITOR_CLOSED', payload: kind });
    },
    [dispatch, getState, kind, clear],
  );
  return { isSaving, back, apply, drop };
}

function askAboutChanges(): Promise<LeavingAnswer> {
  return Alert.ask(
    Records.text('create_record_back_without_save_confirmation_alert_title'),
    Records.text('create_record_back_without_save_confirmation_alert_msg'),
    [
      {
        answer: 'cancel',
        text: Records.text('create_record_back_without_save_confirmation_cancel_button_text'),
      },
      {
        answer: 'discard',
        text: Records.text('create_record_back_without_save_confirmation_no_button_text'),
      },
      { answer: 'save', text: Records.text('create_record_back_without_save_confirmation_yes_button_text') },
    ],
  );
}
