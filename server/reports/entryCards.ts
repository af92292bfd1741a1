/*
 * Makes the cards that a report shows for single entries. The request's `pain_details` gives both
 * the chosen fields and the order; the entries are sorted first, then each becomes a card or drops
 * out. Pain records and reflections go through the same steps, and a `Kind` tells which fields of
 * the request apply to them. Rows with an empty text are removed at the end, so the steps before
 * may leave a text empty when there is nothing to show.
 */
import type { Phrase } from '@/core/catalogs/phrases/en';
import { timeOfDay } from '@/core/dates/clock';
import { tidyAmount } from '@/core/decimals';
import type { RecordContent } from '@/core/server/operations/records';
import type { ApiReportGenerateObject } from '@/core/server/operations/reports';
import type { FIELDS, FieldType } from '@/modules/Fields/model';
import { SECONDS_IN_DAY } from '@/modules/Records/times';
import { isFieldName, type SortKey, sortOf } from '@/modules/Report/model';
import {
  type Diary,
  type EntryCard,
  isReflection,
  nameOf,
  readingOf,
  type Row,
  type Value,
  valuesOf,
} from './model';
import type { Wording } from './wording';

type Details = NonNullable<ApiReportGenerateObject['pain_details']>;
/**
 * The order here is the order of the rows on a card. `satisfies` stops the build when a name in
 * `FIELDS` has no label here.
 */
const painLists = {
  location: 'Locations',
  symptom: 'Other Associated Symptoms',
  character: 'Characteristics',
  aggravating_factor: 'Aggravating Factors',
  ineffective_factor: 'Ineffective Factors',
  alleviating_factor: 'Alleviating Factors',
  environment: 'Environments',
} as const satisfies Record<(typeof FIELDS)[number], Phrase>;

/** The fields of a request that concern each kind of entry. */
interface Kind {
  readonly name: Phrase;
  /**
   * The list fields that this kind can show, with their labels.
   */
  readonly lists: Partial<Record<FieldType, Phrase>>;
  /**
   * The field that the request must name for the level to appear. The level itself comes from
   * `severity` for both kinds.
   */
  readonly level: string;
  readonly notes: string;
}

const painRecord: Kind = { name: 'Pain Record', lists: painLists, level: 'severity', notes: 'notes' };
const reflection: Kind = {
  name: 'Daily Reflection',
  lists: { meaningful_activities: 'Meaningful Activities' },
  level: 'reflection_score',
  notes: 'reflection_notes',
};

/**
 * Each sort key as a number, so that one subtraction compares any two entries. A missing severity
 * or duration counts as 0 and sorts with the real zeros.
 */
const sortValues: Record<SortKey, (entry: RecordContent) => number> = {
  timing: readingOf,
  // Compares the time of day alone: 08:00 comes before 09:00, whichever day each belongs to.
  timing_h_m: (entry) => timeOfDay(readingOf(entry)),
  timing_h_m_s: (entry) => timeOfDay(readingOf(entry)),
  severity: ({ severity }) => severity ?? 0,
  pain_duration: ({ pain_duration }) => Number(pain_duration) || 0,
};

