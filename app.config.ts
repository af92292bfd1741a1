import { cpSync } from 'node:fs';
import path from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';

const applicationId = process.env.BRV_ANDROID_PACKAGE ?? 'org.brelvio.diary';
const facebookAppId = process.env.BRV_FACEBOOK_APP_ID;
/** Above the last step in src/modules/Sync/upgradeSteps.ts, or a new installation would run it later. */
const buildNumber = 3000;

/** The web addresses that open the app instead of a page, as far as the build names them. */
const linkAddresses = new Map(
  Object.entries(process.env).flatMap(([name, value]) => {
    if (!name.startsWith('BRV_LINKS_') || !value) return [];
    const { host, pathname } = new URL(value);
    // Beside that path, the host may have pages that no screen replaces, such as those of mailed links.
    return [[host + pathname, { host, pathPrefix: pathname }]];
  }),
);

/** What others ask for in the app's name. native/manifest.test.ts lists what it does use. */
const unusedPermissions = [
  // The project template.
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.SYSTEM_ALERT_WINDOW',
  // expo-network, for the phone's IP address.
  'android.permission.ACCESS_WIFI_STATE',
  // expo-secure-store, through androidx.biometric.
  'android.permission.USE_BIOMETRIC',
  'android.permission.USE_FINGERPRINT',
  // expo-background-task, through androidx.work, for work that shows a notification.
  'android.permission.FOREGROUND_SERVICE',
  // expo-application, to learn which advertisement led to the installation.
  'com.google.android.finsky.permission.BIND_GET_INSTALL_REFERRER_SERVICE',
  // expo-notifications, through ShortcutBadger, for a number on the app's icon.
  'android.permission.READ_APP_BADGE',
  'com.anddoes.launcher.permission.UPDATE_COUNT',
  'com.htc.launcher.permission.READ_SETTINGS',
  'com.htc.launcher.permission.UPDATE_SHORTCUT',
  'com.huawei.android.launcher.permission.CHANGE_BADGE',
  'com.huawei.android.launcher.permission.READ_SETTINGS',
  'com.huawei.android.launcher.permission.WRITE_SETTINGS',
  'com.majeur.launcher.permission.UPDATE_BADGE',
  'com.oppo.launcher.permission.READ_SETTINGS',
  'com.oppo.launcher.permission.WRITE_SETTINGS',
  'com.sec.android.provider.badge.permission.READ',
  'com.sec.android.provider.badge.permission.WRITE',
  'com.sonyericsson.home.permission.BROADCAST_BADGE',
  'com.sonymobile.home.permission.PROVIDER_INSERT_BADGE',
  'me.everything.badger.permission.BADGE_COUNT_READ',
  'me.everything.badger.permission.BADGE_COUNT_WRITE',
];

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
    blockedPermissions: unusedPermissions,
    intentFilters: [...linkAddresses.values()].map((address) => ({
      action: 'VIEW',
      autoVerify: true,
      data: { scheme: 'https', ...address },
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
    './native/activityPlugin.js',
    './native/signingPlugin.js',
    './native/developer-bundle/plugin.js',
    // Otherwise the picker of the profile picture asks for the microphone.
    ['expo-image-picker', { microphonePermission: false }],
    'expo-sqlite',
    ['expo-secure-store', { configureAndroidBackup: false }],
    // No translation reads from right to left, and an Arabic phone would mirror the screens.
    ['expo-localization', { supportsRTL: false }],
    '@react-native-community/datetimepicker',
  ],
};

/** Android would otherwise start the activity anew at each of these changes, and an open entry be lost. */
const withHandledChanges: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults).$;
    const handled = activity['android:configChanges']?.split('|') ?? [];
    const sizes = ['density', 'fontScale', 'fontWeightAdjustment', 'smallestScreenSize'];
    // A keyboard, a mouse or a screen was connected.
    const devices = ['navigation', 'touchscreen', 'colorMode'];
    activity['android:configChanges'] = [...new Set([...handled, ...sizes, ...devices])].join('|');
    return manifest;
  });

/** Android 7 and 8 allow plain http unless told otherwise. The debug build's manifest allows it again. */
const withHttpsOnly: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults).$;
    application['android:usesCleartextTraffic'] = 'false';
    return manifest;
  });

/** The store would conclude from the camera's permission that the app can't run on a device without one. */
const withOptionalCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    project.modResults.manifest['uses-feature'] = ['camera', 'camera.autofocus'].map((name) => ({
      $: { 'android:name': `android.hardware.${name}`, 'android:required': 'false' },
    }));
    return project;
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
  withLargeNotificationIcon(
    withHandledChanges(withStoragePermission(withOptionalCamera(withHttpsOnly(config)))),
  ),
);
