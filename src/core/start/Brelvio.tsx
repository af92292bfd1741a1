/*
 * Root component: it shows a splash until the stored state is restored, then mounts the app around
 * that store. Restoring sets the language first, and the store reaches the tree after a short
 * delay. Once mounted, `UpgradesController` reports the end of its work, which hides the
 * platform's launch screen after another delay.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { FieldNames } from '../../modules/Fields/fieldNames';
import { App } from '../../modules/Navigator/App';
import { PainGuide } from '../../modules/PainGuide/texts';
import { notificationsInit } from '../../modules/Settings/notifications';
import { RemindersAnalyticsController } from '../../modules/Settings/RemindersAnalyticsController';
import { UpgradesController } from '../../modules/Sync/UpgradesController';
import { launchScreen } from '../../platform/launchScreen';
import { lockToPortrait } from '../../platform/orientation';
import { SplashView } from '../../shared/components/SplashView';
import { ThemeProvider } from '../../shared/components/theme';
import { setAppLanguage } from '../catalogs/setAppLanguage';
import { SharedStrings } from '../catalogs/SharedStrings';
import { isDeveloperBuild } from '../config/getConfig';
import { updateTimeZone } from '../dates';
import { designConstants } from '../designConstants';
import { CrashUsageController } from '../reporting/CrashUsageController';
import { getStore } from '../store/getStore';
import type { AppStore } from '../store/types';
import { Overlay } from './Overlay';
import { SplashScene } from './SplashScene';
import { VersionOverlay } from './VersionOverlay';

/**
 * Milliseconds between the restored store and the mounting of the app's tree.
 */
const restoredTreeDelay = 300;
const launchScreenDelay = 500;

function onUpgradeFinished(): void {
  setTimeout(() => void launchScreen.hide(), launchScreenDelay);
}

/** Lists name their values in the language that the app starts with, whatever the phone speaks. */
function startLanguage(setting: string): void {
  setAppLanguage(setting);
  // Read back from `SharedStrings` after the setting is applied, because the setting itself may be
  // just 'default', which names no language.
  FieldNames.setLanguage(SharedStrings.getLanguage());
  PainGuide.setLanguage(SharedStrings.getLanguage());
}

export function Brelvio() {
  // `getStore` is passed, not called, so later renders keep the same promise and the effect below
  // doesn't run again.
  const [pendingStore] = useState(getStore);
  const [store, setStore] = useState<AppStore | null>(null);

  useEffect(() => {
    // Tablets stay free to rotate. A failed lock is only logged and doesn't hold up the start.
    if (!designConstants.isTablet()) {
      lockToPortrait().catch((error: unknown) => console.warn('The screen could not be locked', error));
    }
    updateTimeZone();
  }, []);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    void pendingStore.then((restored) => {
      // The language has to be set before `setStore`, so that the first render of the app already
      // finds its texts in it.
      startLanguage(restored.getState().settings.language ?? 'default');
      timer = setTimeout(() => setStore(restored), restoredTreeDelay);
      notificationsInit();
    });
    // Unmounting during the delay cancels the pending `setStore`; before the timer exists,
    // clearing undefined does nothing.
    return () => clearTimeout(timer);
  }, [pendingStore]);

  // No `Provider` surrounds this branch, so nothing in it may use the store.
  if (!store) {
    return (
      <SafeAreaProvider>
        <ThemeProvider splash>
          <SplashView />
        </ThemeProvider>
      </SafeAreaProvider>
    );
  }
  // `Overlay` comes after the themed tree, so it is drawn above it; it can use the store but gets
  // nothing from this `ThemeProvider`.
  return (
    <SafeAreaProvider>
      <View style={styles.fill}>
        <Provider store={store}>
          <ThemeProvider>
            <View style={styles.fill}>
              <UpgradesController onUpgradeFinished={onUpgradeFinished} />
              <CrashUsageController />
              <App startScreen={SplashScene} />
              <RemindersAnalyticsController />
              {isDeveloperBuild() && <VersionOverlay />}
            </View>
          </ThemeProvider>
          <Overlay />
        </Provider>
      </View>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
