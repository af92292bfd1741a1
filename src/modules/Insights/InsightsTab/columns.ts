import { CARD_MIN_WIDTH } from '@/shared/components';
import type { SectionId } from '../model';

const singleColumn: readonly SectionId[] = [
  'location',
  'symptom',
  'character',
  'aggravating_factor_for_calculation',
  'ineffective_factor_for_calculation',
  'alleviating_factor_for_calculation',
  'pain_duration',
  'pain_type',
  'environment',
  'meaningful_activities',
];

/** The two tall cards with bars end up in different columns. */
const severalColumns: readonly SectionId[] = [
  'location',
  'aggravating_factor_for_calculation',
  'pain_duration',
  'symptom',
  'ineffective_factor_for_calculation',
  'pain_type',
  'character',
  'alleviating_factor_for_calculation',
  'environment',
  'meaningful_activities',
];

/** The sections in as many columns as fit. What doesn't divide evenly goes to the middle one. */
export function sectionColumns(width: number): (readonly SectionId[])[] {
  const count = Math.min(Math.floor(width / CARD_MIN_WIDTH), severalColumns.length);
  if (count < 2) return [singleColumn];
  const size = Math.floor(severalColumns.length / count);
  return Array.from({ length: count }, (_, index) => [
    ...severalColumns.slice(index * size, (index + 1) * size),
    ...(index === Math.floor(count / 2) ? severalColumns.slice(count * size) : []),
  ]);
}