/** The entries with the chosen fields, in the chosen order. A kind of which no field is chosen is left out. */
export function entryCards(
  { entries, medicationNames }: Diary,
  details: Details,
  words: Wording,
): EntryCard[] {
  // The sort choice stands in the same list as the fields, so the list is split here: names of
  // fields for the cards, the rest for `sortOf`.
  const fields = details.filter(isFieldName);
  const { sort_by, sort_order } = sortOf(details);
  const valueOf = sortValues[sort_by];
  const direction = sort_order === 'asc' ? 1 : -1;

  // A value with a dosage unit is looked up among the medications; a plain text or a value without
  // a unit goes through the built-in wording.
  function valueText(value: Value): string {
    if (typeof value === 'string' || !value.dosage_units) return words.builtInValue(nameOf(value));
    // Without a translation, the name stays as the entry has it.
    const name = medicationNames.get(value.value) ?? value.value;
    const amount = tidyAmount(value.dosage);
    return words.decimals(amount ? `${name} (${words.dosage(amount, value.dosage_units)})` : name);
  }

  function cardOf(entry: RecordContent): EntryCard | [] {
    const { name, lists, level, notes } = isReflection(entry) ? reflection : painRecord;
    // The empty array makes `flatMap` drop the entry. If only `severity` is chosen, pain records
    // get cards and reflections get none.
    if (!fields.some((field) => field === level || field === notes || field in lists)) return [];
    // Type and duration come first on each card of a pain record, whatever fields were chosen.
    const rows = [
      ...(isReflection(entry) ? [] : painRows(entry, words)),
      ...(Object.entries(lists) as [FieldType, Phrase][])
        .filter(([list]) => fields.includes(list))
        .map(([list, label]): Row => [words.phrase(label), words.list(valuesOf(entry, list).map(valueText))]),
    ];
    if (fields.includes(notes)) rows.push([words.phrase('Notes'), entry.notes?.trim() ?? '']);
    // A severity of 0 is shown as `0/10`; only a missing one leaves the level out.
    return {
      isReflection: isReflection(entry),
      time: hasTime(entry) ? words.reading(readingOf(entry)) : words.fullDate(readingOf(entry)),
      kind: words.phrase(name),
      level: fields.includes(level) && entry.severity != null ? `${entry.severity}/10` : undefined,
      rows: rows.filter(([, text]) => text),
    };
  }

  // `toSorted` works on a copy, since the diary's entries are read-only. Equal values fall back to
  // the reading, and the direction turns both: descending, two entries with severity 5 stand with
  // the later one first.
  return entries
    .toSorted(
      (one, other) => direction * (valueOf(one) - valueOf(other) || readingOf(one) - readingOf(other)),
    )
    .flatMap(cardOf);
}

function hasTime(entry: RecordContent): boolean {
  return !isReflection(entry) && !isAllDay(entry);
}

/** The app takes a pain of 24 hours for one of a whole day, unless the entry says otherwise. */
function isAllDay({ pain_duration, pain_duration_type }: RecordContent): boolean {
  return pain_duration_type ? pain_duration_type === 'all_day' : Number(pain_duration) === SECONDS_IN_DAY;
}

/**
 * `painRows` checks against this list before it treats an entry's type as a phrase, so an unknown
 * type gives an empty text.
 */
const painTypes: readonly string[] = ['Constant', 'Intermittent', 'Breakthrough'] satisfies Phrase[];

/** The type of pain, and how long it lasted. No field of a request names them. */
function painRows(entry: RecordContent, words: Wording): Row[] {
  const { pain_type, pain_duration, pain_duration_unit } = entry;
  // A missing or unknown unit is taken as minutes.
  const unit = units[pain_duration_unit as keyof typeof units] ?? units.Minutes;
  // The duration is in seconds whatever the unit: 5400 gives 1.5 with `Hours` and 90 with
  // `Minutes`.
  const length = (Number(pain_duration) || 0) / unit.seconds;
  const format = { style: 'unit', unit: unit.name, unitDisplay: 'long', maximumFractionDigits: 2 } as const;
  // A length of 0 stays 0 here and turns into an empty text below, so the row drops out.
  const lengthText = length && words.number(length, format);
  return [
    [
      words.phrase('Type of Pain'),
      painTypes.includes(pain_type ?? '') ? words.phrase(pain_type as Phrase) : '',
    ],
    [words.phrase('Duration'), isAllDay(entry) ? words.phrase('All Day') : lengthText || ''],
  ];
}

/**
 * The keys are the units as entries name them; `name` is what number formatting expects.
 */
const units = {
  Seconds: { name: 'second', seconds: 1 },
  Minutes: { name: 'minute', seconds: 60 },
  Hours: { name: 'hour', seconds: 3600 },
} as const;
