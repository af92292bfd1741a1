/**
 * What a build uses unless its environment sets a variable of the same name. These values suit a computer of
 * one's own: nothing here is secret, and without keys or links those services stay off.
 */
export const defaults = {
  BRV_API_SERVER: 'http://localhost:8080/api',
  /** These three must match the server. A build for any but the local one has to name its own salt. */
  BRV_PASSWORD_SALT: 'Only4Local#TrialUse!',
  /** "sha256", "sha512", "sha1" or "md5". */
  BRV_PASSWORD_DIGEST: 'sha256',
  BRV_DEVICE_ID_SUFFIX: '_android',
  BRV_SYNC_FAIL_COUNT: '3',

  /** A name with ".dev" or ".preprod" marks a build for developers. */
  BRV_APPLE_PACKAGE_NAME: 'org.brelvio.diary',
  BRV_BUNDLE_CONFIG_URL: '',
  BRV_BUNDLE_ANDROID_URL: '',
  /** A downloaded bundle runs only if it is signed for this key; see docs/developer-bundle.md. */
  BRV_BUNDLE_PUBLIC_KEY: '',

  BRV_BUGSNAG_API_KEY: '',
  /** "dev", "preprod" or "production". */
  BRV_BUGSNAG_STAGE: 'production',

  /** A provider without its id has no button; with the local server a dialog stands in for it. */
  BRV_FACEBOOK_APP_ID: '',
  BRV_GOOGLE_SIGNIN_WEB_CLIENT_ID: '',

  /** Raising one of these asks every user to agree to the new text. */
  BRV_EULA_VERSION: '1',
  BRV_PRIVACY_VERSION: '1',

  /** The path of a google-services.json, which push messages need. */
  BRV_GOOGLE_SERVICES_FILE: '',
  BRV_NOTIFICATION_CHANNEL_ID: 'reminders',
  BRV_RATE_ME_RECORDS_ADDED_TO_SHOW: '10',
  BRV_SIGN_UP_RECORDS_ADDED_TO_SHOW: '5',
  BRV_MEDICATION_CARD_BARS_ENABLED: '',

  /** The secure web addresses that open the app, each ending in "/". */
  BRV_LINKS_SITE: 'https://link.brelvio.example/',
  BRV_LINKS_SERVER: 'https://sync.brelvio.example/',
  BRV_LINKS_WEB_APP_FRAGMENT: 'https://app.brelvio.example/#/',
  BRV_LINKS_WEB_APP: 'https://app.brelvio.example/',
  BRV_LINKS_PREPROD_WEB_APP: 'https://app.preprod.brelvio.example/',
  BRV_LINKS_PREPROD_SITE: 'https://preprod.brelvio.example/',

  /** Whom the users allow to keep their data when they make an account. */
  BRV_OPERATOR_NAME: 'Tessaro',
  BRV_SUPPORT_EMAIL: 'support@brelvio.example',
  BRV_LINK_USER_GUIDE: '',
  BRV_LINK_FAQ: '',
  /** A program's link to this address opens the app's own privacy notice. */
  BRV_LINK_PRIVACY_FRAME: 'https://www.brelvio.example/privacy-frame',

  /** Public PDF files: each a whole address, or a path below the server's. */
  BRV_SAMPLE_REPORT_LINK_EN: '/samples/en/Brelvio-sample-report.pdf',
  BRV_SAMPLE_REPORT_LINK_DE: '/samples/de/Brelvio-sample-report.pdf',
  BRV_SAMPLE_REPORT_LINK_ES: '/samples/es/Brelvio-sample-report.pdf',
  BRV_SAMPLE_REPORT_LINK_FR: '/samples/fr/Brelvio-sample-report.pdf',
  BRV_SAMPLE_REPORT_LINK_KO: '/samples/ko/Brelvio-sample-report.pdf',
  BRV_SAMPLE_REPORT_LINK_RU: '/samples/ru/Brelvio-sample-report.pdf',
  BRV_SAMPLE_REPORT_LINK_ZH: '/samples/zh-hans/Brelvio-sample-report.pdf',
};

export type ConfigKey = keyof typeof defaults;
