import { useEffect } from 'react';
import { AppState } from 'react-native';
import type { Countdown } from '~/core/timers/timer';
import { useGetTimerSeconds } from '~/core/timers/useGetTimerSeconds';
import { i18n } from '~/core/translations/i18n';
import { localNotifications } from '~/platform/localNotifications';
import { createOrUpdateScheduledNotification } from './localNotificationService';

const ID = 'REST_TIME_NOTIFICATION_ID';

/** Tells of the end of a rest while the app is away. */
export function useRestTimeNotification(timerId: string, status?: Countdown['status']) {
  const getTimerSeconds = useGetTimerSeconds({ timerId });

  useEffect(() => {
    async function update(isActive: boolean) {
      if (isActive) {
        await localNotifications.cancel([ID]);
      } else if (status === 'RUNNING') {
        const end = new Date(Date.now() + getTimerSeconds() * 1000);
        await createOrUpdateScheduledNotification('exerciseRest', end, {
          id: ID,
          title: i18n._('Rest time is over!'),
          body: i18n._('Time to resume the exercise'),
        });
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
