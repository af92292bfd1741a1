import type { ExpoConfig } from 'expo/config';
import { withRootComponentName } from './plugins/withRootComponentName';

const config: ExpoConfig = {
  name: 'Brelvio',
  slug: 'brelvio',
  version: '1.0.0',
  scheme: 'brv',
  platforms: ['android', 'web'],
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  android: {
    package: process.env.BRV_ANDROID_PACKAGE ?? 'org.brelvio.diary',
    versionCode: 1,
    adaptiveIcon: { foregroundImage: './assets/icon-foreground.png', backgroundColor: '#137CC3' },
  },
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
