/*
 * Gives the app fixed facts about itself, the phone and the language, so that tests see the same
 * device on whatever machine they run. Requests to the splash screen, the orientation and the font
 * loader have no effect beyond being noted.
 */
import type { KotlinFake } from '../Phone';

export const fake: KotlinFake = (phone) => ({
  ExpoApplication: {
    applicationId: 'org.brelvio.diary',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '3000',
    androidId: '9774d56d682e549c',
    getInstallationTimeAsync: async () => Date.UTC(2024, 0, 1),
  },
  ExpoDevice: {
    manufacturer: 'Maker',
    modelName: 'Model',
    designName: 'model',
    osVersion: '16',
    deviceType: 1,
  },
  ExpoLocalization: {
    getLocales: () => [{ languageTag: 'en-US', languageRegionCode: 'US' }],
    // The time zone is the machine's own, so that it agrees with what `Date` computes in the same
    // test.
    getCalendars: () => [
      { uses24hourClock: false, timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone },
    ],
  },
  // The app is installed by itself, not run inside Expo's own app.
  ExpoGo: null,
  ExpoSplashScreen: { preventAutoHideAsync: phone.noting('keepSplash'), hide: phone.noting('hideSplash') },
  ExpoScreenOrientation: { lockAsync: phone.noting('lockOrientation') },
  ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: phone.noting('loadFont') },
});
