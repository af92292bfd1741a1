import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { App } from '@/modules/Navigator/App';
import { notificationsInit } from '@/modules/Settings/notifications';
import { RemindersAnalyticsController } from '@/modules/Settings/RemindersAnalyticsController';
import { UpgradesController } from '@/modules/Sync/UpgradesController';
import { launchScreen } from '@/platform/launchScreen';
import { becomeOnlyWriter } from '@/platform/onlyWriter';
import { lockToPortrait } from '@/platform/orientation';
import { loadIconFonts, MessageLayers, SplashView, ThemeProvider } from '@/shared/components';
import { LanguageProvider } from '@/core/catalogs/LanguageProvider';
import { setAppLanguage } from '@/core/catalogs/setAppLanguage';
import { isDeveloperBuild } from '@/core/config/getConfig';
import { updateTimeZone } from '@/core/dates';
import { designConstants } from '@/core/designConstants';
import { CrashUsageController } from '@/core/reporting/CrashUsageController';
import { getStore } from '@/core/store/getStore';
import type { AppStore } from '@/core/store/types';
import { AlreadyOpen } from './AlreadyOpen';
import { Overlay } from './Overlay';
import { SplashScene } from './SplashScene';
import { openTestHook } from './testHook';
import { VersionOverlay } from './VersionOverlay';

const restoredTreeDelay = 300;
const launchScreenDelay = 500;

function onUpgradeFinished(): void {
  setTimeout(() => void launchScreen.hide(), launchScreenDelay);
}

/** The restored store, or null when another browser tab already holds the diary. */
async function openDiary(): Promise<AppStore | null> {
  return (await becomeOnlyWriter()) ? getStore() : null;
}

export function Brelvio() {
  const [diary] = useState(openDiary);
  const [store, setStore] = useState<AppStore | null>(null);
  const [isOpenElsewhere, setOpenElsewhere] = useState(false);

  useEffect(() => {
    if (!designConstants.isTablet()) {
      lockToPortrait().catch((error: unknown) => console.warn('The screen could not be locked', error));
    }
    updateTimeZone();
    loadIconFonts().catch((error: unknown) => console.warn('An icon font could not be loaded', error));
  }, []);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    void diary.then((restored) => {
      if (!restored) {
        setOpenElsewhere(true);
        return;
      }
      openTestHook(restored);
      setAppLanguage(restored.getState().settings.language ?? 'default');
      timer = setTimeout(() => setStore(restored), restoredTreeDelay);
      notificationsInit();
    });
    return () => clearTimeout(timer);
  }, [diary]);

  if (!store) {
    return (
      <SafeAreaProvider>
        <ThemeProvider splash>{isOpenElsewhere ? <AlreadyOpen /> : <SplashView />}</ThemeProvider>
      </SafeAreaProvider>
    );
  }
  return (
    <SafeAreaProvider>
      <LanguageProvider>
        <Provider store={store}>
          <ThemeProvider>
            <View style={styles.fill}>
              <UpgradesController onUpgradeFinished={onUpgradeFinished} />
              <CrashUsageController />
              <App startScreen={SplashScene} />
              <MessageLayers />
              <RemindersAnalyticsController />
              {isDeveloperBuild() && <VersionOverlay />}
            </View>
          </ThemeProvider>
          <Overlay />
        </Provider>
      </LanguageProvider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
