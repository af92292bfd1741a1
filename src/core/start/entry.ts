import { configureNotifications } from '../../modules/Settings/notifications';
import { startBackgroundTask } from '../../platform/backgroundTask';
import { launchScreen } from '../../platform/launchScreen';
import { registerRoot } from '../../platform/registerRoot';
import { Brelvio } from './Brelvio';
import './catalogs';
import './screens';
import './store';

/** Nothing needs doing in the background yet; the platform keeps the appointment. */
function backgroundFetchHandler(): void {}

startBackgroundTask(backgroundFetchHandler, 15).catch((error: unknown) =>
  console.warn('The background task could not be started', error),
);
configureNotifications();
// Otherwise the platform takes it away with the first drawing, which is empty.
void launchScreen.keep();
registerRoot('Brelvio', Brelvio);
