import type { PermissionStatus } from 'expo-modules-core';
import type { IosNotificationPermissionsRequest, NotificationPermissionsStatus } from 'expo-notifications';
import type { Outside } from './outside';

const iosStatus = { undetermined: 0, granted: 2, provisional: 3 };

/** The user wasn't asked yet, and allows what the app asks for. iOS grants silent notifications without asking. */
export function createNotificationPermissions({ os }: Outside) {
  let status: keyof typeof iosStatus = 'undetermined';

  async function getPermissionsAsync(): Promise<NotificationPermissionsStatus> {
    const isGranted = status === 'granted';
    return {
      status: (isGranted ? 'granted' : 'undetermined') as PermissionStatus,
      granted: isGranted,
      canAskAgain: true,
      expires: 'never',
      android: os === 'android' ? { importance: 3 } : undefined,
      ios:
        os === 'ios'
          ? {
              status: iosStatus[status],
              allowsAlert: isGranted,
              allowsBadge: isGranted,
              allowsSound: isGranted,
              allowsDisplayInNotificationCenter: status !== 'undetermined',
              allowsDisplayOnLockScreen: isGranted,
              allowsDisplayInCarPlay: null,
              allowsCriticalAlerts: null,
              allowsAnnouncements: null,
              allowsPreviews: null,
              alertStyle: 1,
              providesAppNotificationSettings: false,
            }
          : undefined,
    };
  }
  return {
    getPermissionsAsync,
    requestPermissionsAsync({ allowProvisional }: IosNotificationPermissionsRequest = {}) {
      status = allowProvisional ? 'provisional' : 'granted';
      return getPermissionsAsync();
    },
  };
}
