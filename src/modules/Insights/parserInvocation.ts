/*
 * Prepares a run of the parser: it turns the chosen dates into a current and a compared window,
 * adds the section titles and the calendar's range, and hands everything to parseAllRecords. The
 * result carries the windows and the chart's options next to the processed data. Windows are
 * worked out in whole days and passed on as date texts, so that clock changes don't shift them.
 */
import { clockReading, dayOf, dayText, MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import type { CalendarOverlays } from '@/modules/Records/model';
import { Records } from '@/modules/Records/texts';
import type {
  CalendarRange,
  GraphOptions,
  ParsedDate,
  ParserDateRange,
  ParserRecord,
  ParserResult,
  SectionDefinition,
} from './model';
import { parseAllRecords } from './parser/parseAllRecords';
import { OFFLINE_USER } from './recordsDataTransformer';

interface DateChoice extends ParsedDate {
  /** The instants that bound the calendar. */
  readonly first_day: number;
  readonly last_day: number;
}

/**
 * The records must come from recordsDataTransformer for the same user. Both replace a missing id,
 * or 0, with OFFLINE_USER, so the participant matches the patient_id in the records.
 */
export function parserInvocation(
  records: readonly ParserRecord[],
  userId: number | null | undefined,
  choice: DateChoice,
  overlaySettings: CalendarOverlays,
): ParserResult {
  // The windows are worked out once, so the dates returned are the very ones that the data was
  // computed for.
  const daterange = windows(records, choice, Date.now());
  const calendarRange: CalendarRange = { start_date: choice.first_day, last: choice.last_day };
  return {
    processedData: parseAllRecords({
      records,
      participant: userId || OFFLINE_USER,
      daterange,
      sections: sectionDefinitions(),
      overlaySettings,
      calendarRange,
    }),
    daterange,
    severityAndFunctionGraphConfig: severityAndFunctionGraphConfig(),
  };
}

/** The current window and, just before it, the one that it is compared with. All time is compared with itself. */
function windows(
  records: readonly ParserRecord[],
  { date, date_end, date_mode }: DateChoice,
  now: number,
): ParserDateRange {
  if (date_mode === 'alltime') {
    const [first, last] = allTimeDays(records, clockReading(now));
    return {
      start_date: dayText(first),
      end_date: dayText(last),
      compare_to_start_date: dayText(first),
      compare_to_end_date: dayText(last),
    };
  }
  // For the other modes, the choice already holds the start and the end; now plays no part.
  const first = dayOf(clockReading(date));
  // A custom span is measured in time and rounded, because a day on which the clocks change has 23
  // or 25 hours: 167 hours are 6.96 days and count as 7.
  const comparedDays =
    date_mode === '7days'
      ? 7
      : date_mode === '30days'
        ? 30
        : Math.round((date_end - date) / MILLISECONDS_IN_DAY);
  // The compared window ends on the day before the current one starts. For a start on 26 April and
  // 7 days, it runs from 19 to 25 April.
  return {
    start_date: dayText(first),
    end_date: dayText(dayOf(clockReading(date_end))),
    compare_to_start_date: dayText(first - comparedDays),
    compare_to_end_date: dayText(first - 1),
  };
}

/** From the first to the last entry, but no day after today; 30 days back when they fall on one day. */
function allTimeDays(records: readonly ParserRecord[], now: number): [first: number, last: number] {
  // Starting from now keeps the first day from falling after today, even if all entries lie in the
  // future, and makes it today for an empty diary.
  let earliest = now;
  let latest = -Infinity;
  // Every entry is looked at, although they are sorted: with different offsets, the order of the
  // clock readings can differ from the order of the instants.
  for (const { timing, time_offset } of records) {
    // An entry is placed by its own offset, not by the zone the device is in now, and is then
    // comparable with the clock reading of now.
    const reading = timing + time_offset;
    if (reading < earliest) earliest = reading;
    if (reading > latest) latest = reading;
  }
  const first = dayOf(earliest);
  // If latest is still -Infinity, there was no entry, and today is the last day.
  const last = dayOf(latest > -Infinity ? Math.min(latest, now) : now);
  return [first === last ? last - 30 : first, last];
}

/** In the order in which the insights show them; the titles in the language of the moment. */
function sectionDefinitions(): SectionDefinition[] {
  // The ids are those of the tallies in sectionCounts.ts, where calculateAllInsightsData looks
  // them up. The duration comes without a title.
  return [
    { id: 'pain_duration' },
    { id: 'location', value: Records.text('services_pain_locations_value') },
    { id: 'character', value: Records.text('services_characteristics_value') },
    { id: 'pain_type', value: Records.text('services_type_of_pain_value') },
    { id: 'symptom', value: Records.text('services_other_associated_symptoms_value') },
    { id: 'alleviating_factor_for_calculation', value: Records.text('services_alleviating_factors_value') },
    { id: 'aggravating_factor_for_calculation', value: Records.text('services_aggravating_factors_value') },
    { id: 'ineffective_factor_for_calculation', value: Records.text('services_ineffective_factors_value') },
    { id: 'environment', value: Records.text('services_environment_value') },
    { id: 'meaningful_activities', value: Records.text('services_meaningful_activities_value') },
  ];
}

/**
 * Built on every call, like the section titles, so that the pain type labels follow the current
 * language.
 */
function severityAndFunctionGraphConfig(): GraphOptions {
  return {
    id: 'severity',
    disableZoom: true,
    hideLegend: true,
    minY: 0,
    maxY: 10,
    numberOfSelectedParticipants: 1,
    dataPointSize: 2,
    lineWidth: 1,
    tooltipTrigger: 'hover',
    margin: { top: 20, right: 38, bottom: 40, left: 20 },
    content_Constant: Records.text('timing_section_type_constant'),
    content_Intermittent: Records.text('timing_section_type_intermittent'),
    content_Breakthrough: Records.text('timing_section_type_breakthrough'),
  };
}
