/*
 * Makes up a diary of a wanted size for tests and demonstrations. It walks back day by day from
 * the end, collects entries latest first, then cuts the list, dates each entry's creation and
 * numbers them in that order. All chance comes from one seeded generator passed through the
 * helpers, so the order of the calls to `random` is part of the result: one call more or less
 * changes everything drawn after it.
 */
import { dayOf, MILLISECONDS_IN_DAY } from '@/core/dates/clock';
import { isNothingNamedField } from '@/core/isNothingNamedField';
import type { FieldsState, FieldType } from '@/modules/Fields/model';
import type { DiaryRecord, PainRecord, RecordMedications } from '@/modules/Records/model';

const HOUR = 3_600_000;
/**
 * Hours of the day, latest first. They lie three hours apart and a record moves by less than one,
 * so the order holds.
 */
const SLOTS = [22, 19, 16, 13, 10, 7, 4, 1];
const OFFSETS_ABROAD = [-5 * HOUR, 9 * HOUR, 5.75 * HOUR];
const NOTES = ['Slept badly.', 'Better after a walk.', 'Long day at work.'];

interface ExampleDiary {
  readonly size: number;
  /** What was chosen comes from these lists; medications, too, when the lists hold some. */
  readonly fields: FieldsState;
  /** No entry is later than this instant. */
  readonly end: number;
  /** The same seed gives the same diary. */
  readonly seed?: number;
  /** Ms east of UTC at home. Twice a year the owner travels to another time zone for two weeks. */
  readonly homeOffset?: number;
}

/**
 * A believable diary in the order in which it was written: about five pain records a day, some of them added
 * later, and a reflection on most evenings.
 */
export function exampleDiary({
  size,
  fields,
  end,
  seed = 1,
  homeOffset = HOUR,
}: ExampleDiary): DiaryRecord[] {
  const random = seededRandom(seed);
  const newestFirst: DiaryRecord[] = [];
  // Counts days by the clock at home. The newest day may reach past `end`, so its later entries
  // are filtered out.
  for (let day = dayOf(end + homeOffset); newestFirst.length < size; day -= 1) {
    const records = entriesOfDay(day, offsetOn(day, homeOffset), fields, random);
    newestFirst.push(...records.filter(({ recordTime }) => recordTime <= end));
  }
  return newestFirst
    .slice(0, size)
    .map((record, index): DiaryRecord => {
      // The index keeps apart what was written down in the same minute.
      const atOnce = record.recordTime + index;
      const later = atOnce + 12 * HOUR;
      // One entry in twenty is written down twelve hours late, unless that would fall after `end`.
      // Such entries are why the list has to be sorted again before ids are given.
      const created = random() < 0.05 && later <= end ? later : atOnce;
      return { ...record, createDate: created, updateDate: created, localUpdated: created };
    })
    .sort((one, other) => one.createDate - other.createDate)
    .map((record, id) => ({ ...record, id }));
}

type Random = () => number;

/** Mulberry32. */
export function seededRandom(seed: number): Random {
  let state = seed;
  return () => {
    // `| 0` keeps the state a 32-bit integer. At the end `>>> 0` makes the bits unsigned, so the
    // quotient lies from 0 up to, but not including, 1.
    state = (state + 0x6d2b79f5) | 0;
    let bits = Math.imul(state ^ (state >>> 15), 1 | state);
    bits = (bits + Math.imul(bits ^ (bits >>> 7), 61 | bits)) ^ bits;
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  };
}

/**
 * The first 14 days of each 182 are spent abroad, with the three offsets taking turns. Day 19,656
 * starts half-year 108, and 108 % 3 is 0, so the offset is −5 hours up to day 19,669; from day
 * 19,670 it is the one at home.
 */
function offsetOn(day: number, homeOffset: number): number {
  const halfYear = Math.floor(day / 182);
  const abroad = OFFSETS_ABROAD[halfYear % OFFSETS_ABROAD.length];
  return day % 182 < 14 && abroad !== undefined ? abroad : homeOffset;
}

