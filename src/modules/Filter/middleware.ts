/*
 * Hooks filtering into the store. An action first reaches the reducers; if it changed the value
 * lists, corrections may follow, and if the action or a correction calls for it, a run starts. The
 * run finds the entries and leaves a timer that sends the insights together with those entries.
 * One timer is shared by all runs, so a new run replaces one that is still waiting.
 */
import type { Middleware } from 'redux';
import { isLogout } from '@/core/store/actions';
import type { AppAction, RootState } from '@/core/store/types';
import { parserInvocation } from '@/modules/Insights/parserInvocation';
import { getOverlays } from '@/modules/Records/overlays';
import { shownCriteria } from './filterRecords';
import { findEntries, findInsightsRecords, insightsWindow, withMedicationNames } from './filterRun';
import { followValueLists } from './followValueLists';
import type { FilterAction } from './model';

const INSIGHTS_DELAY = 10;

/**
 * Keeps the results in step with the diary, the value lists and the criteria. The entries are filtered at
 * once; the insights follow when the screen has had time to react.
 */
export const filterRecordsMiddleware: Middleware<object, RootState> =
  ({ getState }) =>
  (next) => {
    // Goes to `next`, not to `dispatch`, so that a result does not pass through this middleware
    // again.
    const send = (action: FilterAction) => next(action);
    let insights: ReturnType<typeof setTimeout> | undefined;

    return (action) => {
      const { type, shouldFilter, applyDateRange } = action as AppAction;
      const listsBefore = getState().fields;
      const result = next(action);

      const listsChanged = getState().fields !== listsBefore;
      const corrections = listsChanged ? followValueLists(getState(), listsBefore) : [];
      corrections.forEach((correction) => next(correction));

      const runs =
        shouldFilter ||
        applyDateRange ||
        corrections.length > 0 ||
        (listsChanged && type === 'SYNC_CUSTOM_LISTS_SUCCESS');
      // Pending insights would be replaced at once, or belong to a diary that was removed.
      if (runs || isLogout({ type })) clearTimeout(insights);
      if (!runs) return result;

      // Read again after the corrections, as these may have changed the criteria.
      const { records, filter } = getState();
      const criteria = shownCriteria(filter);
      const now = Date.now();
      const entries = findEntries(records.list, criteria, now);
      // The diary, the criteria and the time are those of the run, so that entries and insights
      // agree; value lists, user and overlays are read when the timer fires.
      insights = setTimeout(() => {
        const state = getState();
        const userId = state.auth.user?.user_id;
        const insightsRecords = findInsightsRecords(records.list, criteria, state.fields, userId);
        const date = insightsWindow(criteria, entries, now);
        const payload = parserInvocation(
          insightsRecords,
          userId,
          { ...date, first_day: entries.first_day, last_day: entries.last_day },
          withMedicationNames(getOverlays(state), state.fields),
        );
        send({ type: 'FILTER_RECORDS_PARSER_FINISHED', payload, date });
        send({
          type: 'FILTER_RECORDS_END',
          payload: { ...entries, filteredWithoutDateRange: insightsRecords },
        });
      }, INSIGHTS_DELAY);
      // With a run, the dispatch returns what this action gives instead of `result`.
      return send({ type: 'FILTER_RECORDS_FINISHED' });
    };
  };
