import type { ApiProfileContent } from '@/core/server/operations/profile';
import type { FactorEntry, RecordContent } from '@/core/server/operations/records';
import type { FieldType } from '@/modules/Fields/model';
import type { ServerLanguage } from '../frame/languages';

/** What a report is made from. */
export interface Diary {
  readonly entries: readonly RecordContent[];
  readonly profile: ApiProfileContent;
  /** The names of medications in the report's language, by the names that entries give them. */
  readonly medicationNames: ReadonlyMap<string, string>;
}

export type Row = readonly [label: string, text: string];

export interface Figure {
  readonly label: string;
  readonly value: string;
  /** The same figure in the period before. */
  readonly before?: string;
}

export interface EntryCard {
  readonly isReflection: boolean;
  readonly time: string;
  readonly kind: string;
  readonly level?: string;
  readonly rows: readonly Row[];
}

/** Every word of a report, settled when it is asked for. Later changes to the diary don't reach it. */
export interface ReportContent {
  readonly language: ServerLanguage;
  readonly title: string;
  readonly range: string;
  /** Whose report it is, where that was asked for. */
  readonly subject?: string;
  readonly sectionsIncluded: Row;
  readonly notice: string;
  readonly sections: readonly {
    readonly title: string;
    readonly figures?: readonly Figure[];
    readonly rows?: readonly Row[];
    readonly entries?: readonly EntryCard[];
  }[];
}

/** What the entry's own clock showed. */
export function readingOf({ timing, time_offset }: RecordContent): number {
  return (timing ?? 0) + (time_offset ?? 0);
}

export function isReflection(entry: RecordContent): boolean {
  return entry.pain_record_type === 'DailyReflection';
}

export type Value = string | FactorEntry;

export function nameOf(value: Value): string {
  return typeof value === 'string' ? value : value.value;
}

/** What didn't help stands among what helped, marked by its effectiveness. */
export function valuesOf(entry: RecordContent, list: FieldType): readonly Value[] {
  if (list !== 'alleviating_factor' && list !== 'ineffective_factor') return entry[list] ?? [];
  const helped = (value: Value) => typeof value === 'string' || String(value.effectiveness) !== '0';
  return (entry.alleviating_factor ?? []).filter(
    (value) => helped(value) === (list === 'alleviating_factor'),
  );
}
