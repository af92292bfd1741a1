/*
 * Runs whole small diaries through `parseAllRecords` and compares the sections, averages, charts
 * and calendar that come out. The helpers build entries from clock readings and parse them with
 * one fixed pair of windows, so a test states just what matters to it. The date of an entry
 * therefore decides whether it counts as current, as compared or for the calendar alone. One test
 * depends on the order of its runs, because blocks of days are kept from one run to the next.
 */
import { dayOf, startOfDay } from '@/core/dates/clock';
import type { CalendarOverlays } from '@/modules/Records/model';
import { inTimeZone } from '@/testing/inTimeZone';
import type { ParserRecord, SectionId } from '../model';
import { parseAllRecords } from './parseAllRecords';

/**
 * The "Z" makes the reading count as UTC on a machine in any zone. With an offset of 0, `timing +
 * time_offset` is then the reading itself.
 */
const utc = (text: string) => Date.parse(`${text}Z`);
/**
 * Charts and calendar date a day by the device's midnight, so the expected dates have to go
 * through `startOfDay` and can't be written as UTC.
 */
const midnight = (day: string) => startOfDay(dayOf(utc(`${day}T00:00`)));

/** The time is what the entry's own clock showed. */
function pain(reading: string, severity: number, members: Partial<ParserRecord> = {}): ParserRecord {
  // `members` is spread last and so replaces any default. The patient has to stay the participant
  // that `parse` asks for, or the entry is left out.
  return {
    pain_record_type: 'PainRecord',
    severity,
    timing: utc(reading),
    time_offset: 0,
    pain_duration: 0,
    pain_type: null,
    patient_id: 7,
    location: [],
    character: [],
    symptom: [],
    environment: [],
    meaningful_activities: [],
    alleviating: { effective: [], ineffective: [] },
    aggravating: [],
    ...members,
  };
}

function reflection(reading: string, score: number, ...meaningful_activities: string[]): ParserRecord {
  // A reflection keeps its score in `severity`, the same field as a pain record.
  return { ...pain(reading, score), pain_record_type: 'DailyReflection', meaningful_activities };
}

/** March is the current window, February the one that it is compared with. */
function parse(records: readonly ParserRecord[], overlaySettings: CalendarOverlays = {}) {
  // The order matters: some tests pick durations as `sections[0]` and pain types as `sections[2]`.
  const ids: SectionId[] = ['pain_duration', 'location', 'pain_type', 'alleviating_factor_for_calculation'];
  return parseAllRecords({
    records,
    participant: 7,
    daterange: {
      start_date: '2024-03-01',
      end_date: '2024-03-31',
      compare_to_start_date: '2024-02-01',
      compare_to_end_date: '2024-02-29',
    },
    sections: [...ids, 'meaningful_activities' as const].map((id) => ({ id, value: id })),
    overlaySettings,
    calendarRange: { start_date: utc('2024-02-20T12:00'), last: utc('2024-03-31T12:00') },
  });
}

const sectionOf = (records: readonly ParserRecord[], id: SectionId) =>
  parse(records).sections.find((section) => section.id === id);

/**
 * All of these share one instant, so however many a test makes, they fall on a single day.
 */
const march = (severity: number, ...location: string[]) => pain('2024-03-10T10:00', severity, { location });
const february = (severity: number, ...location: string[]) =>
  pain('2024-02-10T10:00', severity, { location });

test('no records give zeros', () => {
  expect(parse([])).toMatchObject({
    painRecords: [],
    averageSeverity: 0,
    averageSeverityChange: 0,
    severityChartData: [],
    calendarsData: [
      { year: 2024, month: 1, events: [] },
      { year: 2024, month: 2, events: [] },
    ],
  });
  expect(sectionOf([], 'location')).toEqual({
    id: 'location',
    value: 'location',
    representative_bar: { numerator: 0, denominator: 0, percent: 0, prev_numerator: 0, prev_denominator: 0 },
    items: [],
  });
});

