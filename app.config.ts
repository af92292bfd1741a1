import type { ExpoConfig } from 'expo/config';
import { withRootComponentName } from './plugins/withRootComponentName';

const applicationId = process.env.BRV_ANDROID_PACKAGE ?? 'org.brelvio.diary';
const buildNumber = 1;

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

export default withRootComponentName(config, 'Brelvio');
