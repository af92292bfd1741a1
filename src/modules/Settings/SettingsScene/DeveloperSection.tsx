/*
 * Offers debugging rows: one clears the intro state, the other deletes a downloaded bundle. The
 * second row depends on local state, which is filled by a check after mounting and cleared after a
 * deletion.
 */
import { useEffect, useState } from 'react';
import { useAppDispatch } from '@/core/store/hooks';
import { checkBundleExists, deleteBundle } from '@/platform/developerBundle';
import { Toast } from '@/shared/components';
import { SectionLabel, SettingsSceneRow } from './SettingsSceneRow';

export function DeveloperSection() {
  const dispatch = useAppDispatch();
  const [localBundleExists, setLocalBundleExists] = useState(false);
  // The check runs once per mount; until it answers, or if it fails, the delete row stays hidden.
  useEffect(() => {
    checkBundleExists().then(setLocalBundleExists, (error: unknown) =>
      console.warn('The downloaded bundle could not be looked for', error),
    );
  }, []);

  const wipeIntro = () => {
    dispatch({ type: 'CLEAR_INTRO_STATE' });
    Toast.show({ text: 'Intro state cleared' });
  };
  const removeBundle = async () => {
    try {
      await deleteBundle();
      // Reached only when the deletion succeeded, so after a failure the row remains and can be
      // pressed again.
      setLocalBundleExists(false);
      Toast.show({ text: 'Downloaded bundle deleted. Please restart app to load embedded bundle' });
    } catch (error) {
      Toast.show({ text: `The bundle could not be deleted: ${String(error)}` });
    }
  };
  return (
    <>
      <SectionLabel text="DEBUG ONLY" />
      <SettingsSceneRow title="Wipe intro status" onPress={wipeIntro} />
      {localBundleExists && <SettingsSceneRow title="Delete downloaded bundle" onPress={removeBundle} />}
    </>
  );
}
