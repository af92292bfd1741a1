/*
 * Holds the build up to which upgrade steps have been started; it takes over any number, as
 * `upgradeTo` does the comparing.
 */
import type { SliceReducer } from '@/core/store/types';
import { deviceFacts } from '@/platform/deviceFacts';
import type { UpgradeState } from './model';

/** A new installation has nothing to upgrade. */
const initialState: UpgradeState = { appVersion: Number(deviceFacts.buildNumber) };

export const UpgradesReducer: SliceReducer<UpgradeState> = (state = initialState, action) =>
  action.type === 'UPGRADE_APP_VERSION' ? { ...state, appVersion: action.payload } : state;