test('a section tells how many entries hold a value and how often each value occurs', () => {
  // Of the ten March entries four name a location, which gives the bar 4 / 10 = 40 percent; in
  // February it is four of five.
  const records = [
    march(4, 'Head', 'Back'),
    march(7, 'Head'),
    march(8, 'Head'),
    march(1, 'Back'),
    ...Array.from({ length: 6 }, () => march(5)),
    february(2, 'Head'),
    february(5, 'Neck'),
    february(5, 'Neck'),
    february(5, 'Neck', 'Head'),
    february(5),
  ];
  const section = sectionOf(records, 'location');
  expect(section?.representative_bar).toEqual({
    numerator: 4,
    denominator: 10,
    percent: 40,
    prev_numerator: 4,
    prev_denominator: 5,
  });
  // An item is measured against the entries that hold some value, not against all: "Head" has 3 /
  // 4 = 75 percent after 2 / 4 = 50, a gain of 25 points. Its severity is (4 + 7 + 8) / 3, rounded
  // to 6.3, after (2 + 5) / 2 = 3.5. "Back" doesn't occur in February and so is "NEW".
  expect(section?.items).toEqual([
    {
      name_encoded: 'Head',
      name: 'Head',
      numerator: 3,
      denominator: 4,
      percent: 75,
      prev_numerator: 2,
      prev_denominator: 4,
      prev_percent: 25,
      bar_chart_data: {
        num_records: 3,
        num_users: 1,
        avg_severity: 6.3,
        avg_severity_rounded: 6,
        prev_num_records: 2,
        prev_num_users: 1,
        prev_avg_severity: 3.5,
        prev_avg_severity_rounded: 4,
        has_change_data: true,
        num_records_change: 1,
        avg_severity_change: 2.8,
        num_users_change: 0,
        avg_num_records_change: 0,
      },
    },
    expect.objectContaining({
      name: 'Back',
      percent: 50,
      prev_percent: 'NEW',
      bar_chart_data: expect.objectContaining({
        num_records: 2,
        has_change_data: false,
        prev_avg_severity: 0,
      }),
    }),
  ]);
});

test('values of the same share follow the order of a dictionary and read as they were typed', () => {
  // One entry holds all seven, so their shares are equal and the name decides. Sorting by
  // character codes would put capitals before small letters and "Ä" last. The plus sign and "%20"
  // would change if a name were decoded as part of a URL.
  const names = ['walking', 'Ice', 'heat', 'Paracetamol + Codeine', '50%20', 'Ärger', 'Ball'];
  const effective = { alleviating: { effective: names, ineffective: [] } };
  const section = sectionOf([pain('2024-03-01T00:00', 3, effective)], 'alleviating_factor_for_calculation');
  expect(section?.items.map(({ name }) => name)).toEqual([
    '50%20',
    'Ärger',
    'Ball',
    'heat',
    'Ice',
    'Paracetamol + Codeine',
    'walking',
  ]);
});

test('the average of an activity comes from the scores of its reflections', () => {
  // The pain entry added below must not enter the section: the denominator stays 2 and the average
  // (6 + 8) / 2 = 7.
  const records = [reflection('2024-03-02T20:00', 6, 'Chores'), reflection('2024-03-01T20:00', 8, 'Chores')];
  const section = sectionOf([...records, march(1)], 'meaningful_activities');
  expect(section?.representative_bar).toMatchObject({ numerator: 2, denominator: 2 });
  expect(section?.items[0]?.bar_chart_data).toMatchObject({ num_records: 2, avg_severity: 7 });
});

// The values sit on the edges of the buckets: a full hour already belongs to the next one, and
// "twenty_four" lasts one minute, from 86,400 to 86,459 seconds. A duration of 0 falls into no
// bucket and gives no item.
test.each([
  [0, undefined],
  [30, 'less_hour'],
  [3_599, 'less_hour'],
  [3_600, 'less_three'],
  [10_800, 'less_six'],
  [21_600, 'less_twelve'],
  [43_200, 'less_twenty_four'],
  [86_400, 'twenty_four'],
  [86_459, 'twenty_four'],
  [86_460, 'more_twenty_four'],
])('a pain of %d seconds counts as %s', (pain_duration, bucket) => {
  const { painDurations, sections } = parse([pain('2024-03-10T10:00', 3, { pain_duration })]);
  expect(Object.entries(painDurations).filter(([, count]) => count > 0)).toEqual(bucket ? [[bucket, 1]] : []);
  expect(sections[0]?.items).toEqual(bucket ? [{ name: bucket, name_encoded: bucket }] : []);
});

