import { CommonActions } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useScreenBack } from '@/core/navigation/backHandlers';
import { letLinksWait } from '@/core/navigation/openEditors';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import type { ScreenProps } from '@/core/navigation/screens';
import { pause } from '@/core/pause';
import { useAppDispatch, useAppStore } from '@/core/store/hooks';
import type { RootState } from '@/core/store/types';
import { askBeforeExit } from '@/platform/backButton';
import { Alert } from '@/shared/components';
import { clearDailyReflection, emptyPainRecord } from '../actions';
import { hasChanges } from '../entries';
import { Records } from '../texts';
import { type NextScreen, openInstead } from './openInstead';

interface Editor extends ScreenProps {
  /** What it edits. */
  readonly kind: keyof RootState['records']['current'];
  /** Saves the entry and tells which screen comes next, if any. */
  readonly store: () => Promise<NextScreen | undefined>;
}

/**
 * Handles leaving an editor, whether by its own controls, the back button or a link. The user
 * is asked first if changes would be lost.
 */
export function useEditor({ navigation, route, kind, store }: Editor) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const [isSaving, setSaving] = useState(false);
  const isBusy = useRef(false);

  const hasUnsaved = useCallback(() => {
    const { list, current } = getState().records;
    return hasChanges(list, current[kind]);
  }, [getState, kind]);
  const clear = useCallback(
    () => void dispatch(kind === 'record' ? emptyPainRecord() : clearDailyReflection()),
    [dispatch, kind],
  );
  const close = async (next?: NextScreen) => {
    if (next) openInstead(navigation, next);
    else rootNavigation.goBack({ navigation });
    // An editor that is still mounted would treat the cleared entry as a new one.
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
    // A link may come while a list that belongs to the editor is open above it.
    if (!navigation.isFocused()) navigation.dispatch(CommonActions.navigate(route.name, route.params));
    const answer = hasUnsaved() ? await askAboutChanges() : 'drop';
    if (answer === 'drop') await close();
    isBusy.current = false;
    if (answer === 'save') await save();
    return answer !== 'stay';
  };

  useScreenBack(navigation, () => void leave());
  const leaveForLink = useEffectEvent(leave);
  useEffect(() => letLinksWait(() => leaveForLink()), []);
  useEffect(() => askBeforeExit(hasUnsaved), [hasUnsaved]);
  useEffect(
    () => () => {
      // Some browsers just go back. A stored entry left behind would be taken for the next new one.
      if (getState().records.current[kind]?.createDate !== undefined) clear();
    },
    [getState, kind, clear],
  );
  return { isSaving, save, leave, close };
}

function askAboutChanges(): Promise<'stay' | 'drop' | 'save'> {
  return Alert.ask(
    Records.text('create_record_back_without_save_confirmation_alert_title'),
    Records.text('create_record_back_without_save_confirmation_alert_msg'),
    [
      {
        answer: 'stay',
        text: Records.text('create_record_back_without_save_confirmation_cancel_button_text'),
      },
      { answer: 'drop', text: Records.text('create_record_back_without_save_confirmation_no_button_text') },
      { answer: 'save', text: Records.text('create_record_back_without_save_confirmation_yes_button_text') },
    ],
  );
}
