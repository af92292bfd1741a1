/*
 * Shows in each section's heading how much of its criterion is set. The exported counters only say
 * what to count; CriteriaCounter applies that to the current criteria in the store and passes a
 * number or a flag to Counter. The severity slider takes its starting range from rangeOf too, so
 * both read the same pair.
 */
import { useAppSelector } from '@/core/store/hooks';
import type { FieldType } from '@/modules/Fields/model';
import { Counter, type SeverityMode } from '@/shared/components';
import { isNarrowed } from '../filterRecords';
import type { FilterCriteria, Range } from '../model';

/** Each of these gets the properties of its section's content. */

function CriteriaCounter({ count }: { readonly count: (criteria: FilterCriteria) => number | boolean }) {
  // The selector yields a plain number or boolean, so a changed criterion redraws only the
  // counters whose value differs.
  return <Counter value={useAppSelector(({ filter }) => count(filter.current))} />;
}

/**
 * The choices of all list fields share one array, so they are told apart by field.
 */
export function FilterListSectionCounter({ field }: { readonly field: FieldType }) {
  return (
    <CriteriaCounter count={({ fields = [] }) => fields.filter((chosen) => chosen.field === field).length} />
  );
}

export function FilterFactorsSectionCounter() {
  return <CriteriaCounter count={({ factors = {} }) => Object.keys(factors).length} />;
}

export function FilterMedicationSectionCounter() {
  return <CriteriaCounter count={({ medications = {} }) => Object.keys(medications).length} />;
}

/**
 * The timing criteria give a flag, not a count: one set criterion is enough.
 */
export function FilterTimingSectionCounter() {
  const isSet = ({ duration_mode, time_mode, type_of_pain }: FilterCriteria) =>
    duration_mode !== 'all' || time_mode !== 'all' || type_of_pain.length > 0;
  return <CriteriaCounter count={isSet} />;
}

export function FilterSeveritySectionCounter({ mode }: { readonly mode: SeverityMode }) {
  const isSet = (criteria: FilterCriteria) => {
    const { start, end } = rangeOf(criteria, mode);
    return isNarrowed(start, end);
  };
  return <CriteriaCounter count={isSet} />;
}

/**
 * The mode "severity" picks the severity pair, and any other mode the score pair.
 */
export function rangeOf(criteria: FilterCriteria, mode: SeverityMode): Range {
  return mode === 'severity'
    ? { start: criteria.severity, end: criteria.severityEnd }
    : { start: criteria.score, end: criteria.scoreEnd };
}
