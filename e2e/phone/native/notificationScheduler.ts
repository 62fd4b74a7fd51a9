import type { NotificationContentInput } from 'expo-notifications';
import type { Outside } from './outside';

/** Remembers what the system is asked to notify of, and never does. */
export function createNotificationScheduler({ notifications }: Outside) {
  return {
    scheduleNotificationAsync: async (
      identifier: string,
      content: NotificationContentInput,
      trigger: { timestamp?: number } | null,
    ) => {
      if (trigger?.timestamp) notifications.set(identifier, { content, date: new Date(trigger.timestamp) });
      return identifier;
    },
    getAllScheduledNotificationsAsync: async () =>
      [...notifications].map(([identifier, { content }]) => ({ identifier, content, trigger: null })),
    cancelScheduledNotificationAsync: async (identifier: string) => void notifications.delete(identifier),
    cancelAllScheduledNotificationsAsync: async () => notifications.clear(),
  };
}
