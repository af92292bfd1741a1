import type { Phrase } from '@/core/catalogs/phrases/en';
import { timeOfDay } from '@/core/dates/clock';
import type { FactorEntry, RecordContent } from '@/core/server/operations/records';
import type { ApiReportGenerateObject } from '@/core/server/operations/reports';
import { isFieldName, type SortKey, sortOf } from '@/modules/Report/model';
import { type Diary, type EntryCard, isReflection, readingOf, type Row } from './model';
import type { Wording } from './wording';

type Details = NonNullable<ApiReportGenerateObject['pain_details']>;
type Value = string | FactorEntry;

const painLists = {
  location: 'Locations',
  symptom: 'Other Associated Symptoms',
  character: 'Characteristics',
  aggravating_factor: 'Aggravating Factors',
  ineffective_factor: 'Ineffective Factors',
  alleviating_factor: 'Alleviating Factors',
  environment: 'Environments',
} as const;

type List = keyof typeof painLists | 'meaningful_activities';

/** The fields of a request that concern each kind of entry. */
interface Kind {
  readonly name: Phrase;
  readonly lists: Partial<Record<List, Phrase>>;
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

const sortValues: Record<SortKey, (entry: RecordContent) => number> = {
  timing: readingOf,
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
  const fields = details.filter(isFieldName);
  const { sort_by, sort_order } = sortOf(details);
  const valueOf = sortValues[sort_by];
  const direction = sort_order === 'asc' ? 1 : -1;

  function valueText(value: Value): string {
    if (typeof value === 'string' || !value.dosage_units) return words.builtInValue(nameOf(value));
    const name = medicationNames.get(value.value) ?? value.value;
    return value.dosage ? `${name} (${value.dosage} ${words.dosageUnit(value.dosage_units)})` : name;
  }

  function cardOf(entry: RecordContent): EntryCard | [] {
    const { name, lists, level, notes } = isReflection(entry) ? reflection : painRecord;
    if (!fields.some((field) => field === level || field === notes || field in lists)) return [];
    const rows = (Object.entries(lists) as [List, Phrase][])
      .filter(([list]) => fields.includes(list))
      .map(([list, label]): Row => [words.phrase(label), words.list(valuesOf(entry, list).map(valueText))]);
    if (fields.includes(notes)) rows.push([words.phrase('Notes'), entry.notes?.trim() ?? '']);
    return {
      isReflection: isReflection(entry),
      time: words.reading(readingOf(entry)),
      kind: words.phrase(name),
      level: fields.includes(level) && entry.severity != null ? `${entry.severity}/10` : undefined,
      rows: rows.filter(([, text]) => text),
    };
  }

  return entries
    .toSorted(
      (one, other) => direction * (valueOf(one) - valueOf(other) || readingOf(one) - readingOf(other)),
    )
    .flatMap(cardOf);
}

function nameOf(value: Value): string {
  return typeof value === 'string' ? value : value.value;
}

/** What didn't help stands among what helped, marked by its effectiveness. */
function valuesOf(entry: RecordContent, list: List): readonly Value[] {
  if (list !== 'alleviating_factor' && list !== 'ineffective_factor') return entry[list] ?? [];
  const helped = (value: Value) => typeof value === 'string' || String(value.effectiveness) !== '0';
  return (entry.alleviating_factor ?? []).filter(
    (value) => helped(value) === (list === 'alleviating_factor'),
  );
}
