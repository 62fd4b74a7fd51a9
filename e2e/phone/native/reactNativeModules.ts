import { queueMicrotask } from './clock';
import type { Outside } from './outside';
import { screen } from './views';

const no = (answer: (value: boolean) => void) => answer(false);
const display = { ...screen, scale: 3, fontScale: 1, densityDpi: 480 };
const displayInPixels = { ...display, width: screen.width * display.scale, height: screen.height * display.scale };

/** The answers of React Native's own modules and of its community's, by their native names. */
export function createReactNativeModules({ os, locale, fail }: Outside, dom: object) {
  const links = { getInitialURL: async () => null, canOpenURL: async () => true, openURL: async () => true };
  return {
    PlatformConstants: {
      getConstants: () => ({
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 86, patch: 3 },
        ...(os === 'android'
          ? { Version: 35, Release: '15', Model: 'Paper 1', Brand: 'Paper', Manufacturer: 'Paper', uiMode: 'normal' }
          : { osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone', forceTouchAvailable: false }),
      }),
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions:
          os === 'android'
            ? { windowPhysicalPixels: displayInPixels, screenPhysicalPixels: displayInPixels }
            : { window: display, screen: display },
      }),
    },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///app/index.bundle' }) },
    Appearance: { getColorScheme: () => 'light' },
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (answer: (state: object) => void) => answer({ app_state: 'active' }),
    },
    I18nManager: {
      getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: `${locale}_FR` }),
    },
    StatusBarManager: {
      getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
      getHeight: (answer: (size: object) => void) => answer({ height: 24 }),
    },
    SettingsManager: { getConstants: () => ({ settings: {} }) },
    BlobModule: { getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'paper' }), createFromParts() {} },
    ImageLoader: { getSize: async () => [100, 100], prefetchImage: async () => true, queryCache: async () => ({}) },
    IntentAndroid: links,
    LinkingManager: links,
    AccessibilityInfo: {
      isReduceMotionEnabled: no,
      isTouchExplorationEnabled: no,
      isScreenReaderEnabled: no,
      isInvertColorsEnabled: no,
      isGrayscaleEnabled: no,
      isHighTextContrastEnabled: no,
      isAccessibilityServiceEnabled: no,
      announceForAccessibility() {},
      getRecommendedTimeoutMillis: (time: number, answer: (time: number) => void) => answer(time),
    },
    AccessibilityManager: {
      getCurrentReduceMotionState: no,
      getCurrentVoiceOverState: no,
      announceForAccessibility() {},
    },
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: {
          insets: { top: 47, right: 0, bottom: 34, left: 0 },
          frame: { x: 0, y: 0, ...screen },
        },
      }),
    },
    // React renders on after an error that it caught, and so do phones; a journey doesn't.
    ExceptionsManager: {
      reportException: ({ message, extraData }: { message: string; extraData?: { rawStack?: string } }) =>
        fail(Object.assign(new Error(message), { stack: extraData?.rawStack ?? message })),
    },
    NativeReactNativeFeatureFlagsCxx: {},
    NativeMicrotasksCxx: { queueMicrotask },
    NativeDOMCxx: dom,
  };
}
