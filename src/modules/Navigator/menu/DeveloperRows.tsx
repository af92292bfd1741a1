/*
 * Offers switches for testing: a simulated network error, the debugging of reminders and the
 * fetching of a new bundle. The two toggles report the tap and then flip a value kept outside this
 * component, and their texts name what the next tap will do.
 */
import { useState } from 'react';
import { isDeveloperBuild } from '@/core/config/getConfig';
import { trackBottomNavigatorClicks } from '@/core/reporting/tracking';
import { hasNetworkError, toggleNetworkError } from '@/core/server/network';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { debugRemindersToggle } from '@/modules/Settings/actions';
import { BundleUpdateMenuItem } from './BundleUpdateMenuItem';
import { MenuItem } from './MenuItem';

/** The menu's first rows in builds that are not for production. */
export function DeveloperRows({ onOpenComponents }: { readonly onOpenComponents: () => void }) {
  const dispatch = useAppDispatch();
  const debugsReminders = useAppSelector(({ settings }) => settings.debug_reminders);
  // The switch itself lives in the network module, which doesn't cause a render. This copy is read
  // from it once on mount, so reopening the menu shows the true position.
  const [isOffline, setOffline] = useState(hasNetworkError);
  const toggleNetwork = () => {
    trackBottomNavigatorClicks('Menu_network');
    // The toggle returns the new position, which keeps the copy in step.
    setOffline(toggleNetworkError());
  };
  const toggleDebug = () => {
    trackBottomNavigatorClicks('Menu_debug_reminders');
    dispatch(debugRemindersToggle());
  };
  return (
    <>
      {isDeveloperBuild() && <MenuItem row={{ text: 'Open Components' }} onPress={onOpenComponents} />}
      <MenuItem
        row={{ text: isOffline ? 'Disable Network error' : 'Enable network error' }}
        onPress={toggleNetwork}
      />
      <MenuItem
        row={{ text: debugsReminders ? 'Disable reminders debug' : 'Enable reminders debug' }}
        onPress={toggleDebug}
      />
      <BundleUpdateMenuItem />
    </>
  );
}
