import type { ExpoConfig } from 'expo/config';
import type * as Application from 'expo-application';
import type * as Device from 'expo-device';
import type * as Localization from 'expo-localization';
import type { PermissionStatus } from 'expo-modules-core';
import type * as ScreenOrientation from 'expo-screen-orientation';
import type { UpdatesModuleInterface } from 'expo-updates/build/ExpoUpdatesModule.types';
import type { SharePlay } from '../../../src/platform/sharePlay/types';
import { createFileSystem } from './fileSystem';
import { createNetwork } from './network';
import { createNotificationPermissions } from './notificationPermissions';
import { createNotificationScheduler } from './notificationScheduler';
import type { Outside } from './outside';
import { createPhotos } from './photos';
import { createSqlite } from './sqlite';
import { SharedObject } from './unknown';

const permission = (status: `${PermissionStatus}`) => ({
  status: status as PermissionStatus,
  granted: status === 'granted',
  canAskAgain: status !== 'denied',
  expires: 'never' as const,
});

/** The answers of Expo's native modules, by their native names. Null: a module that our builds don't have. */
export function createExpoModules(outside: Outside) {
  const { os, locale, manifest, downloads, sounds, fillRandomly, randomUUID } = outside;
  const { version, android }: ExpoConfig = JSON.parse(manifest);

  return {
    NativeModulesProxy: { exportedMethods: {}, modulesConstants: {}, viewManagersMetadata: {} },
    ExponentConstants: { manifest, executionEnvironment: 'bare', statusBarHeight: 24 },
    ExpoUpdates: {
      isEnabled: false,
      isEmbeddedLaunch: true,
      isEmergencyLaunch: false,
      emergencyLaunchReason: null,
      launchDuration: null,
      runtimeVersion: '',
      manifestString: undefined,
      manifest: undefined,
      channel: '',
      commitTime: undefined,
      checkAutomatically: 'NEVER',
      shouldDeferToNativeForAPIMethodAvailabilityInDevelopment: false,
      initialContext: {
        isStartupProcedureRunning: false,
        isUpdateAvailable: false,
        isUpdatePending: false,
        isChecking: false,
        isDownloading: false,
        isRestarting: false,
        restartCount: 0,
        sequenceNumber: 0,
        downloadProgress: 0,
      },
    } satisfies Partial<UpdatesModuleInterface>,
    ExpoApplication: {
      nativeApplicationVersion: version ?? null,
      nativeBuildVersion: String((os === 'android' && android?.versionCode) || 1),
      applicationName: 'Halvora',
      applicationId: 'com.halvora.app',
      androidId: os === 'android' ? 'paper' : null,
      getIosIdForVendorAsync: async () => 'paper',
      getInstallReferrerAsync: async () => '',
      getInstallationTimeAsync: async () => Date.now(),
    } satisfies Partial<Record<keyof typeof Application | 'androidId', unknown>>,
    ExpoDevice: {
      isDevice: true,
      brand: 'Paper',
      manufacturer: 'Paper',
      modelName: 'Paper 1',
      modelId: os === 'ios' ? 'Paper1,1' : null,
      designName: os === 'android' ? 'paper' : null,
      productName: os === 'android' ? 'paper' : null,
      deviceName: 'Paper',
      deviceType: 1,
      osName: os === 'ios' ? 'iOS' : 'Android',
      osVersion: os === 'ios' ? '18.0' : '15',
      platformApiLevel: os === 'android' ? 35 : null,
      totalMemory: 8e9,
      getMaxMemoryAsync: async () => 512e6,
    } satisfies Partial<typeof Device>,
    ExpoLocalization: {
      getLocales: () => [
        {
          languageTag: locale === 'fr' ? 'fr-FR' : 'en-GB',
          languageCode: locale,
          languageScriptCode: null,
          regionCode: locale === 'fr' ? 'FR' : 'GB',
          languageRegionCode: locale === 'fr' ? 'FR' : 'GB',
          currencyCode: 'EUR',
          currencySymbol: '€',
          languageCurrencyCode: 'EUR',
          languageCurrencySymbol: '€',
          decimalSeparator: ',',
          digitGroupingSeparator: ' ',
          textDirection: 'ltr',
          measurementSystem: 'metric',
          temperatureUnit: 'celsius',
        },
      ],
      getCalendars: () => [
        {
          calendar: 'gregory' as Localization.CalendarIdentifier,
          timeZone: 'Europe/Paris',
          uses24hourClock: true,
          firstWeekday: 2,
        },
      ],
    } satisfies Partial<typeof Localization>,
    ExpoCrypto: { getRandomValues: fillRandomly, randomUUID },
    ExpoFetchModule: createNetwork(outside),
    ExpoSQLite: createSqlite(outside),
    FileSystem: createFileSystem(outside),
    Backup: os === 'ios' ? { exclude: (address: string) => void downloads.withoutBackup.add(address) } : null,
    ...createPhotos(outside),
    ExpoAudio: {
      setAudioModeAsync: async () => {},
      AudioPlayer: class extends SharedObject {
        play() {
          sounds.add(this);
        }
        pause() {}
        override release() {
          sounds.delete(this);
        }
      },
    },
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: async () => {}, customNativeFonts: [] },
    ExpoSplashScreen: { preventAutoHideAsync: async () => true, hide() {}, setOptions() {} },
    ExpoAsset: { downloadAsync: async (address: string) => address },
    ExpoScreenOrientation: {
      lockAsync: async () => {},
      getOrientationAsync: async () => 1 as ScreenOrientation.Orientation,
    } satisfies Partial<typeof ScreenOrientation>,
    ExpoNotificationPermissionsModule: createNotificationPermissions(outside),
    ExpoNotificationScheduler: createNotificationScheduler(outside),
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
    ExpoBackgroundNotificationTasksModule: { registerTaskAsync: async () => null },
    ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'token' },
    ExpoTrackingTransparency: { getPermissionsAsync: async () => permission('denied') },
    ExpoTaskManager: {
      EVENT_NAME: 'task',
      isTaskRegisteredAsync: async () => false,
      isAvailableAsync: async () => true,
    },
    ExpoLinking: { getLinkingURL: () => null },
    // Nobody calls this phone.
    SharePlay: os === 'ios' ? ({ isSharePlayAvailable: async () => false } satisfies Partial<SharePlay>) : null,
    // The package derives classes of its own from these.
    ExpoCryptoAES: { EncryptionKey: class extends SharedObject {}, SealedData: class extends SharedObject {} },
    ExpoGo: null,
    ExpoObserve: null,
  };
}
