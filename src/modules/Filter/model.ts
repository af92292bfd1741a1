import type { FieldItem, FieldType } from '@/modules/Fields/model';
import type { DateRangeKey, ParsedDate, ParserRecord, ParserResult } from '@/modules/Insights/model';
import type { MedicationId } from '@/modules/Meds/model';
import type { DiaryRecord, DurationUnit, EffectType, PainType } from '@/modules/Records/model';

export type FilterMode = 'any' | 'all' | 'none';
/** How a time or a duration is compared; "all" compares nothing. */
export type ComparisonMode = 'all' | '=' | '<' | '>';

export interface FieldCriterion {
  readonly field: FieldType;
  readonly id: number;
}

/** An intervention or a medication together with the effects that count. */
export interface EffectCriterion {
  readonly id: MedicationId;
  readonly type: readonly EffectType[];
}

export type EffectCriteria = Readonly<Record<string, EffectCriterion>>;

export interface FilterCriteria {
  /** Grows with each clearing, so that open sections drop their own copies of values. */
  readonly id: number;
  readonly mode: FilterMode;
  readonly pain_records: boolean;
  readonly daily_reflections: boolean;
  readonly fields?: readonly FieldCriterion[];
  readonly factors?: EffectCriteria;
  readonly medications?: EffectCriteria;
  readonly severity: number;
  readonly severityEnd: number;
  readonly score: number;
  readonly scoreEnd: number;
  readonly severity_mode: 'all';
  /** Milliseconds of the day: a whole minute, or the last millisecond of one while `time_mode` is ">". */
  readonly time?: number;
  readonly time_mode: ComparisonMode;
  /** Seconds. */
  readonly duration: number;
  readonly duration_units?: DurationUnit;
  readonly duration_mode: ComparisonMode;
  readonly type_of_pain: readonly PainType[];
  /** A missing key counts as "30days". */
  readonly dateRange?: DateRangeKey;
  /** The days of a custom range: days are the same in every time zone. */
  readonly days?: Days;
}

export interface FilterState {
  /** As the user chose them. Only these are stored. */
  readonly current: FilterCriteria;
  /** A day that the user only looks at. It hides the chosen range until they leave the results. */
  readonly shownDay?: number;
  /** Matching the criteria and the date range, latest first. */
  readonly filteredRecords: readonly DiaryRecord[];
  /** Matching the criteria on any date, latest first. */
  readonly filteredWithoutDateRange: readonly ParserRecord[];
  /** How many entries of the diary lie in the date range, whatever the criteria. */
  readonly dateRangeRecords: number;
  readonly first_day?: number;
  readonly last_day?: number;
  /** Empty until the first run has ended. */
  readonly parsedRecords: ParserResult | Readonly<Record<string, never>>;
  readonly parsedDate?: ParsedDate;
  readonly filtering?: boolean;
}

export interface FilterResults {
  readonly first_day: number;
  readonly last_day: number;
  readonly filtered: readonly DiaryRecord[];
  readonly filteredWithoutDateRange: readonly ParserRecord[];
  readonly dateRange: number;
}

/** Both belong to the range. Days are counted from 1 January 1970. */
export interface Days {
  readonly first: number;
  readonly last: number;
}

export interface Range {
  readonly start: number;
  readonly end: number;
}

export type FilterAction =
  | {
      readonly type: 'FILTER_CHECK_FIELD';
      readonly payload: {
        readonly fieldType: FieldType;
        readonly fieldId: number;
        readonly field?: FieldItem;
      };
    }
  | {
      readonly type: 'FILTER_CHECK_FACTOR';
      readonly payload: { readonly type?: EffectType; readonly id: number };
    }
  | {
      readonly type: 'FILTER_CHECK_MEDICATION';
      readonly payload: { readonly medicationType?: EffectType; readonly nid: MedicationId };
    }
  | { readonly type: 'FILTER_CHECK_TYPE'; readonly payload: 'pain_records' | 'daily_reflections' }
  | { readonly type: 'FILTER_CHECK_TYPE_OF_PAIN'; readonly payload: PainType }
  | { readonly type: 'FILTER_SET_MODE'; readonly payload: FilterMode }
  | { readonly type: 'FILTER_SET_SEVERITY'; readonly payload: Range }
  | { readonly type: 'FILTER_SET_SCORE'; readonly payload: Range }
  | { readonly type: 'FILTER_SET_TIME'; readonly payload: number }
  | { readonly type: 'FILTER_SET_TIME_MODE'; readonly payload: ComparisonMode; readonly now: number }
  | { readonly type: 'FILTER_SET_DURATION'; readonly payload: number }
  | { readonly type: 'FILTER_SET_DURATION_MODE'; readonly payload: ComparisonMode }
  | { readonly type: 'FILTER_SET_DURATION_UNITS'; readonly payload: DurationUnit }
  | { readonly type: 'FILTER_CLEAR' }
  | { readonly type: 'FILTER_SET_DATE_RANGE'; readonly payload: DateRangeKey; readonly days?: Days }
  | { readonly type: 'FILTER_SHOW_DAY'; readonly payload: number | undefined }
  | { readonly type: 'FILTER_RECORDS_START' }
  | { readonly type: 'FILTER_RECORDS_FINISHED' }
  | {
      readonly type: 'FILTER_RECORDS_PARSER_FINISHED';
      readonly payload: ParserResult;
      readonly date: ParsedDate;
    }
  | { readonly type: 'FILTER_RECORDS_END'; readonly payload: FilterResults };
