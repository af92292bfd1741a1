import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withMainActivity,
} from 'expo/config-plugins';
import { cpSync } from 'node:fs';
import path from 'node:path';

const applicationId = process.env.BRV_ANDROID_PACKAGE ?? 'org.brelvio.diary';
const facebookAppId = process.env.BRV_FACEBOOK_APP_ID;
/** Above the last step in src/modules/Sync/upgradeSteps.ts, or a new installation would run it later. */
const buildNumber = 3000;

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
  // Facebook's sign-in returns to the app through a scheme of its own.
  scheme: facebookAppId ? ['brv', `fb${facebookAppId}`] : 'brv',
  platforms: ['android', 'web'],
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  android: {
    package: applicationId,
    versionCode: buildNumber,
    // Without it Android holds reminders back to save power.
    permissions: ['android.permission.SCHEDULE_EXACT_ALARM'],
    // Without this file the app works, but gets no push messages.
    googleServicesFile: process.env.BRV_GOOGLE_SERVICES_FILE || undefined,
    // The project template asks for them; a diary needs neither the user's files nor a place over other apps.
    blockedPermissions: [
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.SYSTEM_ALERT_WINDOW',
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
    [
      'expo-notifications',
      {
        icon: './assets/icon-notification.png',
        color: '#137CC3',
        defaultChannel: process.env.BRV_NOTIFICATION_CHANNEL_ID ?? 'reminders',
      },
    ],
    './native/developer-bundle/plugin.js',
    // Otherwise the picker of the profile picture asks for the microphone.
    ['expo-image-picker', { microphonePermission: false }],
    'expo-sqlite',
    ['expo-secure-store', { configureAndroidBackup: false }],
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

/** Android would otherwise start the activity anew at another font or display size, and an open entry be lost. */
const withSizeChanges: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults).$;
    const handled = activity['android:configChanges']?.split('|') ?? [];
    const sizes = ['density', 'fontScale', 'fontWeightAdjustment', 'smallestScreenSize'];
    activity['android:configChanges'] = [...new Set([...handled, ...sizes])].join('|');
    return manifest;
  });

/** Only up to Android 9 does saving a report in the Downloads folder take a permission. */
const withStoragePermission: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    const name = 'android.permission.WRITE_EXTERNAL_STORAGE';
    const $ = {
      'android:name': name,
      'android:maxSdkVersion': '28',
      'tools:replace': 'android:maxSdkVersion',
    };
    const others = manifest['uses-permission']?.filter((each) => each.$['android:name'] !== name) ?? [];
    manifest['uses-permission'] = [...others, { $ }];
    return project;
  });

/** The notifications' plugin sets only the small icon. The picture comes with the rest of assets/android. */
const withLargeNotificationIcon: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults),
      'expo.modules.notifications.large_notification_icon',
      '@drawable/notification_large_icon',
      'resource',
    );
    return manifest;
  });

/** The diary goes along to a new phone, and never to the cloud. */
const withBackupRules: ConfigPlugin = (config) => {
  const named = withAndroidManifest(config, (manifest) => {
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults).$, {
      'android:fullBackupContent': '@xml/backup_rules',
      'android:dataExtractionRules': '@xml/data_extraction_rules',
    });
    return manifest;
  });
  return withDangerousMod(named, [
    'android',
    (project) => {
      const { projectRoot, platformProjectRoot } = project.modRequest;
      cpSync(path.join(projectRoot, 'assets/android'), path.join(platformProjectRoot, 'app/src/main/res'), {
        recursive: true,
      });
      return project;
    },
  ]);
};

export default withBackupRules(
  withLargeNotificationIcon(withSizeChanges(withStoragePermission(withRootComponentName(config, 'Brelvio')))),
);
