import type { PushStatus } from '~/platform/pushMessages/types';

const words = {
  authorized: 'authorized',
  provisional: 'provisional',
  ephemeral: 'ephemeral',
  denied: 'denied',
  notDetermined: 'not_determined',
} as const satisfies Record<PushStatus, string>;

/** The permission in the words of the analytics. */
export const formatNotificationAuthStatus = (status: PushStatus) => words[status];