/** Latest first. */
function entriesOfDay(day: number, timeOffset: number, fields: FieldsState, random: Random): DiaryRecord[] {
  // Swings between 2 and 8 over about 157 days. Pain follows it and the reflection's score follows
  // 10 minus it, so bad days score low. `scale` adds up to 2 either way, which turns 8 into 6 to
  // 10.
  const mood = 5 + 3 * Math.sin(day / 25);
  const scale = (value: number) => Math.min(10, Math.max(0, Math.round(value + 4 * (random() - 0.5))));
  // `hour` is local time, and taking off the offset gives UTC: 22 o'clock at +1 hour is stored as
  // 21:00 UTC. The id and the dates are placeholders that `exampleDiary` fills in.
  const common = (hour: number) => ({
    id: -1,
    idOnServer: 0,
    createDate: 0,
    updateDate: 0,
    localUpdated: 0,
    recordTime: day * MILLISECONDS_IN_DAY + hour * HOUR - timeOffset,
    timeOffset,
    note: random() < 0.1 ? (NOTES[Math.floor(random() * NOTES.length)] ?? '') : '',
    deviceId: 'example_device',
    flag_created: true,
    flag_updated: true,
  });
  const choose = (type: FieldType, most: number) => chooseItems(fields, type, most, random);

  const entries: DiaryRecord[] = [];
  if (random() < 0.8) {
    entries.push({
      ...common(23),
      type: 'DailyReflection',
      score: scale(10 - mood),
      fields: { meaningful_activities: choose('meaningful_activities', 4) },
    });
  }
  for (const slot of SLOTS) {
    // Eight slots kept at 65% make 5.2 records a day on average.
    if (random() < 0.35) continue;
    entries.push({
      ...common(slot + Math.floor(random() * 60) / 60),
      type: 'PainRecord',
      severity: scale(mood),
      ...chooseDuration(random),
      fields: {
        location: choose('location', 3),
        character: choose('character', 2),
        alleviating_factor: choose('alleviating_factor', 2),
        aggravating_factor: choose('aggravating_factor', 2),
        ineffective_factor: choose('ineffective_factor', 1),
        symptom: choose('symptom', 3),
        environment: choose('environment', 1),
      },
      medications: chooseMedications(fields, random),
    });
  }
  // Pain that lasts all day starts at hour 0, so it comes last in the day. Its length is 86,400
  // seconds, whatever the unit says.
  if (random() < 0.05) {
    entries.push({
      ...common(0),
      type: 'PainRecord',
      severity: scale(mood),
      lengthOfPainValue: 86_400,
      lengthOfPainUnit: 'Hours',
      lengthOfPainType: 'Constant',
      durationType: 'all_day',
      allDayChecked: true,
      fields: { location: choose('location', 3) },
      medications: {},
    });
  }
  return entries;
}

function chooseDuration(random: Random) {
  const lengthOfPainType = (['Constant', 'Intermittent', 'Breakthrough', null] as const)[
    Math.floor(random() * 4)
  ];
  // The cube favours short pain: a draw of 0.5 gives 0.125 × 1,440 = 180 minutes, stored as 10,800
  // seconds. In 30% of the records no duration is given, and the value is 0.
  const minutes = Math.floor(random() ** 3 * 24 * 60);
  const duration: Partial<PainRecord> =
    random() < 0.3 ? {} : { durationType: 'duration', lengthOfPainUnit: 'Minutes' };
  return { lengthOfPainType, lengthOfPainValue: duration.durationType ? minutes * 60 : 0, ...duration };
}

/** The first items of a list come up more often than the last ones. */
function chooseItems(fields: FieldsState, type: FieldType, most: number, random: Random): number[] {
  const items = fields[type].filter(
    (item) => item?.show && !item.isMedication && !isNothingNamedField(item.name),
  );
  const chosen = new Set<number>();
  // Draws 0 to `most` times. The same item can come up twice and then counts once.
  for (let count = Math.floor(random() * (most + 1)); count > 0; count -= 1) {
    // Squaring favours the front: with ten items, 0.5 gives index 2. In an empty list nothing is
    // found, and the draw is skipped.
    const item = items[Math.floor(random() ** 2 * items.length)];
    if (item) chosen.add(item.id);
  }
  return [...chosen];
}

/**
 * Medications are kept among the alleviating factors, and each is taken with a chance of 20%. The
 * result is keyed by `nid`; 70% of them help, 25% do nothing and 5% make it worse.
 */
function chooseMedications(fields: FieldsState, random: Random): RecordMedications {
  const taken = fields.alleviating_factor.filter((item) => item?.isMedication && random() < 0.2);
  return Object.fromEntries(
    taken.flatMap((item) =>
      (item?.medication ?? []).map(({ nid }) => {
        const effect = random();
        const typeOfMedication = effect < 0.7 ? 'alleviating' : effect < 0.95 ? 'ineffective' : 'aggravating';
        return [String(nid), { typeOfMedication }] as const;
      }),
    ),
  );
}
