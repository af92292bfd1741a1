/*
 * Shows the frequency selector in three fixed states: a filled-in weekly one, an unfinished one
 * with validation errors turned on, and a monthly one.
 */
import { View } from 'react-native';
import type { FrequencyInfo } from '@/core/frequency';
import { FrequencySelector } from '@/shared/components';

const needed = { repeat_every: true, days_of_week: true, time: true };
const weekly: FrequencyInfo = { frequency: 'weekly', days_of_week: ['Monday', 'Thursday'], time: '08:30' };
/**
 * An empty interval, no days and no time, so that the three fields demanded by `needed` are all
 * unfilled.
 */
const incomplete: FrequencyInfo = { frequency: 'weekly', repeat_every: '', days_of_week: [] };
const monthly: FrequencyInfo = { frequency: 'monthly', repeat_every: 3, day_of_month: 31, time: '21:00' };

export function FrequencyStatesPanel() {
  return (
    <View style={{ gap: 20 }}>
      <FrequencySelector injectedState={weekly} />
      <FrequencySelector showValidationErrors validation={needed} injectedState={incomplete} />
      <FrequencySelector injectedState={monthly} />
    </View>
  );
}
