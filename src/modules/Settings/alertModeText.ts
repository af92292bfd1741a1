/*
 * Puts the alert mode of a reminder into words in the app's language.
 */
import { phrase } from '@/core/catalogs/phrase';
import type { AlertMode } from './model';
import { Settings } from './texts';

/** "Sound, Vibration", one of the two, or "None". */
export function alertModeText({ sound, vibration }: AlertMode): string {
  const modes = [
    sound && Settings.text('settings_scene_reminder_mode_sound'),
    vibration && Settings.text('settings_scene_reminder_mode_vibration'),
  ];
  // With both off, the join gives an empty text, which is falsy, so the word for none takes over.
  return (
    modes.filter(Boolean).join(phrase('list_separator')) || Settings.text('settings_scene_reminder_mode_none')
  );
}
