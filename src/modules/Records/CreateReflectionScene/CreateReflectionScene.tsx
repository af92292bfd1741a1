/*
 * Connects the current reflection in the store with the editor screen. The route's id and day open
 * a reflection, its draft key decides which drawer is mounted, and returning to the app asks about
 * today again. The save button runs apply from useEditor, which is given the storing callback,
 * while drop goes to the drawer.
 */
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { RootState } from '@/core/store/types';
import { onForeground } from '@/platform/appState';
import { toastWhenStored } from '@/shared/components';
import { EntryEditor } from '../EntryEditor/EntryEditor';
import { draftKey } from '../EntryEditor/namedEntry';
import { useEditor } from '../EntryEditor/useEditor';
import { Records } from '../texts';
import { DailyReflectionDrawer } from './DailyReflectionDrawer';
import { askAboutToday, openReflection } from './openReflection';
import { storeReflection } from './storeReflection';

/** Writes a new daily reflection or changes a stored one. */
export function CreateReflectionScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isStored = useAppSelector(({ records }) => records.current.reflection?.createDate !== undefined);
  const draft = useAppSelector(
    ({ records: { current } }: RootState) => current.reflection && draftKey(current.reflection),
  );
  const [isReady, setReady] = useState(false);
  // As a dependency of the effect below, this opens the reflection again when it disappears from
  // the store with the screen still mounted. Edits to an existing draft leave it false and do not
  // reopen anything.
  const isMissing = draft === undefined;
  const { id, day } = route.params ?? {};

  useEffect(() => {
    dispatch(openReflection(id, day));
    // The screen shows at once, and its sections a moment later.
    const timer = setTimeout(() => setReady(true));
    return () => clearTimeout(timer);
  }, [dispatch, id, day, isMissing]);
  // What onForeground returns becomes the effect's cleanup, so the listener's lifetime follows the
  // screen's.
  useEffect(() => onForeground(() => dispatch(askAboutToday())), [dispatch]);

  const { isSaving, back, apply, drop } = useEditor({
    navigation,
    route,
    kind: 'reflection',
    // storeReflection answers with a yes or no, which is turned here into the screen name or
    // undefined that the editor works with.
    store: async () => {
      const isRecordNext = await dispatch(storeReflection());
      void toastWhenStored(Records.text('create_reflection_success_toast_text'));
      return isRecordNext ? 'createRecord' : undefined;
    },
  });

  return (
    <EntryEditor
      title={Records.text(
        isStored
          ? 'create_reflection_edit_daily_reflection_screen_header'
          : 'create_reflection_add_daily_reflection_screen_header',
      )}
      saveText={Records.text('create_reflection_apply_button_text')}
      savingText={Records.text('create_reflection_saving')}
      saveTag="create_reflection_apply"
      isSaving={isSaving}
      onSave={apply}
      onLeave={back}
    >
      {isReady && <DailyReflectionDrawer key={draft} onDrop={drop} />}
    </EntryEditor>
  );
}
