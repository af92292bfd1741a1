import { isNothingNamedField } from '@/core/isNothingNamedField';
import type { ThemeColors } from '@/shared/components';
import type { SectionId } from './model';

export type Meaning = 'good' | 'bad' | 'neutral';

/**
 * What the insights count or average: how often a section's values were chosen, how often none of its bad ones was,
 * all entries, or their scores.
 */
export type Metric = SectionId | 'absence' | 'entries' | 'severity' | 'reflection score';

/** More entries or more medication can go with better days as well as with worse ones. */
const meaningOfRise: Readonly<Record<Metric, Meaning>> = {
  severity: 'bad',
  location: 'bad',
  symptom: 'bad',
  character: 'bad',
  aggravating_factor_for_calculation: 'bad',
  absence: 'good',
  'reflection score': 'good',
  meaningful_activities: 'good',
  entries: 'neutral',
  alleviating_factor_for_calculation: 'neutral',
  ineffective_factor_for_calculation: 'neutral',
  environment: 'neutral',
  pain_duration: 'neutral',
  pain_type: 'neutral',
};

/** What it counts that a section's value was chosen. "Nothing" says that the day brought no symptom, for example. */
export function metricOf(section: SectionId, value: string): Metric {
  return isNothingNamedField(value) && meaningOfRise[section] === 'bad' ? 'absence' : section;
}

const opposites = { good: 'bad', bad: 'good', neutral: 'neutral' } as const;

/** Whether it is good news that the metric has risen, or fallen where `change` is negative. */
export function meaningOfChange(metric: Metric, change: number): Meaning {
  const meaning = meaningOfRise[metric];
  return change < 0 ? opposites[meaning] : meaning;
}

export function meaningColors(colors: ThemeColors): Readonly<Record<Meaning, string>> {
  return { good: colors.greenResults, bad: colors.redResults, neutral: colors.textPrimary };
}