test('an unknown type of pain counts for its section only', () => {
  // "Stabbing" has no key in `painTypes`, yet the bar of the section counts all three entries.
  const types = ['Constant', 'Constant', 'Stabbing'].map((pain_type) =>
    pain('2024-03-10T10:00', 3, { pain_type }),
  );
  const { painTypes, sections } = parse(types);
  expect(painTypes).toEqual({ Breakthrough: 0, Intermittent: 0, Constant: 2 });
  expect(sections[2]?.representative_bar.numerator).toBe(3);
});

test('each day weighs the same, however many entries it has', () => {
  // The means of the two March days are 8 and 2, so the average is 5, where the four entries
  // together would give 6.5. Reflections go from (7 + 8) / 2 = 7.5 to 6, a change of -1.5. The
  // entries stand newest first, but the chart has to begin with the oldest day.
  const records = [
    pain('2024-03-04T22:00', 9),
    pain('2024-03-04T21:00', 8),
    pain('2024-03-04T20:00', 7),
    pain('2024-03-02T20:00', 2),
    reflection('2024-03-02T20:00', 6),
    pain('2024-02-02T20:00', 4),
    reflection('2024-02-02T20:00', 7),
    reflection('2024-02-01T20:00', 8),
  ];
  expect(parse(records)).toMatchObject({
    averageSeverity: 5,
    averageSeverityChange: 1,
    averageFunction: 6,
    averageFunctionChange: -1.5,
    painRecordChange: 3,
    dailyReflectionChange: -1,
    severityChartData: [
      { date: midnight('2024-03-02'), score: 2, high: 2, low: 2, records: 1, users: 1 },
      { date: midnight('2024-03-04'), score: 8, high: 9, low: 7, records: 3, users: 1 },
    ],
    functionChartData: [{ date: midnight('2024-03-02'), score: 6, records: 1, users: 1 }],
  });
});

test('an entry without a time spoils no figure', () => {
  // The entry without a time also names a location, so it would show in the sections as well if it
  // weren't dropped.
  expect(parse([march(5), { ...march(3, 'Head'), timing: NaN }])).toEqual(parse([march(5)]));
});

test('an entry without a severity counts, but not as one without pain', () => {
  // Taken as 0, the missing severity would pull the March average down to 2.5 and the day's low to
  // 0. Instead "Head" counts two entries but averages the one rated 5, and "Back", with no rated
  // entry, has null.
  const unrated = { severity: null, location: ['Head', 'Back'] };
  const { averageSeverity, severityChartData, painRecords, sections } = parse([
    march(5, 'Head'),
    { ...march(0), ...unrated },
    { ...february(0), ...unrated },
  ]);
  expect([averageSeverity, painRecords.length]).toEqual([5, 2]);
  expect(severityChartData).toMatchObject([{ score: 5, low: 5, records: 1 }]);
  const { items } = sections.find(({ id }) => id === 'location')!;
  expect(
    items.map(({ name, bar_chart_data: data }) => [name, data?.num_records, data?.avg_severity]),
  ).toEqual([
    ['Head', 2, 5],
    ['Back', 1, null],
  ]);
});

test('nothing to compare with gives no change', () => {
  // Without the special case for an empty February, the changes would read 5 and 1.
  expect(parse([march(5)])).toMatchObject({ averageSeverityChange: 0, painRecordChange: 0 });
});

test('a month without entries has fewer of them, but no average that could have changed', () => {
  // March has no scores, so its average of 0 must not pass for a fall from 5 or 7.
  expect(parse([february(5), reflection('2024-02-10T20:00', 7)])).toMatchObject({
    averageSeverityChange: 0,
    averageFunctionChange: 0,
    painRecordChange: -1,
    dailyReflectionChange: -1,
  });
});

