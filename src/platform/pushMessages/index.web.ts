/*
 * Gives a page the same interface without any push: permission comes from the browser's
 * `Notification`, listeners are never called, and asking for a token fails.
 */
import type { PushMessages, PushStatus } from './types';

const statuses: Record<NotificationPermission, PushStatus> = {
  default: 'notDetermined',
  denied: 'denied',
  granted: 'authorized',
};

/**
 * Where a browser lacks `Notification`, naming it would throw. Such a browser counts as denied,
 * and so can't be asked again.
 */
const hasNotifications = 'Notification' in window;
const getStatus = () => (hasNotifications ? statuses[Notification.permission] : 'denied');

/**
 * Callers still get a function that they can call to remove the listener.
 */
const noListener = () => () => {};

export const pushMessages: PushMessages = {
  available: false,
  getPermission: async () => ({ status: getStatus(), canAskAgain: getStatus() === 'notDetermined' }),
  async requestPermission(options) {
    // A browser has no provisional permission, and would ask.
    if (hasNotifications && !options?.provisional) await Notification.requestPermission();
    return getStatus();
  },
  async getToken() {
    throw new Error('A page gets no push messages');
  },
  onTokenRefresh: noListener,
  onMessage: noListener,
  onOpened: noListener,
  getInitialMessage: () => undefined,
  setBackgroundHandler: () => {},
};
