import { isLogout } from '@/core/store/actions';
import type { SliceReducer } from '@/core/store/types';
import type { ReportState } from './model';

const REPORT_INITIAL: ReportState = {
  pain_summary_enabled: 1,
  pain_summary: ['change_values'],
  filter_summary_enabled: 0,
  patient_profile_enabled: 0,
  patient_profile: [],
  charts_view_enabled: 0,
  charts_view: [],
  timeline_view_enabled: 0,
  timeline_view: [],
  pain_details_enabled: 0,
  pain_details: [{ sort_order: 'desc' }, { sort_by: 'timing' }],
  calendar_view_enabled: 0,
  calendar_view: { overlay_settings: [] },
  previous_reports: null,
};

export const ReportReducer: SliceReducer<ReportState> = (state = REPORT_INITIAL, action) =>
  isLogout(action) ? REPORT_INITIAL : state;
