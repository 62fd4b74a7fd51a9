import { createListeners } from '../createListeners';
import type { LocalNotification, LocalNotifications, PressedNotification } from './types';

type Scheduled = LocalNotification & { date: Date; timeout: ReturnType<typeof setTimeout> };

const LONGEST_TIMEOUT = 2 ** 31 - 1;

const hasNotifications = 'Notification' in window;
const shown = new Map<string, Notification>();
const scheduled = new Map<string, Scheduled>();
const listeners = createListeners<PressedNotification>();

const isAllowed = () => hasNotifications && Notification.permission === 'granted';

function show({ id, title, body, isSilentInApp, data = {} }: LocalNotification) {
  cancel(id);
  if (!isAllowed()) return;
  const notification = new Notification(title, { body, tag: id, silent: isSilentInApp && !document.hidden });
  shown.set(id, notification);
  notification.onclose = () => shown.delete(id);
  notification.onclick = () => {
    window.focus();
    notification.close();
    listeners.emit({ id, data });
  };
}

/** Kept while the page is open. */
function schedule(notification: LocalNotification & { date: Date }) {
  cancel(notification.id);
  const delay = notification.date.getTime() - Date.now();
  const timeout =
    delay > LONGEST_TIMEOUT
      ? setTimeout(() => schedule(notification), LONGEST_TIMEOUT)
      : setTimeout(() => show(notification), delay);
  scheduled.set(notification.id, { ...notification, timeout });
}

function cancel(id: string) {
  clearTimeout(scheduled.get(id)?.timeout);
  scheduled.delete(id);
}

export const localNotifications: LocalNotifications = {
  isAllowed: async () => isAllowed(),
  async requestPermission() {
    // A question may stay open for long. Its answer counts only when there is something to show.
    if (hasNotifications) void Notification.requestPermission();
    return isAllowed();
  },

  schedule: async notification => schedule(notification),
  getScheduled: async () => [...scheduled.values()].map(({ id, date, data = {} }) => ({ id, date, data })),
  cancel: async ids => ids.forEach(cancel),
  async cancelAll() {
    for (const id of [...scheduled.keys()]) cancel(id);
    for (const notification of [...shown.values()]) notification.close();
  },

  onPress: listeners.add,
  getInitialPress: () => undefined,
};
