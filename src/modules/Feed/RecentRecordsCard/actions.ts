/*
 * Turns presses on the card into store changes followed by navigation. What the next screen needs
 * is dispatched first, and the thunks for reflections wait for that to finish before they
 * navigate. Opening one day and showing all records differ in the filter they set and then share
 * the way to the records tab.
 */
import { clockReading, MILLISECONDS_IN_DAY, timeOfDay, wallTime } from '@/core/dates/clock';
import { rootNavigation } from '@/core/navigation/rootNavigation';
import { trackRecentRecordsPress } from '@/core/reporting/tracking';
import type { AppThunk } from '@/core/store/types';
import { setDateRange, showDay } from '@/modules/Filter/actions';
import { setRecordToEdit } from '@/modules/Records/actions';
import { prepareReflectionOn } from '@/modules/Records/CreateReflectionScene/openReflection';
import { setTimeDraft } from '@/modules/Records/editing';
import { editorRouteOf } from '@/modules/Records/EntryEditor/namedEntry';
import type { DailyReflection } from '@/modules/Records/model';

/**
 * Joins the chosen day with the present time of day. On day 100 at 07:30 the sum is 100 *
 * 86,400,000 + 27,000,000 = 8,667,000,000, a wall clock reading that `wallTime` then converts.
 */
function atThisTimeOn(day: number, now: number): number {
  return wallTime(day * MILLISECONDS_IN_DAY + timeOfDay(clockReading(now)));
}

export function addRecordOn(day: number): AppThunk {
  return (dispatch, _getState, { now }) => {
    // The route's params are empty, so the chosen day travels through the store and must be there
    // before the screen opens.
    dispatch(setTimeDraft(atThisTimeOn(day, now())));
    trackRecentRecordsPress('previous_day');
    rootNavigation.navigate('common', { screen: 'createRecord', params: {} });
  };
}

export function addReflectionOn(day: number): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(prepareReflectionOn(day));
    rootNavigation.navigate('common', { screen: 'createReflection' });
  };
}

export function editReflection(reflection: DailyReflection): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(setRecordToEdit(reflection));
    rootNavigation.navigate('common', editorRouteOf(reflection));
  };
}

export function openDay(day: number): AppThunk {
  return (dispatch) => {
    dispatch(showDay(day));
    dispatch(openRecordsTab());
  };
}

export function showAllRecords(): AppThunk {
  return (dispatch) => {
    trackRecentRecordsPress('allRecords');
    // Replaces whatever range was set, before the tab comes into view.
    dispatch(setDateRange('alltime'));
    dispatch(openRecordsTab());
  };
}

/** The timestamp brings the records back, also when the user has picked another tab since the last such visit. */
function openRecordsTab(): AppThunk {
  return (_dispatch, _getState, { now }) => {
    const params = { initialTab: 'records', timestamp: now() };
    rootNavigation.navigate('home', { screen: 'tab', params: { screen: 'results', params } });
  };
}
