/*
 * Keeps one reminder per planned day on the phone in step with the planner and the user's
 * settings. An update works out which reminders should exist, reads those that do, then schedules
 * what is missing or different and cancels what is no longer wanted. The phone's own schedule is
 * the only record, so a reminder carries in its id and data what is needed to recognise it later.
 * Updates and cancellations share one queue, because two that overlapped would both act on a
 * schedule the other is changing.
 */
import { isWeekend, set } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { recordSilently } from '~/core/errors/recordSilently';
import type { PlannerEventType } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import type { NotifSetting } from '~/features/planner/plannerEventsSlice';
import { createQueue } from '~/platform/createQueue';
import { localNotifications } from '~/platform/localNotifications';
import type { ScheduledNotification } from '~/platform/localNotifications/types';
import { os } from '~/platform/os';
import { createOrUpdateScheduledNotification, safeGetTriggerNotifications } from './localNotificationService';

export type PlannerDay = {
  /** "yyyy-MM-dd" */
  day: string;
  eventsList: readonly { type: PlannerEventType }[];
};

/**
 * What is compared between the plan and the phone. The hour of `date` also picks the text for
 * training.
 */
type Reminder = { id: string; date: Date; isOnlyRecipe: boolean };

const PREFIX = 'planner';
const MOST_IDS_AT_ONCE = 100;

/** Each update reads what is scheduled before it changes it. */
const inOrder = createQueue();

/** Brings the reminders of these days, and of no others, in line with their events and the user's settings. */
export async function updatePlannerNotificationsForDays(days: PlannerDay[], settings: NotifSetting) {
  // A failure is recorded and goes no further, whereas `updatePlannerNotificationsForNewConfig`
  // passes it on to its caller.
  try {
    await inOrder(async () => {
      const expected = getExpectedReminders(days, settings);
      const scheduled = await getScheduledReminders();
      await scheduleMissing(expected, scheduled);
      await cancelExcess(days, expected, scheduled);
    });
  } catch (error) {
    recordSilently('Updating planner notifications (remote)')(error);
  }
}

/** Moves or cancels every reminder as new settings say, and adds those that they ask for on the given days. */
export function updatePlannerNotificationsForNewConfig(days: PlannerDay[], settings: NotifSetting) {
  return inOrder(async () => {
    const scheduled = await getScheduledReminders();
    // Starts from the schedule and not from `days`, so that reminders for days the caller doesn't
    // know are moved too. Those switched off, or whose new time has already passed, drop out and
    // are cancelled below.
    const moved = scheduled
      .filter(({ date }) => isWanted(date, settings))
      .map(reminder => ({ ...reminder, date: getReminderDate(settings, reminder.date) }))
      .filter(isToCome);
    const kept = new Set(moved.map(({ id }) => id));
    const known = new Set(scheduled.map(({ id }) => id));
    // For ids that are already scheduled, `moved` has decided.
    const added = getExpectedReminders(days, settings).filter(({ id }) => !known.has(id));

    // Both may run at once, as no id is in both lists: what is cancelled was known and not kept,
    // what is scheduled is either kept or new.
    await Promise.all([
      scheduleMissing([...moved, ...added], scheduled),
      batchDeleteNotifications([...known].filter(id => !kept.has(id))),
    ]);
  });
}

/** Nobody is left to be reminded. */
export const cancelPlannerNotifications = () =>
  inOrder(async () => batchDeleteNotifications((await getScheduledReminders()).map(({ id }) => id)));

/**
 * One id per day, so scheduling a day again replaces its reminder.
 */
const getId = (day: string) => `${PREFIX}_${day}`;

/** Android forgets the alarms of an app that is stopped by force or moves to another phone, but still lists them. */
let areAlarmsInDoubt = os === 'android';

async function getScheduledReminders() {
  const scheduled = await safeGetTriggerNotifications();
  // The phone's list also holds other kinds, such as the rest timer's, which must stay untouched.
  const reminders = scheduled.filter(({ id }) => id.startsWith(PREFIX)).map(toReminder);
  if (areAlarmsInDoubt) {
    // Cleared before the calls, so the reminders are set again once per run of the app.
    areAlarmsInDoubt = false;
    await Promise.all(reminders.map(schedule));
  }
  return reminders;
}

const toReminder = ({ id, date, data }: ScheduledNotification): Reminder => ({
  id,
  date,
  isOnlyRecipe: Boolean(data.isOnlyRecipe),
});

