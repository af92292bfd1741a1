import type { AppThunk } from '@/core/store/types';
import { timeOnAnotherDay } from '../begun';

/**
 * Gives a record that was written on an earlier day the time of its last change. One without a chosen time is of the
 * moment in which it is saved: an evening's pain would become the next morning's.
 */
export function keepDayOfWriting(): AppThunk {
  return (dispatch, getState, { now }) => {
    const { current, begun } = getState().records;
    const { record } = current;
    const time = now();
    const recordTime = timeOnAnotherDay(begun, time);
    if (!record || record.recordTime !== undefined || recordTime === undefined) return;
    // The clock was ahead when it was written.
    if (recordTime > time) return;
    dispatch({ type: 'PREPARE_NEW_RECORD', payload: { record: { ...record, recordTime } } });
  };
}
