type Flag = 0 | 1;

/** How the record details are sorted: one key of each kind stands among their field names. */
export type ReportSort =
  | { readonly sort_order: 'asc' | 'desc' }
  | { readonly sort_by: 'timing' | 'timing_h_m' | 'timing_h_m_s' | 'severity' | 'pain_duration' };

export interface PreviousReport {
  readonly uuid: string;
  /** "YYYY-MM-DD hh-mm" in the device's zone. */
  readonly generated_at: string;
  /** "YYYY-MM-DD". */
  readonly start_date: string;
  readonly end_date: string;
  readonly summary: boolean;
  readonly profile: boolean;
  readonly records: boolean;
  readonly charts: boolean;
  readonly timeline: boolean;
  readonly calendar: boolean;
}

/** What the next report holds: a flag for each section and the fields chosen in it. */
export interface ReportState {
  readonly pain_summary_enabled: Flag;
  readonly pain_summary: readonly string[];
  readonly filter_summary_enabled: Flag;
  readonly patient_profile_enabled: Flag;
  readonly patient_profile: readonly string[];
  readonly charts_view_enabled: Flag;
  readonly charts_view: readonly string[];
  readonly timeline_view_enabled: Flag;
  readonly timeline_view: readonly string[];
  readonly pain_details_enabled: Flag;
  readonly pain_details: readonly (string | ReportSort)[];
  readonly calendar_view_enabled: Flag;
  readonly calendar_view: { readonly overlay_settings: readonly unknown[] };
  /** As the server last listed them. */
  readonly previous_reports: readonly PreviousReport[] | null;
}

export type ReportAction = never;
