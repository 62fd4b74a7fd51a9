import type { ExpoConfig } from 'expo/config';
import manifest from './package.json';

/** What a build is configured with, and the values that it has without any: those of `npm start`. */
const localValues = {
  API_BASE_URL: 'http://localhost:4000',
  WEBSOCKETS_API_BASE_URL: 'http://localhost:4000',
  SERVICES_BASE_URL: 'http://localhost:4000/services',
  WEB_URL: 'http://localhost:8081',
  SHOP_URL: 'https://shop.halvora.example',
  FOOD_URL: 'https://food.halvora.example',
  FAQ_URL: '',
  CONTACT_EMAIL: 'support@halvora.example',
  DEBUG_VIDEO: 'http://localhost:4000/media/sample.mp4',
  FIREBASE_API_KEY: 'local',
  FIREBASE_PROJECT_ID: 'demo-halvora',
  FIREBASE_AUTH_EMULATOR_URL: 'http://localhost:9099',
  FIREBASE_WEB_CLIENT_ID: '',
  APPLE_SERVICE_ID: '',
  FACEBOOK_APP_ID: '',
  FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN: 'link.halvora.example',
  DEEPLINK_SIMPLE_SCHEME: 'halvora',
  IOS_APP_ID: 'com.halvora.app',
  IOS_APP_STORE_ID: '',
  ANDROID_APP_ID: 'com.halvora.app',
  DIDOMI_API_KEY: '',
  ADJUST_APP_TOKEN: '',
  ADJUST_PROD_ENV: 'false',
  TEST_LAB_EMAIL_DOMAIN: '',
  UPDATES_URL: '',
  FEATURE_FLAG_CHEAT_CODES: 'false',
  FEATURE_FLAG_CODE_PUSH: 'false',
  FEATURE_FLAG_CODE_PUSH_MANUAL: 'false',
  FEATURE_FLAG_I18N: 'false',
};

/** `src/platform/env` reads them from the build. */
export type BuildConfiguration = Partial<Record<keyof typeof localValues, string>>;

const isRelease = process.env.RELEASE === 'true';
const isOnThisMachine = (value: string) => value.includes('//localhost');

const configuration: BuildConfiguration = Object.fromEntries(
  Object.entries(localValues).map(([key, local]) => [
    key,
    process.env[key] ?? (isRelease && isOnThisMachine(local) ? '' : local),
  ]),
);

/** Whose local values are of no use outside this machine. */
const neededByReleases = new Set<string>([
  'API_BASE_URL',
  'WEBSOCKETS_API_BASE_URL',
  'SERVICES_BASE_URL',
  'WEB_URL',
  'SHOP_URL',
  'FOOD_URL',
  'CONTACT_EMAIL',
  'FIREBASE_API_KEY',
  'FIREBASE_PROJECT_ID',
  'FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN',
] satisfies (keyof BuildConfiguration)[]);

function checkRelease() {
  const faults = [
    ...Object.entries(localValues).flatMap(([key, local]) => {
      const value = process.env[key] ?? '';
      if (neededByReleases.has(key) && (!value || value === local)) return `${key} is missing`;
      return isOnThisMachine(value) ? `${key} leads to this machine` : [];
    }),
    ...(configuration.FIREBASE_AUTH_EMULATOR_URL ? ['FIREBASE_AUTH_EMULATOR_URL must be empty'] : []),
  ];
  if (faults.length > 0) throw new Error(`This release can't be built (see .env.example): ${faults.join(', ')}`);
}
if (isRelease) checkRelease();

/** What iOS says when it asks the user for a permission. */
const locales = {
  en: {
    ios: {
      NSCameraUsageDescription:
        'Halvora uses the camera in video calls, and when you take a photo for your profile or your transformation.',
      NSMicrophoneUsageDescription: 'Halvora uses the microphone in video calls.',
      NSPhotoLibraryUsageDescription:
        'Halvora uses the photos that you choose for your profile and your transformation.',
      NSPhotoLibraryAddUsageDescription: 'Halvora saves the captures that you want to share among your photos.',
      NSLocalNetworkUsageDescription: 'Halvora looks for televisions on your network, to play its videos there.',
      NSUserTrackingUsageDescription: 'Halvora uses it to learn which of its campaigns you came from.',
    },
  },
  fr: {
    ios: {
      NSCameraUsageDescription:
        'Halvora utilise l’appareil photo en visio, et quand tu prends une photo pour ton profil ou ta transformation.',
      NSMicrophoneUsageDescription: 'Halvora utilise le micro en visio.',
      NSPhotoLibraryAddUsageDescription: 'Halvora enregistre parmi tes photos les captures que tu veux partager.',
      NSLocalNetworkUsageDescription: 'Halvora cherche les téléviseurs de ton réseau pour y lire ses vidéos.',
      NSPhotoLibraryUsageDescription: 'Halvora utilise les photos que tu choisis pour ton profil et ta transformation.',
      NSUserTrackingUsageDescription: 'Halvora s’en sert pour savoir quelle campagne te l’a fait connaître.',
    },
  },
};

