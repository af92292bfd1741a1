import { useEffectEvent, useLayoutEffect } from 'react';
import { useAppDispatch } from '@/core/store/hooks';
import { deviceFacts } from '@/platform/deviceFacts';
import { upgradeTo } from './upgrade';

interface Props {
  readonly onUpgradeFinished: () => void;
}

/** Starts the upgrade steps once per start of the app, before the components after it begin their work. */
export function UpgradesController({ onUpgradeFinished }: Props) {
  const dispatch = useAppDispatch();
  const finish = useEffectEvent(onUpgradeFinished);

  useLayoutEffect(() => {
    dispatch(upgradeTo(Number(deviceFacts.buildNumber)));
    finish();
  }, [dispatch]);

  return null;
}
