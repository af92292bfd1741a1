import type { Credential } from '@/core/server/request';
import { Api } from '@/core/server/texts';
import type { AppThunk } from '@/core/store/types';
import { downloads } from '@/platform/downloads';
import { getReportLinkFromUUID, getReportUUIDForOldReports } from '../actions';
import { isSampleLink } from '../sampleLinks';
import { Report } from '../texts';

/** The report that the screen was opened for. */
export type WantedReport =
  { readonly link: string } | { readonly uuid: string } | { readonly oldId: string | number };

export function wantedReport(params: Readonly<Record<string, unknown>> = {}): WantedReport | undefined {
  const { report_link: link, report_uuid: uuid, report_oldid: oldId } = params;
  if (isSampleLink(link)) return { link };
  if (typeof uuid === 'string' && uuid) return { uuid };
  return typeof oldId === 'string' || typeof oldId === 'number' ? { oldId } : undefined;
}

export function requestStoragePermission() {
  return downloads.requestStoragePermission({
    title: Report.text('downloading_report_permission_request_title'),
    message: Report.text('downloading_report_permission_request_message'),
    buttonPositive: Report.text('downloading_report_permission_request_buttonPositive'),
  });
}

/** The address of the file. Without a `foreign` token, the server is asked as the signed-in user. */
export function resolveLink(
  report: WantedReport,
  foreign?: Credential,
): AppThunk<Promise<string | undefined>> {
  return async (dispatch) => {
    if ('link' in report) return report.link;
    const uuid =
      'uuid' in report
        ? report.uuid
        : (await dispatch(getReportUUIDForOldReports(report.oldId, foreign))).report_uuid;
    return (await dispatch(getReportLinkFromUUID(uuid, foreign))).link;
  };
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** A name that can't lead out of the Downloads folder; undefined when the link has none. */
export function fileNameOf(link: string): string | undefined {
  const [segment = ''] = link.slice(link.lastIndexOf('/') + 1).split(/[#?]/);
  const name = decoded(segment).replace('..', '.').split(/[/\\]/).at(-1);
  return name && name !== '.' && name !== '..' ? name : undefined;
}

/** Saves the file and opens it. The message of its failure is for the user. */
export async function downloadReport(link: string): Promise<void> {
  try {
    const name = fileNameOf(link);
    if (!name) throw new Error('The link names no file');
    await downloads.saveAndOpen({
      link,
      name,
      description: 'Brelvio report',
      shareTitle: 'Report share',
      shareSubject: 'Share using',
    });
  } catch (cause) {
    throw new Error(Api.text('error_in_data_connection'), { cause });
  }
}
