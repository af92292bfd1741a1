/*
 * Lists the one-time repairs and additions that bring stored data up to the installed build.
 * `upgrade` goes through the list, starts the steps that fall between the old build and the new
 * one, and catches the failure of each. It doesn't wait for one step before it starts the next, so
 * a step can't count on the asynchronous part of an earlier one being finished.
 */
import { sync } from '@/core/server/sync';
import type { AppThunk } from '@/core/store/types';
import { addNewDefaultField } from '@/modules/Fields/actions';
import type { FieldType } from '@/modules/Fields/model';
import { setDarkModeIntroductionShow } from '@/modules/Settings/actions';
import { deviceItems } from '@/platform/deviceItems';
import { FindRecordsWithMissingID, FixBrokenFields, FixDailyReflections } from './repairs';

export interface UpgradeStep {
  /** The build that introduced the step. */
  readonly version: number;
  /**
   * Makes the thunk only when the step is run, so loading the list changes nothing.
   */
  readonly script: () => AppThunk<Promise<void>>;
}

type BuiltInValue = readonly [type: FieldType, icon_code: string, name: string];

/**
 * Dispatches the values one by one in the order given. A value that the user already has under
 * that name isn't doubled: it keeps its place and stays visible, and gains the icon.
 */
function addHiddenValues(values: readonly BuiltInValue[]): UpgradeStep['script'] {
  return () => async (dispatch) => {
    for (const [type, icon_code, name] of values) {
      dispatch(addNewDefaultField(type, { name, icon_code, icon_color: '#000' }));
    }
  };
}

const addHandsToLocations = addHiddenValues([
  ['location', 'locations-arms', 'Arms'],
  ['location', 'locations-arm-left', 'Arm (Left)'],
  ['location', 'locations-arm-right', 'Arm (Right)'],
  ['location', 'locations-hands', 'Hands'],
  ['location', 'locations-hand-left', 'Hand (Left)'],
  ['location', 'locations-hand-right', 'Hand (Right)'],
]);

/**
 * The same text serves as an aggravating and as an alleviating factor; the type keeps the two
 * values apart.
 */
const tens = 'TENS (Transcutaneous Electrical Nerve Stimulation)';

const addNewFieldsPelvis = addHiddenValues([
  ['location', 'locations-pelvis', 'Pelvis'],
  ['location', 'locations-testicles', 'Testicles'],
  ['symptom', 'other-associated-symptoms-moodswing', 'Mood swings'],
  ['aggravating_factor', 'aggravating-factors-tens', tens],
  ['aggravating_factor', 'aggravating-factors-physiotherapy', 'Physiotherapy'],
  ['alleviating_factor', 'alleviating-factors-tens', tens],
  ['alleviating_factor', 'alleviating-factors-physiotherapy', 'Physiotherapy'],
  ['character', 'characteristics-stinging', 'Stinging'],
]);

const addUpdatedLocally: UpgradeStep['script'] = () => async (dispatch) => {
  dispatch({ type: 'UPDATE_1806_ADD_LOCALLY_UPDATED' });
};

/**
 * The time has to go back to 0 before the sync starts, or the run would build on the last good one
 * and not fetch everything.
 */
const forceFullSync: UpgradeStep['script'] = () => (dispatch) => {
  dispatch({ type: 'SYNC_SUCCESS', payload: 0 });
  return dispatch(sync());
};

const addDarkMode: UpgradeStep['script'] = () => (dispatch) => {
  dispatch(setDarkModeIntroductionShow(true));
  // The app stays as the user knows it until they choose.
  return deviceItems.setItem('THEME_STATE', 'light');
};

/** One-time changes to stored data, oldest first. A new step takes the number of the build that brings it. */
export const upgradeSteps: readonly UpgradeStep[] = [
  { version: 1680, script: FixDailyReflections },
  { version: 1742, script: addHandsToLocations },
  { version: 1806, script: addUpdatedLocally },
  { version: 1850, script: FindRecordsWithMissingID },
  { version: 1976, script: forceFullSync },
  { version: 2474, script: FixBrokenFields },
  { version: 2681, script: addDarkMode },
  { version: 2806, script: addNewFieldsPelvis },
];
