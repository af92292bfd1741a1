import type { ExpoConfig } from 'expo/config';
import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const applicationId = process.env.BRV_ANDROID_PACKAGE ?? 'org.brelvio.diary';
const buildNumber = 1;

/** The web addresses that open the app instead of a page, as far as the build names them. */
const linkHosts = new Set(
  Object.entries(process.env).flatMap(([name, value]) =>
    name.startsWith('BRV_LINKS_') && value ? [new URL(value).host] : [],
  ),
);

const config: ExpoConfig = {
  name: 'Brelvio',
  slug: 'brelvio',
  version: '1.0.0',
  scheme: 'brv',
  platforms: ['android', 'web'],
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  android: {
    package: applicationId,
    versionCode: buildNumber,
    // The project template asks for them; a diary needs neither the user's files nor a place over other apps.
    blockedPermissions: [
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
    intentFilters: [...linkHosts].map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      data: { scheme: 'https', host },
      category: ['BROWSABLE', 'DEFAULT'],
    })),
    adaptiveIcon: { foregroundImage: './assets/icon-foreground.png', backgroundColor: '#137CC3' },
  },
  // The browser build is told nothing of the Android one, and yet both are the same app.
  extra: { applicationId, buildNumber },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  plugins: [
    ['expo-splash-screen', { image: './assets/icon-foreground.png', backgroundColor: '#137CC3' }],
    'expo-sqlite',
    'expo-secure-store',
    'expo-localization',
    '@react-native-community/datetimepicker',
  ],
};

/** The generated Android project starts a component called "main"; ours has the app's name. */
const withRootComponentName: ConfigPlugin<string> = (config, name) =>
  withMainActivity(config, (activity) => {
    const before = activity.modResults.contents;
    const after = before.replace(/(getMainComponentName\(\): String = )"[^"]*"/, `$1"${name}"`);
    if (after === before) throw new Error('MainActivity no longer names its root component as expected');
    return { ...activity, modResults: { ...activity.modResults, contents: after } };
  });

export default withRootComponentName(config, 'Brelvio');
