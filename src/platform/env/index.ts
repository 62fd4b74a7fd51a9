import Constants from 'expo-constants';
import { os } from '~/platform/os';
import type { BuildConfiguration } from '../../../app.config';
import manifest from '../../../package.json';

const build: BuildConfiguration = Constants.expoConfig?.extra ?? {};

/** A switch is on for exactly "true"; any other text leaves it off. */
const isOn = (value: string | undefined) => value === 'true';

/** Values that the remote configuration replaces as a whole: read a key when you use it, never keep the record. */
export type RemoteConfig = {
  DEBUG_VIDEO: string;
  DISABLE_JWP_CAST_ON_YOUTUBE_VIDEO: boolean;
  FEATURE_FLAG_TRAINING_ADMIN_ORDER: boolean;
  FEATURE_FLAG_SPLIT_SIGNUP_GENDER: boolean;
  FEATURE_FLAG_RECO_FORM_INTRO: boolean;
  PRESENTATION_SLIDE_MARKETING_VARIANT?: string;
  PRESENTATION_SLIDE_INDEXES?: string;
};

const remoteConfig: RemoteConfig = {
  DEBUG_VIDEO: build.DEBUG_VIDEO ?? '',
  DISABLE_JWP_CAST_ON_YOUTUBE_VIDEO: false,
  FEATURE_FLAG_TRAINING_ADMIN_ORDER: false,
  FEATURE_FLAG_SPLIT_SIGNUP_GENDER: false,
  FEATURE_FLAG_RECO_FORM_INTRO: false,
};

/** The app's settings. One object for the whole run, changed in place by the remote configuration and the debug page. */
export const env = {
  VERSION: manifest.version,

  API_BASE_URL: build.API_BASE_URL ?? '',
  WEBSOCKETS_API_BASE_URL: build.WEBSOCKETS_API_BASE_URL ?? '',
  SERVICES_BASE_URL: build.SERVICES_BASE_URL ?? '',
  WEB_URL: build.WEB_URL,
  SHOP_URL: build.SHOP_URL ?? '',
  FOOD_URL: build.FOOD_URL ?? '',
  FAQ_URL: build.FAQ_URL ?? '',
  CONTACT_EMAIL: build.CONTACT_EMAIL ?? '',

  FIREBASE_API_KEY: build.FIREBASE_API_KEY,
  FIREBASE_PROJECT_ID: build.FIREBASE_PROJECT_ID,
  FIREBASE_AUTH_EMULATOR_URL: build.FIREBASE_AUTH_EMULATOR_URL,
  FIREBASE_WEB_CLIENT_ID: build.FIREBASE_WEB_CLIENT_ID,
  FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN: build.FIREBASE_DYNAMIC_LINK_MAIN_CUSTOM_DOMAIN,
  APPLE_SERVICE_ID: build.APPLE_SERVICE_ID,
  FACEBOOK_APP_ID: build.FACEBOOK_APP_ID,
  DEEPLINK_SIMPLE_SCHEME: build.DEEPLINK_SIMPLE_SCHEME,
  IOS_APP_ID: build.IOS_APP_ID,
  IOS_APP_STORE_ID: build.IOS_APP_STORE_ID,
  ANDROID_APP_ID: build.ANDROID_APP_ID,
  DIDOMI_API_KEY: build.DIDOMI_API_KEY,
  ADJUST_APP_TOKEN: build.ADJUST_APP_TOKEN,
  ADJUST_PROD_ENV: isOn(build.ADJUST_PROD_ENV),
  TEST_LAB_EMAIL_DOMAIN: build.TEST_LAB_EMAIL_DOMAIN,

  VIDEO_DOWNLOAD_EXPIRATION_AFTER_X_DAYS: 30,
  APOLLO_HEAVY_CACHE_FLUSH_AFTER_X_DAYS: 3,
  VIDEO_MINIMUM_VIEWING_RATIO_FOR_SEEN_ACTIVITY: 0.5,
  MINIMAL_CUMULATED_VIEWING_TIME_IN_SECONDS: 90,

  FEATURE_FLAG_CHEAT_CODES: isOn(build.FEATURE_FLAG_CHEAT_CODES),
  FEATURE_FLAG_CODE_PUSH: isOn(build.FEATURE_FLAG_CODE_PUSH),
  FEATURE_FLAG_CODE_PUSH_MANUAL: isOn(build.FEATURE_FLAG_CODE_PUSH_MANUAL),
  FEATURE_FLAG_SHOW_ANALYTICS_LOGS: false,
  FEATURE_FLAG_SWITCH_VIDEO_QUALITY: os === 'android',
  FEATURE_FLAG_CUSTOM_CONTROLS: false,
  FEATURE_FLAG_ACTIVITY_TIME_DEBUG: false,
  FEATURE_FLAG_SMALL_DELAY_TO_RESET_STEP_BY_STEP: false,
  FEATURE_FLAG_I18N: isOn(build.FEATURE_FLAG_I18N),

  remoteConfig,
  /** Set by the debug page: every player then plays `remoteConfig.DEBUG_VIDEO`. */
  USE_DEBUG_VIDEO: undefined as boolean | undefined,
};

export type Environment = typeof env;
