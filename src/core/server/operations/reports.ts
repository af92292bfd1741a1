import * as v from 'valibot';
import { WAIT_LIMIT } from '../../waitLimit';
import { type Checked, empty, ignored, maybe, numberOrText, open, operation } from './operation';

const flag = v.picklist([0, 1]);
const names = v.optional(v.array(v.string()));
/** Instants and offsets from UTC, in milliseconds. */
const time = v.optional(v.number());

const sortEntry = v.union([
  v.object({ sort_order: v.picklist(['asc', 'desc']) }),
  v.object({ sort_by: v.picklist(['timing', 'timing_h_m', 'timing_h_m_s', 'severity', 'pain_duration']) }),
]);
/** How the record details are sorted: one entry of each kind stands among their field names. */
export type ReportSort = Checked<typeof sortEntry>;

/** Besides its type, it names the values to mark under the names of their lists. */
const overlaySettings = open({ pref_type: v.literal('overlay_settings') });

const range = v.optional(v.object({ start: v.number(), end: v.number() }));
/** Like "> 3600". */
const comparison = v.optional(v.string());

/** The criteria of the app's filter. A criterion that leaves nothing out is absent. */
const filterSettings = open({
  start_date: time,
  end_date: time,
  filter_mode: v.optional(v.picklist(['any', 'all', 'none'])),
  /** Names the kinds of entry. */
  record_types: v.optional(v.string()),
  severity_range: range,
  reflection_score_range: range,
  timing_h_m_s: comparison,
  pain_duration: comparison,
  pain_type: names,
  location: names,
  symptom: names,
  character: names,
  aggravating_factor: names,
  ineffective_factor: names,
  alleviating_factor: names,
  environment: names,
  meaningful_activities: names,
});

/** A section that is left out is absent, unless it is a flag. */
const reportRequest = v.object({
  pain_summary: flag,
  change_values: v.optional(flag),
  patient_profile: names,
  charts_view: names,
  timeline_view: names,
  pain_details: v.optional(v.array(v.union([v.string(), sortEntry]))),
  calendar_view: v.optional(v.object({ overlay_settings: v.array(overlaySettings) })),
  start_offset: v.number(),
  end_offset: v.number(),
  time_offset: v.number(),
  filter_settings: v.optional(filterSettings),
  compare_to_end_date: time,
  compare_to_end_offset: time,
  compare_to_start_date: time,
  compare_to_start_offset: time,
  filter_summary: flag,
  pkg_name: v.string(),
  cover_page: v.string(),
});
export type ApiReportGenerateObject = Checked<typeof reportRequest>;

const included = v.optional(v.pipe(v.unknown(), v.transform(Boolean)), false);

const previousReport = v.object({
  uuid: v.string(),
  /** "YYYY-MM-DD hh-mm" in the device's zone. */
  generated_at: v.string(),
  /** "YYYY-MM-DD". */
  start_date: v.string(),
  end_date: v.string(),
  summary: included,
  profile: included,
  records: included,
  charts: included,
  timeline: included,
  calendar: included,
});
export type PreviousReport = Checked<typeof previousReport>;

const byUuid = v.object({ report_uuid: v.string() });

export const reportOperations = {
  /** The server only takes the order, while the app waits: a mail and a push message tell when the report is ready. */
  coreGenerateReportPost: operation('/core/generateReport', reportRequest, ignored, { timeout: WAIT_LIMIT }),
  coreListUserReportsPost: operation('/core/listUserReports', empty, v.array(previousReport)),
  /** For old links, which name a report by its number. */
  coreGetReportUuidPost: operation('/core/getReportUuid', v.object({ report_id: numberOrText }), byUuid),
  coreDownloadUserReportPost: operation(
    '/core/downloadUserReport',
    byUuid,
    v.object({ link: maybe(v.string()) }),
  ),
};