test('the calendar has one event for each day and marks the overlays', () => {
  const records = [
    pain('2024-04-02T08:00', 3),
    pain('2024-03-05T22:00', 4, { location: ['Head'] }),
    pain('2024-03-05T08:00', 7, { alleviating: { effective: ['Heat pack'], ineffective: ['Ice'] } }),
    reflection('2024-03-05T20:00', 6),
    reflection('2024-03-04T20:00', 0),
  ];
  // Positions run on through the lists: "Head" is 0, "Hea" 1, and the two "Heat" are 2 and 3. A
  // location must match in full, so "Hea" marks nothing, while a factor need only contain the
  // name, as "Heat pack" does.
  const overlays = { location: ['Head', 'Hea'], alleviating_factor: ['Heat'], ineffective_factor: ['Heat'] };
  const none = {
    overlay0: null,
    overlay1: null,
    overlay2: null,
    overlay3: null,
    overlay4: null,
    overlay5: null,
  };
  // April lies past the range and appears because an entry names it. A reflection score of 0 stays
  // 0 and doesn't become null. `toEqual` treats an undefined `num` like a missing one, so the day
  // with just a reflection can leave it out.
  expect(parse(records, overlays).calendarsData).toEqual([
    { year: 2024, month: 1, events: [] },
    {
      year: 2024,
      month: 2,
      events: [
        {
          date: midnight('2024-03-05'),
          severity: 5.5,
          function: 6,
          num: 2,
          ...none,
          overlay0: true,
          overlay2: true,
        },
        { date: midnight('2024-03-04'), severity: null, function: 0, ...none },
      ],
    },
    {
      year: 2024,
      month: 3,
      events: [{ date: midnight('2024-04-02'), severity: 3, function: null, num: 1, ...none }],
    },
  ]);
});

test.each(['Europe/Berlin', 'Australia/Sydney', 'Africa/Cairo', 'America/Havana'])(
  'in %s an entry stays on the day that its own clock showed',
  (zone) => {
    inTimeZone(zone, () => {
      // Clocks change on these days in one or another of the zones. In Cairo on 26 April and in
      // Havana on 10 March they go forward at midnight, so the day has no 00:00 there.
      const days = ['2024-10-27', '2024-10-06', '2024-04-26', '2024-04-07', '2024-03-31', '2024-03-10'];
      const records = days.flatMap((day) => [pain(`${day}T23:59`, 4), pain(`${day}T00:00`, 6)]);
      // The same readings, taken nine hours ahead of UTC. The instant of a 00:00 entry now falls
      // on the day before in UTC, and just the offset brings it back.
      const elsewhere = records.map((record) => ({
        ...record,
        timing: record.timing - 9 * 3_600_000,
        time_offset: 9 * 3_600_000,
      }));
      for (const diary of [records, elsewhere]) {
        const events = parse(diary).calendarsData.flatMap((month) => month.events);
        // Both the first and the last minute must land on the same day, hence 2; `arrayContaining`
        // leaves the order of the events open.
        expect(events.map(({ date, num }) => [date, num])).toEqual(
          expect.arrayContaining(days.map((day) => [midnight(day), 2])),
        );
      }
    });
  },
);

test('what is kept from the last run never shows in the figures', () => {
  // Ninety days back from 31 March fill four blocks of 32 days. `utc` adds a "Z" of its own, so
  // the one from `toISOString` is cut off.
  const diary = Array.from({ length: 90 }, (_, day) =>
    pain(new Date(utc('2024-03-31T10:00') - day * 86_400_000).toISOString().slice(0, -1), day % 11, {
      location: [day % 3 ? 'Head' : 'Back'],
    }),
  );
  const overlays = { location: ['Back'] };
  parse(diary, overlays);
  // The replaced entry and the removed one lie in different blocks, so two blocks change and two
  // can be reused.
  const edited = diary.with(40, { ...march(10, 'Neck'), timing: diary[40]?.timing ?? 0 }).toSpliced(70, 1);
  // Kept blocks are recognized by the identity of their entries, so clones force all figures to be
  // computed anew.
  const anew = parse(structuredClone(edited), overlays);
  // Puts the blocks of the unedited diary back, so that the next run meets a mix of known and
  // changed ones.
  parse(diary, overlays);
  expect(parse(edited, overlays)).toEqual(anew);
  // The entries are the same and just the overlays differ, so kept blocks must give up their old
  // marks.
  expect(parse(edited, { location: ['Head'] }).calendarsData).not.toEqual(anew.calendarsData);
});

test("a day's low and high are found wherever they stand among its records", () => {
  // The extremes stand in the middle, so taking the first or last record for either would fail.
  const { severityChartData } = parse([5, 2, 9, 4].map((severity) => march(severity)));
  expect(severityChartData).toMatchObject([{ low: 2, high: 9 }]);
});
