import { trackGenerateReport, trackGoal } from '@/core/reporting/tracking';
import { callServer } from '@/core/server/callServer';
import { toErrorResult } from '@/core/server/failures';
import type { AnswerOf, RequestOf } from '@/core/server/operations';
import { checkToken, type Credential, request } from '@/core/server/request';
import { latestRequest } from '@/core/server/session';
import type { AppThunk } from '@/core/store/types';
import {
  REPORT_FIELDS,
  type ReportAction,
  type ReportSection,
  type SectionWithFields,
  type SortKey,
  type SortOrder,
} from './model';
import { reportRequest } from './reportRequest';

export function checkSection(section: ReportSection): ReportAction {
  return { type: 'REPORT_CHECK_SECTION', payload: section };
}

export function checkField(section: SectionWithFields, field: string): ReportAction {
  return { type: 'REPORT_CHECK_FIELD', payload: { section, field } };
}

/** Chooses the fields that a section still lacks. One that has them all is switched off. */
export function checkAllFields(section: SectionWithFields): AppThunk {
  return (dispatch, getState) => {
    const chosen = getState().report[section];
    const missing = REPORT_FIELDS[section].filter((field) => !chosen.includes(field));
    if (missing.length === 0) dispatch(checkSection(section));
    for (const field of missing) dispatch(checkField(section, field));
  };
}

export function setSort(key: SortKey): ReportAction {
  return { type: 'REPORT_SET_SORT', payload: key };
}

export function setSortOrder(order: SortOrder): ReportAction {
  return { type: 'REPORT_SET_SORT_ORDER', payload: order };
}

/** Resolves once the server has accepted the request. After a failure the options stay as they were. */
export function generateReport(): AppThunk<Promise<void>> {
  return async (dispatch, getState, { now }) => {
    checkToken(getState());
    const body = reportRequest(getState(), now());
    dispatch({ type: 'GENERATE_REPORT' });
    trackGoal('Generate Report');
    await dispatch(callServer('coreGenerateReportPost', body, 'GENERATE_REPORT'));
    trackGenerateReport();
    dispatch({ type: 'GENERATE_REPORT_SUCCESS' });
  };
}

export function listPreviousReports(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const isWanted = dispatch(latestRequest('previous reports'));
    dispatch({ type: 'GET_PREVIOUS_REPORTS' });
    const payload = await dispatch(callServer('coreListUserReportsPost', {}, 'GET_PREVIOUS_REPORTS'));
    if (isWanted()) dispatch({ type: 'GET_PREVIOUS_REPORTS_SUCCESS', payload });
  };
}

/**
 * Asks as the signed-in user, or with a token that was got for one download. What the server says of such a
 * token is nothing to recover from: a silent log-in would be the signed-in user's.
 */
function callAs<Name extends 'coreGetReportUuidPost' | 'coreDownloadUserReportPost'>(
  foreign: Credential | undefined,
  name: Name,
  body: RequestOf<Name>,
  reason: string,
): AppThunk<Promise<AnswerOf<Name>>> {
  if (!foreign) return callServer(name, body, reason);
  return (dispatch) =>
    dispatch(request(name, body, foreign)).catch((failure: unknown) => {
      throw toErrorResult(failure);
    });
}

export function getReportUUIDForOldReports(report_id: string | number, foreign?: Credential) {
  return callAs(foreign, 'coreGetReportUuidPost', { report_id }, 'GET_REPORT_UUID');
}

export function getReportLinkFromUUID(report_uuid: string, foreign?: Credential) {
  return callAs(foreign, 'coreDownloadUserReportPost', { report_uuid }, 'GET_REPORT_LINK');
}
