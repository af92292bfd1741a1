/*
 * Settles the content of a report as texts, from a request and a diary. The caller takes the days
 * from `rangeOf` and passes them to `contentOf`, which narrows the entries to them, finds the days
 * to compare with, and builds the sections that were asked for. Days are whole numbers from
 * `dayOf`, counted on each entry's own clock, and both ends of a range belong to it.
 */
import { dayOf } from '@/core/dates/clock';
import type { RecordContent } from '@/core/server/operations/records';
import type { ApiReportGenerateObject } from '@/core/server/operations/reports';
import { roundWithPrecision } from '@/modules/Insights/parser/rounding';
import { entryCards } from './entryCards';
import { type Diary, type Figure, isReflection, readingOf, type ReportContent } from './model';
import { profileRows } from './profileRows';
import type { Wording } from './wording';

type Days = readonly [first: number, last: number];

/** An offset in a request can be an hour off, across a change of the clocks. */
const SLACK = 2 * 3_600_000;

/**
 * Both ends move inwards by two hours before they are cut to days. A start that is an hour early,
 * at 23:00 of the day before, becomes 01:00 of the day that was meant. An end that is an hour
 * late, at 00:59 of the day after, becomes 22:59 of the last day.
 */
function daysBetween(start: number, end: number): Days {
  const first = dayOf(start + SLACK);
  // In a range of less than four hours the moved end comes before the moved start. From 23:00 to
  // 23:30 gives 01:00 of the next day and 21:30, so the end is raised to the first day and one day
  // remains.
  return [first, Math.max(first, dayOf(end - SLACK))];
}

/** The days that were asked for; without a range those of the first and the last entry, or else today. */
export function rangeOf(request: ApiReportGenerateObject, { entries }: Diary, now: number): Days {
  const { start_date, end_date } = request.filter_settings ?? {};
  // A range needs both of its ends. With only one, the days come from the entries.
  if (start_date !== undefined && end_date !== undefined) {
    return daysBetween(start_date + request.start_offset, end_date + request.end_offset);
  }
  // Without a comparison of numbers, `sort` would go by text and put 10000 before 9999. `map` has
  // made a new array, so the diary keeps its order.
  const days = entries.map((entry) => dayOf(readingOf(entry))).sort((one, other) => one - other);
  const today = dayOf(now + request.time_offset);
  return [days[0] ?? today, days.at(-1) ?? today];
}

/**
 * Undefined means that the summary shows no earlier figures. A missing offset counts as 0, but a
 * missing date ends the comparison.
 */
function comparedDays(request: ApiReportGenerateObject): Days | undefined {
  const { compare_to_start_date: start, compare_to_end_date: end } = request;
  if (!request.change_values || start === undefined || end === undefined) return undefined;
  return daysBetween(
    start + (request.compare_to_start_offset ?? 0),
    end + (request.compare_to_end_offset ?? 0),
  );
}

function within([first, last]: Days, entries: readonly RecordContent[]): RecordContent[] {
  return entries.filter((entry) => dayOf(readingOf(entry)) >= first && dayOf(readingOf(entry)) <= last);
}

/** As in the app, every day weighs the same, however many entries it has. */
function averageText(entries: readonly RecordContent[], words: Wording): string {
  // The severities of each day. A day with 2 and 4 and another with 9 have the means 3 and 9, so
  // the result is 6, where the mean of all three entries would be 5.
  const levels = new Map<number, number[]>();
  for (const entry of entries) {
    const day = dayOf(readingOf(entry));
    // A severity of 0 counts; a missing one doesn't. A day without any severity gets no key, so
    // `mean` never sees an empty list here.
    if (entry.severity != null) levels.set(day, [...(levels.get(day) ?? []), entry.severity]);
  }
  const days = [...levels.values()].map(mean);
  // Without this check, no days would mean 0 divided by 0, and NaN in the report.
  return days.length > 0 ? words.number(roundWithPrecision(mean(days))) : '–';
}

/**
 * The list mustn't be empty, or the result is NaN.
 */
function mean(numbers: readonly number[]): number {
  return numbers.reduce((sum, number) => sum + number, 0) / numbers.length;
}

/**
 * Gives the same four figures in the same order, even without entries. `summaryOf` relies on that
 * when it pairs two periods. Reflections keep their score in `severity` too, so one function
 * averages both kinds.
 */
function figuresOf(entries: readonly RecordContent[], words: Wording): Figure[] {
  const records = entries.filter((entry) => !isReflection(entry));
  const reflections = entries.filter(isReflection);
  return [
    { label: words.phrase('Pain Records'), value: words.number(records.length) },
    { label: words.own('averageSeverity'), value: averageText(records, words) },
    { label: words.phrase('Daily Reflections'), value: words.number(reflections.length) },
    { label: words.own('averageScore'), value: averageText(reflections, words) },
  ];
}

function summaryOf(
  entries: readonly RecordContent[],
  earlier: readonly RecordContent[] | undefined,
  words: Wording,
): Figure[] {
  const before =
    earlier && figuresOf(earlier, words).map(({ value }) => words.own('before').replace('{0}', value));
  // Pairs by position, not by label. Without an earlier period, `before` stays undefined in each
  // figure.
  return figuresOf(entries, words).map((figure, index) => ({ ...figure, before: before?.[index] }));
}

export function contentOf(
  request: ApiReportGenerateObject,
  diary: Diary,
  range: Days,
  words: Wording,
): ReportContent {
  const { pain_summary, patient_profile, pain_details } = request;
  // Only for the chosen days. The comparison below goes back to `diary.entries`, as its days can
  // lie outside this range.
  const entries = within(range, diary.entries);
  const compared = comparedDays(request);
  const summary = words.app('report_drawer_pain_summary_header');
  const profile = words.app('report_drawer_patient_profile_header');
  const details = words.app('report_drawer_record_details_header');
  // A part that wasn't asked for leaves a falsy value, which becomes an empty array and vanishes
  // in `flatMap`. The sections below are thinned out in the same way.
  const asked = [
    pain_summary && summary,
    patient_profile && profile,
    pain_details && details,
    request.filter_summary && words.app('report_drawer_filter_summary_header'),
    request.charts_view && words.app('report_drawer_chart_view_header'),
    request.timeline_view && words.app('report_drawer_timeline_view_header'),
    request.calendar_view && words.app('report_drawer_calendar_view_header'),
  ].flatMap((name) => name || []);
  return {
    language: words.language,
    title: words.own('title'),
    range: words.days(...range),
    subject: patient_profile?.includes('name') ? diary.profile.name : undefined,
    sectionsIncluded: [words.app('previous_reports_sections_included_title'), words.list(asked)],
    notice: words.own('limits'),
    sections: [
      pain_summary && {
        title: summary,
        figures: summaryOf(entries, compared && within(compared, diary.entries), words),
      },
      patient_profile && { title: profile, rows: profileRows(diary.profile, patient_profile, words) },
      pain_details && { title: details, entries: entryCards({ ...diary, entries }, pain_details, words) },
    ].flatMap((section) => section || []),
  };
}
