/*
 * Connects the current record in the store with the editor screen. The route's id is opened first,
 * and an empty record is made on focus if there are still no fields. The drawer shows the draft,
 * and the save button runs apply from useEditor, which is given the callback that stores the
 * record and names the next screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { clockReading, dayOf } from '@/core/dates/clock';
import type { ScreenProps } from '@/core/navigation/screens';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import type { RootState } from '@/core/store/types';
import { useClock } from '@/core/useClock';
import { toastWhenStored } from '@/shared/components';
import { emptyPainRecord } from '../actions';
import { EntryEditor } from '../EntryEditor/EntryEditor';
import { draftKey, openNamedEntry } from '../EntryEditor/namedEntry';
import { useEditor } from '../EntryEditor/useEditor';
import { Records } from '../texts';
import { keepDayOfWriting } from './keepDayOfWriting';
import { RecordSectionDrawer } from './RecordSectionDrawer';
import { storeRecord } from './storeRecord';

/** Writes a new pain record or changes a stored one. */
export function CreateRecordScene({ navigation, route }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const isStored = useAppSelector(({ records }) => records.current.record?.createDate !== undefined);
  // Undefined until the record has fields. A new value runs the focus effect again and, as the
  // drawer's key, remounts the sections for the other draft.
  const draft = useAppSelector(({ records: { current } }: RootState) =>
    current.record?.fields ? draftKey(current.record) : undefined,
  );
  const isFocused = useIsFocused();
  const [isReady, setReady] = useState(false);
  const id = route.params?.id;
  const today = useClock((now) => dayOf(clockReading(now)));

  useEffect(() => {
    dispatch(openNamedEntry('PainRecord', id));
  }, [dispatch, id]);
  // The state is read through getState because the effect above may have changed it since this
  // render.
  useEffect(() => {
    if (!isFocused) return;
    // The route's record may have just come in.
    if (!getState().records.current.record?.fields) void dispatch(emptyPainRecord());
    // The screen shows at once, and its many rows a moment later.
    const timer = setTimeout(() => setReady(true));
    return () => clearTimeout(timer);
  }, [dispatch, getState, isFocused, draft]);
  // React takes an effect's return value for a cleanup, so void discards the thunk's result. A
  // change of day runs it again for a draft left open overnight.
  useEffect(() => void dispatch(keepDayOfWriting()), [dispatch, today]);

  const { isSaving, back, apply } = useEditor({
    navigation,
    route,
    kind: 'record',
    store: async () => {
      const next = await dispatch(storeRecord());
      // Not awaited, so the toast does not hold up the next screen.
      void toastWhenStored(Records.text('create_record_success_toast_text'));
      return next;
    },
  });

  return (
    <EntryEditor
      title={Records.text(
        isStored ? 'create_record_edit_record_screen_header' : 'create_record_add_record_screen_header',
      )}
      saveText={Records.text('create_record_apply_button')}
      savingText={Records.text('create_record_saving')}
      saveTag="create_record_apply"
      isSaving={isSaving}
      onSave={apply}
      onLeave={back}
    >
      {isReady && <RecordSectionDrawer key={draft} />}
    </EntryEditor>
  );
}
