import { resultCodeOf } from '@/core/server/failures';
import type { AppThunk } from '@/core/store/types';
import type { SyncAction } from './model';
import { type UpgradeStep, upgradeSteps } from './upgradeSteps';

/** The installations numbered 1 came after this build, and store what its steps would make. */
const STEPS_HELD_BY_BUILD_1 = 2806;

function runStep({ version, script }: UpgradeStep): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(script());
    } catch (failure) {
      console.warn(`Upgrade step ${version} failed with code ${resultCodeOf(failure)}`);
    }
  };
}

/** Starts the steps of the builds after `previous`. It waits for none, and one that fails stops no other. */
function upgrade(previous: number, current: number): AppThunk {
  return (dispatch) => {
    const done = previous === 1 ? STEPS_HELD_BY_BUILD_1 : previous;
    for (const step of upgradeSteps) {
      if (done < step.version && step.version <= current) void dispatch(runStep(step));
    }
  };
}

function markUpgrade(build: number): SyncAction {
  return { type: 'UPGRADE_APP_VERSION', payload: build };
}

/** After a downgrade the higher number stays, so that no step runs twice. */
export function upgradeTo(installed: number): AppThunk {
  return (dispatch, getState) => {
    const previous = getState().upgrade.appVersion ?? 0;
    if (installed > previous) {
      dispatch(upgrade(previous, installed));
      // The results were worked out from what the steps have just changed.
      dispatch({ ...markUpgrade(installed), shouldFilter: true });
    }
  };
}
