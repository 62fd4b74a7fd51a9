/*
 * Turns a data message about changed planner days into an update of the phone's reminders. A
 * message of any other type is dropped before its content is read. The days are parsed, checked
 * and handed on together with the user's settings, and an error on the way is recorded instead of
 * thrown.
 */
import { recordSilently } from '~/core/errors/recordSilently';
import { PlannerEventType } from '~/core/schemaEnums';
import { loadMissingTexts } from '~/core/translations/useSetupLocale';
import type { NotifSetting } from '~/features/planner/plannerEventsSlice';
import type { PushMessage } from '~/platform/pushMessages/types';
import { type PlannerDay, updatePlannerNotificationsForDays } from './plannerReminders';

export const KnownDataType = { PlannerEventChange: 'planner_event_change' } as const;

/**
 * An empty `eventsList` passes, and has to: it is how a day whose events are gone gets its
 * reminder cancelled.
 */
const isPlannerDay = (value: unknown): value is PlannerDay =>
  value instanceof Object &&
  'day' in value &&
  typeof value.day === 'string' &&
  'eventsList' in value &&
  Array.isArray(value.eventsList) &&
  value.eventsList.every(event => Object.values<unknown>(PlannerEventType).includes(event?.type));

function readPlannerDays(given: unknown): PlannerDay[] {
  // The days come either as JSON text or as a ready array.
  const days: unknown = typeof given === 'string' ? JSON.parse(given) : given;
  if (!Array.isArray(days) || !days.every(isPlannerDay)) throw new Error('The message holds no planner days');
  return days;
}

/** Answers a message that only carries data. Runs without any screen when the app is in the background. */
export async function handleDataMessage({ data }: PushMessage, settings: NotifSetting) {
  if (data?.type !== KnownDataType.PlannerEventChange) return;
  try {
    // Must come first, because a reminder's texts are translated at the moment it is scheduled.
    await loadMissingTexts();
    await updatePlannerNotificationsForDays(readPlannerDays(data.updatedDays), settings);
  } catch (error) {
    recordSilently('update planner notifications in background')(error);
  }
}
