import { useEffect } from 'react';
import { AppState } from 'react-native';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import type { Countdown } from '~/core/timers/timer';
import { useGetTimerSeconds } from '~/core/timers/useGetTimerSeconds';
import { i18n } from '~/core/translations/i18n';
import { localNotifications } from '~/platform/localNotifications';
import { storage } from '~/platform/storage';
import { createOrUpdateScheduledNotification, requestNotificationPermission } from './localNotificationService';

const ID = 'REST_TIME_NOTIFICATION_ID';

/** When the first rest begins. Who refuses then isn't asked again. */
export async function askToNotifyOfRests() {
  try {
    if ((await storage.getItem(AsyncStorageKey.hasAskedToNotifyOfRests)) !== null) return;
    await storage.setItem(AsyncStorageKey.hasAskedToNotifyOfRests, 'true');
    await requestNotificationPermission();
  } catch {
    // The rest goes on without it.
  }
}

/** Tells of the end of a rest while the app is away. Without leave for exact alarms it may come a little late. */
export function useRestTimeNotification(timerId: string, status?: Countdown['status']) {
  const getTimerSeconds = useGetTimerSeconds({ timerId });

  useEffect(() => {
    async function update(isActive: boolean) {
      if (isActive) {
        await localNotifications.cancel([ID]);
      } else if (status === 'RUNNING') {
        const end = new Date(Date.now() + getTimerSeconds() * 1000);
        const content = {
          id: ID,
          title: i18n._('Rest time is over!'),
          body: i18n._('Time to resume the exercise'),
        };
        await createOrUpdateScheduledNotification('exerciseRest', end, content, { skipPermissionRequest: true });
        // The user may have come back meanwhile.
        if (AppState.currentState === 'active') await localNotifications.cancel([ID]);
      }
    }

    const subscription = AppState.addEventListener('change', state => {
      // The rest goes on without it.
      update(state === 'active').catch(() => {});
    });
    return () => subscription.remove();
  }, [status, getTimerSeconds]);
}
