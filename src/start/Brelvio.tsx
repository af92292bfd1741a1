/*
 * Builds the root of the app and decides what it shows while the diary is being opened.
 * `useOpening` reports the step: before `open` there is no store to hand on, so a splash, a
 * question or a notice is drawn in the light theme. Once open, the store it returns feeds the
 * providers, the app and the controllers beside it.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { LanguageProvider } from '@/core/catalogs/LanguageProvider';
import { isDeveloperBuild } from '@/core/config/getConfig';
import { designConstants } from '@/core/designConstants';
import { CrashUsageController } from '@/core/reporting/CrashUsageController';
import { unreadableQuestion } from '@/core/store/unreadableQuestion';
import { StandInDialog } from '@/modules/Auth/providers/StandInDialog';
import { App } from '@/modules/Navigator/App';
import { RemindersAnalyticsController } from '@/modules/Settings/RemindersAnalyticsController';
import { SyncController } from '@/modules/Sync/SyncController';
import { UpgradesController } from '@/modules/Sync/UpgradesController';
import { launchScreen } from '@/platform/launchScreen';
import { lockToPortrait } from '@/platform/orientation';
import { loadIconFonts, MessageLayers, SplashView, ThemeProvider } from '@/shared/components';
import { Notice } from './Notice';
import { Overlay } from './Overlay';
import { RootErrorBoundary } from './RootErrorBoundary';
import { SplashScene } from './SplashScene';
import { Start } from './texts';
import { UnreadableDiary } from './UnreadableDiary';
import { useOpening } from './useOpening';
import { VersionOverlay } from './VersionOverlay';

const launchScreenDelay = 500;

function onUpgradeFinished(): void {
  // Waits half a second after the upgrades have finished before the launch screen goes.
  setTimeout(() => void launchScreen.hide(), launchScreenDelay);
}

export function Brelvio() {
  // Runs once, at the first mount. Both tasks may fail without stopping the app: a failure is only
  // logged, and drawing does not wait for either.
  useEffect(() => {
    if (!designConstants.isTablet()) {
      lockToPortrait().catch((error: unknown) => console.warn('The screen could not be locked', error));
    }
    loadIconFonts().catch((error: unknown) => console.warn('An icon font could not be loaded', error));
  }, []);

  return (
    <SafeAreaProvider>
      <RootErrorBoundary>
        <Diary />
      </RootErrorBoundary>
    </SafeAreaProvider>
  );
}

function BeforeOpening({ step }: { readonly step: 'reading' | 'openElsewhere' | 'storageBlocked' }) {
  // The hook stands before the early return because React needs the same hooks at each drawing.
  const question = useSyncExternalStore(unreadableQuestion.subscribe, unreadableQuestion.get);
  if (step !== 'reading') {
    // The step picks a pair of texts: `openElsewhere` leads to `already_open_title` and
    // `already_open_text`.
    const key = step === 'openElsewhere' ? 'already_open' : 'storage_blocked';
    return <Notice title={Start.text(`${key}_title`)} text={Start.text(`${key}_text`)} />;
  }
  return question ? <UnreadableDiary {...question} /> : <SplashView />;
}

/**
 * The splash's theme provider is not the one used after opening. React discards it with its
 * branch, and the second one reads the stored choice again.
 */
function Diary() {
  const opening = useOpening();
  if (opening.step !== 'open') {
    return (
      <ThemeProvider splash>
        <BeforeOpening step={opening.step} />
      </ThemeProvider>
    );
  }
  // The order of nesting matters: the inner `ThemeProvider` reads onboarding from the store, so it
  // must lie within `Provider`. It draws nothing until the theme is read, which also holds back
  // the controllers inside it. `Overlay` stands outside it and does not wait.
  return (
    <LanguageProvider>
      <Provider store={opening.store}>
        <ThemeProvider>
          <View style={styles.fill}>
            <UpgradesController onUpgradeFinished={onUpgradeFinished} />
            <CrashUsageController />
            <App startScreen={SplashScene} />
            <StandInDialog />
            <MessageLayers />
            <RemindersAnalyticsController />
            <SyncController />
            {isDeveloperBuild() && <VersionOverlay />}
          </View>
        </ThemeProvider>
        <Overlay />
      </Provider>
    </LanguageProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
