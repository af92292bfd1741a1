/*
 * Tallies how often the values of the sections were chosen, together with the severity of the
 * entries that chose them. A tally starts from emptyCounts and grows in place through addRecords.
 * addCounts merges one tally into another, so the figures of a longer span can be put together
 * from parts without going over the records again.
 */
import type { DurationBucket, ParserRecord, SectionId } from '../model';

/** How often a value was chosen, and the pain or the score of those entries. */
export interface ValueCount {
  count: number;
  /** How many of them have a severity or score, and its sum. */
  rated: number;
  sum: number;
}

export interface SectionCount {
  /** Entries that hold any value of the section. */
  holding: number;
  /**
   * A Map keeps the order in which the values first occurred, and the sorting in sections.ts
   * leaves ties in that order.
   */
  readonly values: Map<string, ValueCount>;
}

export interface Counts {
  /**
   * Counts entries whether or not they hold a value of a section; these are the denominators of
   * the representative bars.
   */
  readonly entries: Record<ParserRecord['pain_record_type'], number>;
  readonly sections: Readonly<Record<SectionId, SectionCount>>;
}

/**
 * Builds new objects and maps on every call, because tallies are changed in place and a shared one
 * would mix two counts.
 */
export function emptyCounts(): Counts {
  return {
    entries: { PainRecord: 0, DailyReflection: 0 },
    sections: {
      pain_duration: emptySection(),
      location: emptySection(),
      character: emptySection(),
      pain_type: emptySection(),
      symptom: emptySection(),
      alleviating_factor_for_calculation: emptySection(),
      aggravating_factor_for_calculation: emptySection(),
      ineffective_factor_for_calculation: emptySection(),
      environment: emptySection(),
      meaningful_activities: emptySection(),
    },
  };
}

function emptySection(): SectionCount {
  return { holding: 0, values: new Map() };
}

/**
 * Changes the counts it is given and returns that same object.
 */
export function addRecords(counts: Counts, records: readonly ParserRecord[]): Counts {
  for (const record of records) addRecord(counts, record);
  return counts;
}

function addRecord({ entries, sections }: Counts, record: ParserRecord): void {
  entries[record.pain_record_type] += 1;
  if (record.pain_record_type === 'DailyReflection') {
    addValues(sections.meaningful_activities, record.meaningful_activities, record);
    return;
  }
  const { pain_duration, pain_type, alleviating, aggravating } = record;
  // A duration of 0 or a type of null is no answer: the entry then adds nothing to the section,
  // not even to its holding.
  if (pain_duration) addValues(sections.pain_duration, [parseDuration(pain_duration)], record);
  if (pain_type) addValues(sections.pain_type, [pain_type], record);
  addValues(sections.location, record.location, record);
  addValues(sections.character, record.character, record);
  addValues(sections.symptom, record.symptom, record);
  addValues(sections.environment, record.environment, record);
  addValues(sections.alleviating_factor_for_calculation, alleviating.effective, record);
  addValues(sections.ineffective_factor_for_calculation, alleviating.ineffective, record);
  addValues(sections.aggravating_factor_for_calculation, aggravating, record);
}

/**
 * An entry with severity 6 and two different locations raises holding by 1 and, for both
 * locations, count and rated by 1 and sum by 6. The shares of the values can therefore add up to
 * more than 100 percent.
 */
function addValues(section: SectionCount, names: readonly string[], { severity }: ParserRecord): void {
  if (names.length === 0) return;
  section.holding += 1;
  for (const name of names) {
    const value = valueCount(section, name);
    value.count += 1;
    // A missing severity must not pass for a 0: entries with 4 and null give count 2, rated 1 and
    // sum 4.
    if (severity === null) continue;
    value.rated += 1;
    value.sum += severity;
  }
}

function valueCount({ values }: SectionCount, name: string): ValueCount {
  let value = values.get(name);
  if (!value) {
    value = { count: 0, rated: 0, sum: 0 };
    values.set(name, value);
  }
  return value;
}

/**
 * Seconds are cut to whole minutes and the upper bounds are exclusive: 10800 seconds are 180
 * minutes and fall into less_six, while 86400 to 86459 seconds are 1440 minutes and count as
 * twenty_four.
 */
function parseDuration(seconds: number): DurationBucket {
  const minutes = Math.floor(seconds / 60);
  if (minutes < 60) return 'less_hour';
  if (minutes < 180) return 'less_three';
  if (minutes < 360) return 'less_six';
  if (minutes < 720) return 'less_twelve';
  if (minutes < 1440) return 'less_twenty_four';
  return minutes === 1440 ? 'twenty_four' : 'more_twenty_four';
}

/**
 * Leaves part unchanged: valueCount gives total a ValueCount of its own, so later additions to
 * total don't reach back into part.
 */
export function addCounts(total: Counts, part: Counts): void {
  total.entries.PainRecord += part.entries.PainRecord;
  total.entries.DailyReflection += part.entries.DailyReflection;
  for (const id of Object.keys(part.sections) as SectionId[]) {
    total.sections[id].holding += part.sections[id].holding;
    for (const [name, { count, rated, sum }] of part.sections[id].values) {
      const value = valueCount(total.sections[id], name);
      value.count += count;
      value.rated += rated;
      value.sum += sum;
    }
  }
}
