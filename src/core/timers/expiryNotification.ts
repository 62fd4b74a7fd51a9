import { recordSilently } from '~/core/errors/recordSilently';
import { localNotifications } from '~/platform/localNotifications';
import type { Timer } from './timer';

function getNotification(timer?: Timer) {
  if (timer?.timerType !== 'COUNTDOWN' || timer.status !== 'RUNNING' || !timer.preventBackgroundKill) return undefined;
  const { id, expiryDate: date, silent, expiryNotification } = timer;
  // An open app sounds the alarm.
  return expiryNotification && { ...expiryNotification, id, date, isSilentInApp: !silent };
}

/**
 * Phones stop the scripts of an app in the background. So the system is told at once to notify of a countdown's end,
 * and told again whenever that end changes. That of a finished one may still be on its way.
 */
export function updateExpiryNotification(id: string, before?: Timer, after?: Timer) {
  const notification = getNotification(after);
  if (after?.status === 'FINISHED' || notification?.date === getNotification(before)?.date) return;

  const update = notification ? localNotifications.schedule(notification) : localNotifications.cancel([id]);
  update.catch(recordSilently("Notifying of a countdown's end"));
}
