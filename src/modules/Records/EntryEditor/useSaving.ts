import { useRef, useState } from 'react';
import { pause } from '../../Fields/pause';

/** A button press that saves, and whether that is under way. Further presses meanwhile do nothing. */
export function useSaving(store: () => Promise<void>): readonly [isSaving: boolean, save: () => void] {
  const [isSaving, setSaving] = useState(false);
  const running = useRef(false);

  const save = () => {
    if (running.current) return;
    running.current = true;
    setSaving(true);
    void pause(200)
      .then(store)
      .finally(() => {
        running.current = false;
        setSaving(false);
      });
  };
  return [isSaving, save];
}
