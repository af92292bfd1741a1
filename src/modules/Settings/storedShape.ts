/*
 * Describes what stored settings must look like to be restored, and turns off any consent that was
 * lost on the way.
 */
import type { Findings } from '@/core/persistence/restoreState';
import {
  listOf,
  matching,
  nullable,
  numeric,
  object,
  orElse,
  type Shape,
  type Shapes,
  text,
} from '@/core/persistence/shape';
import type { SettingsState } from './model';

/** Nothing is reported on a guess: what can't be read counts as "off". */
const consent: Shape = (value, onLoss) => {
  // A missing value is no loss; the reducer later counts it as allowed.
  if (value === undefined || typeof value === 'boolean') return value;
  onLoss();
  return false;
};

export const settingsShapes: Shapes = {
  language: nullable(text),
  reminders: orElse(listOf(object({ id: numeric, frequency_info: object() }, ['id', 'frequency_info'])), []),
  report_usage: consent,
  report_crash: consent,
  institution_config: orElse(
    matching((value) => typeof value === 'object'),
    {},
  ),
};

export function withoutGuessedConsent(settings: SettingsState, { hasGap, wasRead }: Findings): SettingsState {
  // Without this, a setting lost in a gap would look merely missing, and so allowed.
  const lost = ['report_usage', 'report_crash'].filter(
    (name) => hasGap('settings', name) && !wasRead('settings', name),
  );
  // With nothing lost this is the same settings object.
  return lost.reduce((state, name) => ({ ...state, [name]: false }), settings);
}