function getExpectedReminders(days: PlannerDay[], settings: NotifSetting): Reminder[] {
  // The check for events matters twice: a day without any needs no reminder, and `every` below
  // would take it for a day of recipes only.
  return days
    .filter(({ day, eventsList }) => eventsList.length > 0 && isWanted(dateService.parseDate(day), settings))
    .map(({ day, eventsList }) => ({
      id: getId(day),
      date: getReminderDate(settings, dateService.parseDate(day)),
      isOnlyRecipe: eventsList.every(({ type }) => type === 'RECIPE'),
    }))
    .filter(isToCome);
}

const getSetting = ({ week, weekend }: NotifSetting, date: Date) => (isWeekend(date) ? weekend : week);

/**
 * Keeps the day and replaces the time by that of the week or the weekend, whichever the day
 * belongs to.
 */
const getReminderDate = (settings: NotifSetting, date: Date) =>
  set(date, dateService.getTimeParts(getSetting(settings, date).time));

/**
 * Looks at the day alone, so today still counts in the evening; `isToCome` then judges the time.
 */
const isWanted = (date: Date, settings: NotifSetting) =>
  dateService.formatToCalendarDate(date) >= dateService.getToday() && getSetting(settings, date).enabled;

const isToCome = ({ date }: Reminder) => date.getTime() >= Date.now();

async function scheduleMissing(expected: Reminder[], scheduled: Reminder[]) {
  const scheduledById = new Map(scheduled.map(reminder => [reminder.id, reminder]));
  const missing = expected.filter(({ id, date, isOnlyRecipe }) => {
    const known = scheduledById.get(id);
    // An id that isn't scheduled gives undefined, which differs from any time, so it counts as
    // missing. The second comparison is reached only if the reminder exists at the right time, and
    // catches a day that has changed between recipes and training.
    return known?.date.getTime() !== date.getTime() || known.isOnlyRecipe !== isOnlyRecipe;
  });
  await Promise.all(missing.map(schedule));
}

function schedule({ id, date, isOnlyRecipe }: Reminder) {
  const texts = isOnlyRecipe ? getRecipeTexts() : getTrainingTexts(date.getHours());
  // The texts are fixed here, in the language of the moment. The 1 or 0 is what `toReminder` reads
  // back.
  const content = { id, ...texts, data: { isOnlyRecipe: isOnlyRecipe ? 1 : 0 } };
  // Updates also run in the background, where nobody could answer a question about permissions.
  return createOrUpdateScheduledNotification('planner', date, content, { skipPermissionRequest: true });
}

async function cancelExcess(days: PlannerDay[], expected: Reminder[], scheduled: Reminder[]) {
  const expectedIds = new Set(expected.map(({ id }) => id));
  const scheduledIds = new Set(scheduled.map(({ id }) => id));
  // Picks from the given days only, so a reminder for any other day is left as it is.
  await batchDeleteNotifications(
    days.map(({ day }) => getId(day)).filter(id => scheduledIds.has(id) && !expectedIds.has(id)),
  );
}

async function batchDeleteNotifications(ids: string[]) {
  // 250 ids give 3 batches, from 0, 100 and 200, the last with 50 ids. An empty list gives none,
  // and the phone isn't called.
  const batches = Array.from({ length: Math.ceil(ids.length / MOST_IDS_AT_ONCE) }, (_, index) =>
    ids.slice(index * MOST_IDS_AT_ONCE, (index + 1) * MOST_IDS_AT_ONCE),
  );
  await Promise.all(batches.map(localNotifications.cancel));
}

const getRecipeTexts = () => ({
  title: i18n._("It's time for your recipe of the day 🧑‍🍳"),
  body: i18n._("Put on your chef's apron and meet us in the kitchen for a great recipe!"),
});

const getTrainingTexts = (hour: number) => ({
  title: i18n._("It's time for your training of the day 💪"),
  body: getTrainingBody(hour),
});

function getTrainingBody(hour: number) {
  // The night spans midnight, hence the "or". The later checks build on the earlier ones: 5 to 10
  // is morning, 11 to 15 midday, and 16 to 22 is left for the last text.
  if (hour < 5 || hour >= 23) return i18n._("Suit up and meet us on the mat! Let's go!");
  if (hour < 11) return i18n._("Let's go for your morning routine: get dressed and meet us on the carpet!");
  if (hour < 16)
    return i18n._('The quicker we get started, the quicker we finish: get dressed and meet us on the carpet!');
  return i18n._("End your day in style and be proud of yourself! Get dressed and meet us on the carpet! Let's go!");
}
