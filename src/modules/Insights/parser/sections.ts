/*
 * Turns the tallies of two windows into the sections of the insights and the figures of the
 * duration and pain type charts. Each section definition is joined by a bar, which tells how many
 * entries hold the section at all, and by its items. List sections get items with shares, averages
 * and changes against the previous window; the other two get bare names, as their counts go to the
 * charts. The tallies are only read here.
 */
import { byLanguage, type Language, localeTag } from '@/core/catalogs/languages';
import { SharedStrings } from '@/core/catalogs/SharedStrings';
import { memoize } from '@/core/memoize';
import type {
  FrequencyData,
  ListSectionId,
  ParserSection,
  ParserSectionItem,
  ProcessedData,
  SectionDefinition,
  SectionId,
} from '../model';
import { averageOf } from './dayFigures';
import { percentOf, roundWithPrecision } from './rounding';
import type { Counts, SectionCount, ValueCount } from './sectionCounts';

/** Values that differ in nothing but case are equals here: they stay in the order in which they occur. */
const namesIn = memoize(
  (language: Language) => new Intl.Collator(localeTag(language), { sensitivity: 'accent', ...byLanguage }),
);

type SectionFigures = Pick<ProcessedData, 'sections' | 'painDurations' | 'painTypes'>;

export function calculateAllInsightsData(
  definitions: readonly SectionDefinition[],
  current: Counts,
  previous: Counts,
): SectionFigures {
  // The language is read on every call, so the sorting follows a change of language, while the
  // collator of a language is made once.
  const names = namesIn(SharedStrings.getLanguage());
  // A value that nobody chose has no entry in the map and counts as 0, which gives the charts all
  // their keys even for an empty window.
  const countOf = (id: SectionId, value: string) => current.sections[id].values.get(value)?.count ?? 0;

  // The bar and the items have different denominators. With 10 pain entries, of which 4 hold a
  // location and 1 holds a certain one, the bar shows 40 percent and the item 25.
  const sections = definitions.map((definition): ParserSection => {
    // Activities are counted from reflections alone, so their share must be taken of the
    // reflections and not of the pain entries.
    const kind = definition.id === 'meaningful_activities' ? 'DailyReflection' : 'PainRecord';
    const now = current.sections[definition.id];
    const before = previous.sections[definition.id];
    return {
      ...definition,
      representative_bar: {
        numerator: now.holding,
        denominator: current.entries[kind],
        percent: percentOf(now.holding, current.entries[kind]),
        prev_numerator: before.holding,
        prev_denominator: previous.entries[kind],
      },
      items: isListSection(definition.id)
        ? listItems(now, before).sort(
            (one, other) => other.percent - one.percent || names.compare(one.name, other.name),
          )
        : [...now.values.keys()].map((value) => ({ name_encoded: value, name: value })),
    };
  });

  return {
    sections,
    // The chart page draws both in this order.
    painDurations: {
      more_twenty_four: countOf('pain_duration', 'more_twenty_four'),
      twenty_four: countOf('pain_duration', 'twenty_four'),
      less_twenty_four: countOf('pain_duration', 'less_twenty_four'),
      less_twelve: countOf('pain_duration', 'less_twelve'),
      less_six: countOf('pain_duration', 'less_six'),
      less_three: countOf('pain_duration', 'less_three'),
      less_hour: countOf('pain_duration', 'less_hour'),
    },
    painTypes: {
      Breakthrough: countOf('pain_type', 'Breakthrough'),
      Intermittent: countOf('pain_type', 'Intermittent'),
      Constant: countOf('pain_type', 'Constant'),
    },
  };
}

/**
 * Duration and pain type have at most one value per entry.
 */
function isListSection(id: SectionId): id is ListSectionId {
  return id !== 'pain_duration' && id !== 'pain_type';
}

/**
 * Lists the values of the current window; one that occurs only in the previous window gets no
 * item. The array is new, so the caller may sort it in place.
 */
function listItems(now: SectionCount, before: SectionCount) {
  return [...now.values].map(([name, value]) => {
    const previous = before.values.get(name);
    const percent = percentOf(value.count, now.holding);
    // The change is in percentage points: from 40 to 25 percent it is -15. A value in 1 of 300
    // earlier entries rounds to 0 percent, and its change is then 0. 'NEW' is for values that the
    // previous window lacks.
    const previousPercent = percentOf(previous?.count ?? 0, before.holding);
    return {
      name_encoded: name,
      name,
      numerator: value.count,
      denominator: now.holding,
      percent,
      prev_numerator: previous?.count ?? 0,
      prev_denominator: before.holding,
      prev_percent: !previous ? ('NEW' as const) : previousPercent === 0 ? 0 : percent - previousPercent,
      bar_chart_data: frequencyData(value, previous),
    } satisfies ParserSectionItem;
  });
}

/** The diary has one owner, so each value that occurs was chosen by one user. */
function frequencyData(value: ValueCount, previous: ValueCount | undefined): FrequencyData {
  const severity = averageSeverity(value);
  const figures = {
    num_records: value.count,
    num_users: 1,
    avg_severity: severity,
    avg_severity_rounded: severity && Math.round(severity),
    avg_num_records_change: 0,
    num_users_change: 0,
  };
  // The zeros only fill the fields here; has_change_data tells them from a change that really is
  // 0.
  if (!previous) {
    return {
      ...figures,
      prev_avg_severity: 0,
      has_change_data: false,
      num_records_change: 0,
      avg_severity_change: 0,
    };
  }
  const previousSeverity = averageSeverity(previous);
  // Without an average on both sides there is no difference to take, and the change is 0. The
  // difference is rounded again because binary fractions leave a remainder: 0.3 - 0.1 gives
  // 0.19999999999999998.
  return {
    ...figures,
    prev_num_records: previous.count,
    prev_num_users: 1,
    prev_avg_severity: previousSeverity,
    prev_avg_severity_rounded: previousSeverity && Math.round(previousSeverity),
    has_change_data: true,
    num_records_change: value.count - previous.count,
    avg_severity_change:
      severity === null || previousSeverity === null ? 0 : roundWithPrecision(severity - previousSeverity),
  };
}

/**
 * Gives one decimal, or null when there is no average. An average of 0 stays 0 and is not turned
 * into null.
 */
function averageSeverity(value: ValueCount): number | null {
  const average = averageOf(value);
  return average && roundWithPrecision(average);
}