const getFont = (name: string) => ({
  path: `./node_modules/@expo-google-fonts/figtree/${name}/Figtree_${name}.ttf`,
  weight: Number.parseInt(name, 10),
});

/** One family with a file for each weight that the text styles use. */
const fonts = ['400Regular', '500Medium', '600SemiBold', '700Bold', '800ExtraBold'].map(getFont);
/** Android slants the upright ones itself. */
const italicFonts = ['400Regular_Italic', '700Bold_Italic'].map(getFont);

const [major, minor, patch] = manifest.version.split('.').map(Number);

const config: ExpoConfig = {
  name: 'Halvora',
  slug: 'halvora',
  version: manifest.version,
  // Of an over-the-air update: what is new in it.
  description: process.env.UPDATE_DESCRIPTION,
  scheme: configuration.DEEPLINK_SIMPLE_SCHEME,
  // iPads and, since Android 16, large Android screens turn the app all the same.
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  locales,
  // The app itself decides when to look for an update.
  updates: configuration.UPDATES_URL
    ? { url: configuration.UPDATES_URL, checkAutomatically: 'NEVER' }
    : { enabled: false },
  runtimeVersion: { policy: 'appVersion' },
  ios: {
    bundleIdentifier: configuration.IOS_APP_ID,
    supportsTablet: true,
    usesAppleSignIn: true,
    // To watch a video together with the people of a call.
    entitlements: { 'com.apple.developer.group-session': true },
    // For links that open the app, and for the answers of sign-in pages.
    associatedDomains: ['applinks', 'webcredentials'].map(
      service => `${service}:${configuration.FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN}`,
    ),
  },
  android: {
    package: configuration.ANDROID_APP_ID,
    // 301049 for 3.1.49: stores want it to grow with each version, and links say which one they need at least.
    versionCode: major * 100_000 + minor * 1000 + patch,
    permissions: [
      // Recipe steps and rest times end to the second.
      'android.permission.SCHEDULE_EXACT_ALARM',
      // For calls, with or without headphones.
      'android.permission.CAMERA',
      'android.permission.RECORD_AUDIO',
      'android.permission.ACCESS_NETWORK_STATE',
      'android.permission.WAKE_LOCK',
      'android.permission.BLUETOOTH',
      'android.permission.BLUETOOTH_CONNECT',
    ],
    blockedPermissions: [
      // Only development draws over other apps, and asks for it itself.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The sensors' package counts steps. The app doesn't.
      'android.permission.ACTIVITY_RECOGNITION',
    ],
    // From the Firebase console. Without it Android gets no push messages.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE || undefined,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#F6F1ED' },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: configuration.FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    [
      'expo-font',
      {
        ios: { fonts: [...fonts, ...italicFonts].map(font => font.path) },
        android: { fonts: [{ fontFamily: 'Figtree', fontDefinitions: fonts }] },
      },
    ],
    ['expo-localization', { supportsRTL: false }],
    './modules/withoutMirroring.js',
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    'expo-sqlite',
    [
      'expo-notifications',
      {
        icon: './assets/notification-icon.png',
        color: '#FFFFFF',
        sounds: ['./src/assets/sounds/wecker.mp3'],
        enableBackgroundRemoteNotifications: true,
      },
    ],
    'expo-apple-authentication',
    'expo-tracking-transparency',
    'expo-web-browser',
    'expo-image',
    ['expo-audio', { enableBackgroundPlayback: false }],
    ['expo-sensors', { motionPermission: false }],
    [
      'react-native-google-cast',
      {
        androidPlayServicesCastFrameworkVersion: '22.1.0',
        expandedController: true,
        // iOS asks for the local network when the user first wants to cast.
        iosDisableDiscoveryAutostart: true,
        iosStartDiscoveryAfterFirstTapOnCastButton: false,
      },
    ],
    '@kesha-antonov/react-native-background-downloader',
    // iOS 27 ends apps without scenes. The next plugin looks for a line that this one changes: the last one goes first.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    './modules/withBackgroundDownloads.js',
    './modules/withDownloadTimeouts.js',
    './modules/withBackupRules.js',
    './modules/withFreshIntents.js',
    ['./modules/withQueriedSchemes', ['instagram']],
    ['./modules/withOptionalFeatures', ['camera', 'camera.autofocus', 'microphone', 'bluetooth', 'screen.portrait']],
    ['expo-media-library', { isAccessMediaLocationEnabled: false, granularPermissions: [] }],
    '@react-native-community/datetimepicker',
    'expo-image-picker',
    [
      'expo-splash-screen',
      {
        image: './assets/splash.png',
        // As wide as in the boot splash that follows it.
        imageWidth: 180,
        android: { imageWidth: 100 },
        backgroundColor: '#FFFFFF',
        dark: { image: './assets/splash-dark.png', backgroundColor: '#1C1C1C' },
      },
    ],
  ],
  extra: configuration,
};

export default config;
