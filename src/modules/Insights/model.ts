import type { DiaryRecord } from '@/modules/Records/model';

export type DateRangeKey = '7days' | '30days' | 'alltime' | 'custom';

type NameList = readonly string[];

/** A diary entry with the names of what was chosen in it. */
export interface ParserRecord {
  readonly pain_record_type: DiaryRecord['type'];
  /** The severity of a pain record, the score of a daily reflection; null when none was given. */
  readonly severity: number | null;
  readonly timing: number;
  readonly time_offset: number;
  readonly pain_duration?: number;
  readonly pain_type?: string | null;
  readonly patient_id: string | number;
  readonly location: NameList;
  readonly character: NameList;
  readonly symptom: NameList;
  readonly environment: NameList;
  readonly meaningful_activities: NameList;
  /** Interventions and medications, by what they did to the pain. */
  readonly alleviating: { readonly effective: NameList; readonly ineffective: NameList };
  readonly aggravating: NameList;
}

/** The window of days that the insights were computed for. */
export interface ParsedDate {
  readonly date: number;
  readonly date_end: number;
  readonly date_mode?: DateRangeKey;
}

/** Days of the device written "YYYY-MM-DD", both ends included. */
export interface ParserDateRange {
  readonly start_date: string;
  readonly end_date: string;
  readonly compare_to_start_date: string;
  readonly compare_to_end_date: string;
}

/** The instants that bound the calendar. */
export interface CalendarRange {
  readonly start_date: number;
  readonly last: number;
}

export type ListSectionId =
  | 'location'
  | 'character'
  | 'symptom'
  | 'alleviating_factor_for_calculation'
  | 'aggravating_factor_for_calculation'
  | 'ineffective_factor_for_calculation'
  | 'environment'
  | 'meaningful_activities';
export type SectionId = 'pain_duration' | 'pain_type' | ListSectionId;

export interface SectionDefinition {
  readonly id: SectionId;
  /** The title; the section of durations has none. */
  readonly value?: string;
}

/** How often one value was chosen, and how bad the pain was then. */
export interface FrequencyData {
  readonly num_records: number;
  readonly num_users: number;
  /** Null when none of the records has one. */
  readonly avg_severity: number | null;
  readonly avg_severity_rounded: number | null;
  readonly prev_num_records?: number;
  readonly prev_num_users?: number;
  readonly prev_avg_severity: number | null;
  readonly prev_avg_severity_rounded?: number | null;
  readonly has_change_data: boolean;
  readonly num_records_change: number;
  readonly avg_severity_change: number;
  readonly num_users_change: number;
  readonly avg_num_records_change: number;
}

/** The sections of durations and pain types give their items only the two names. */
export interface ParserSectionItem {
  readonly name_encoded: string;
  readonly name: string;
  readonly numerator?: number;
  readonly denominator?: number;
  readonly percent?: number;
  readonly prev_numerator?: number;
  readonly prev_denominator?: number;
  /** Percentage points gained, or "NEW" for a value that the comparison window lacks. */
  readonly prev_percent?: number | 'NEW';
  readonly bar_chart_data?: FrequencyData;
}

export interface RepresentativeBarData {
  readonly numerator: number;
  readonly denominator: number;
  readonly percent: number;
  readonly prev_numerator: number;
  readonly prev_denominator: number;
}

export interface ParserSection extends SectionDefinition {
  readonly representative_bar: RepresentativeBarData;
  readonly items: readonly ParserSectionItem[];
}

export type DurationBucket =
  | 'more_twenty_four'
  | 'twenty_four'
  | 'less_twenty_four'
  | 'less_twelve'
  | 'less_six'
  | 'less_three'
  | 'less_hour';

export interface DailyScorePoint {
  /** The midnight that begins the day on this device. */
  readonly date: number;
  readonly score: number;
  /** Only for pain. */
  readonly high?: number;
  readonly low?: number;
  readonly records: number;
  readonly users: number;
}

type Mark = true | null;

export interface CalendarEvent {
  readonly date: number;
  readonly severity: number | null;
  readonly function: number | null;
  /** Number of pain records; absent on a day with only a reflection. */
  readonly num?: number;
  readonly overlay0: Mark;
  readonly overlay1: Mark;
  readonly overlay2: Mark;
  readonly overlay3: Mark;
  readonly overlay4: Mark;
  readonly overlay5: Mark;
}

export interface CalendarMonth {
  readonly year: number;
  /** 0 for January. */
  readonly month: number;
  readonly events: readonly CalendarEvent[];
}

export interface ProcessedData {
  readonly painRecords: readonly ParserRecord[];
  readonly dailyReflections: readonly ParserRecord[];
  readonly sections: readonly ParserSection[];
  readonly painDurations: Readonly<Record<DurationBucket, number>>;
  readonly painTypes: Readonly<Record<'Breakthrough' | 'Intermittent' | 'Constant', number>>;
  readonly averageSeverity: number;
  readonly averageSeverityChange: number;
  readonly averageFunction: number;
  readonly averageFunctionChange: number;
  readonly painRecordChange: number;
  readonly dailyReflectionChange: number;
  readonly severityChartData: readonly DailyScorePoint[];
  readonly functionChartData: readonly DailyScorePoint[];
  readonly calendarsData: readonly CalendarMonth[];
}

/** How the chart of severity and function is drawn. */
export interface GraphOptions {
  readonly id: string;
  readonly disableZoom: boolean;
  readonly hideLegend: boolean;
  readonly minY: number;
  readonly maxY: number;
  readonly numberOfSelectedParticipants: number;
  readonly dataPointSize: number;
  readonly lineWidth: number;
  readonly tooltipTrigger: string;
  readonly margin: {
    readonly top: number;
    readonly right: number;
    readonly bottom: number;
    readonly left: number;
  };
  readonly content_Constant: string;
  readonly content_Intermittent: string;
  readonly content_Breakthrough: string;
}

export interface ParserResult {
  readonly processedData: ProcessedData;
  readonly daterange: ParserDateRange;
  readonly severityAndFunctionGraphConfig: GraphOptions;
}
