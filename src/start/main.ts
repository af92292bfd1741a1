import './catalogs';
import './screens';
import './store';
import { reportUncaught } from '@/core/reporting/reportError';
import { followLink } from '@/modules/Navigator/linking';
import {
  configureNotifications,
  listenToNotifications,
  refreshInBackground,
} from '@/modules/Settings/notifications/setUp';
import { startBackgroundTask } from '@/platform/backgroundTask';
import { takeAssetsFromApp } from '@/platform/developerBundle';
import { launchScreen } from '@/platform/launchScreen';
import { registerRoot } from '@/platform/registerRoot';
import { discardLeftPhotos } from '@/platform/temporaryFile';
import { onUncaughtError } from '@/platform/uncaughtErrors';
import { Brelvio } from './Brelvio';

/** After ten hours an hourly reminder has used up the firings that are scheduled ahead. */
const reminderRefreshMinutes = 180;

onUncaughtError(reportUncaught);
startBackgroundTask(refreshInBackground, reminderRefreshMinutes).catch((error: unknown) =>
  console.warn('The background task could not be started', error),
);
takeAssetsFromApp();
discardLeftPhotos();
configureNotifications();
listenToNotifications(followLink);
// Otherwise the platform hides the splash screen at the first render, which is empty.
void launchScreen.keep();
registerRoot('Brelvio', Brelvio);
