import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { type ApiErrorResult, toErrorResult } from '@/core/server/failures';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { WAIT_LIMIT } from '@/core/waitLimit';
import { withTimeout } from '@/platform/withTimeout';
import { listPreviousReports } from '../actions';

/** Fetches the user's reports whenever the screen comes into view, and again on `retry`. */
export function useReportList() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [attempt, setAttempt] = useState(1);
  const [hasCome, setHasCome] = useState(false);
  const [failure, setFailure] = useState<ApiErrorResult>();

  useEffect(() => {
    if (!isFocused) return;
    let isWanted = true;
    function end(reason?: ApiErrorResult) {
      if (!isWanted) return;
      setHasCome(!reason);
      setFailure(reason);
    }
    withTimeout(WAIT_LIMIT, () => dispatch(listPreviousReports())).then(
      () => end(),
      (reason: unknown) => end(toErrorResult(reason)),
    );
    return () => void (isWanted = false);
  }, [dispatch, isFocused, attempt]);

  const reports = useAppSelector(({ report }) => report.previous_reports);
  return {
    /** Undefined until it is known. An empty list that was stored earlier may lack a report. */
    reports: reports?.length || hasCome ? (reports ?? undefined) : undefined,
    failure,
    retry() {
      setFailure(undefined);
      setAttempt(attempt + 1);
    },
  };
}
