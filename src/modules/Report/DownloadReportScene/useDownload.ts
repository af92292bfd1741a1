import { useEffect, useState } from 'react';
import type { ApiErrorResult } from '@/core/server/failures';
import { ResultCode } from '@/core/server/operations/resultCodes';
import type { Credential } from '@/core/server/request';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { showErrorDialog, Toast } from '@/shared/components';
import { Report } from '../texts';
import { downloadReport, requestStoragePermission, resolveLink, type WantedReport } from './download';

type Step =
  | { readonly name: 'progress' | 'login' | 'permission' | 'done' }
  | { readonly name: 'problem'; readonly failure?: Partial<ApiErrorResult> };

interface Attempt {
  readonly report: WantedReport | undefined;
  /** The token of a log-in that was made for this download alone. */
  readonly foreign?: Credential;
}

/** For the signed-in user's own token, the door to the server answers these. */
const tokenRefusals: readonly number[] = [
  ResultCode.loggedOut,
  ResultCode.tokenExpired,
  ResultCode.deviceIdNeeded,
];

function stepAfter(failure: Partial<ApiErrorResult>, { foreign }: Attempt): Step {
  const code = Number(failure.result_code);
  if (code === ResultCode.unknownReport || (foreign && tokenRefusals.includes(code))) {
    Toast.show({ text: Report.text('downloading_report_not_authorized_toast') });
    return { name: 'login' };
  }
  showErrorDialog(null, failure);
  return { name: 'problem', failure };
}

function run(attempt: Attempt): AppThunk<Promise<Step>> {
  return async (dispatch) => {
    if (!attempt.report) return { name: 'problem' };
    try {
      // Before the link is asked for: that doesn't last, and the user may take their time.
      if ((await requestStoragePermission()) !== 'granted') return { name: 'permission' };
      const link = await dispatch(resolveLink(attempt.report, attempt.foreign));
      if (link) await downloadReport(link);
      return { name: 'done' };
    } catch (failure) {
      return stepAfter(failure as Partial<ApiErrorResult>, attempt);
    }
  };
}

/** Downloads one report, from the mounting on. Leaving the screen doesn't stop it. */
export function useDownload(report: WantedReport | undefined) {
  const dispatch = useAppDispatch();
  const mayStart = useAppSelector(({ auth }) => Boolean(auth.user?.token || (report && 'link' in report)));
  const [attempt, setAttempt] = useState<Attempt | null>(mayStart ? { report } : null);
  const [step, setStep] = useState<Step>({ name: mayStart ? 'progress' : 'login' });

  useEffect(() => {
    if (attempt) void dispatch(run(attempt)).then(setStep);
  }, [attempt, dispatch]);

  const startWith = (foreign?: Credential) => {
    setStep({ name: 'progress' });
    setAttempt({ report, foreign });
  };
  return { step, startWith, retry: () => startWith(attempt?.foreign) };
}
