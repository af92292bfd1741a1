import { clockReading, dayOf } from '@/core/dates/clock';
import type { AppThunk } from '@/core/store/types';
import { isEmpty } from '../entries';
import { ownDay } from '../joinReflections';

/**
 * Gives a record that was written on an earlier day the time of its last change. One without a chosen time is of the
 * moment in which it is saved: an evening's pain would become the next morning's.
 */
export function keepDayOfWriting(): AppThunk {
  return (dispatch, getState, { now }) => {
    const { current, begun } = getState().records;
    const { record } = current;
    if (!record || isEmpty(record) || record.recordTime !== undefined || !begun.record) return;
    const { recordTime, timeOffset } = begun.record;
    if (recordTime === undefined || ownDay({ recordTime, timeOffset }) === dayOf(clockReading(now()))) return;
    dispatch({ type: 'PREPARE_NEW_RECORD', payload: { record: { ...record, recordTime } } });
  };
}
