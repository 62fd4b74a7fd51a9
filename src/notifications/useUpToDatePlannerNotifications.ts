import { equal } from '@wry/equality';
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { type NotifSetting, notifSettingSelector } from '~/features/planner/plannerEventsSlice';
import { requestNotificationPermission } from './localNotificationService';
import { type PlannerDay, updatePlannerNotificationsForNewConfig } from './plannerReminders';

/** One for all users of the hook: the system asks once. */
let isAskingPermission = false;

async function askPermission() {
  if (isAskingPermission) return;
  isAskingPermission = true;
  try {
    await requestNotificationPermission({ afterRefusal: true });
  } finally {
    isAskingPermission = false;
  }
}

async function update(days: PlannerDay[], settings: NotifSetting, before: NotifSetting) {
  const isWanted = (part: keyof NotifSetting) => settings[part].enabled && !equal(settings[part], before[part]);
  if (days.length > 0 && (isWanted('week') || isWanted('weekend'))) await askPermission();
  await updatePlannerNotificationsForNewConfig(days, settings);
}

/** Applies the reminder settings whenever the user changes them, once the planned days are known. */
export function useUpToDatePlannerNotifications(days?: PlannerDay[]) {
  const settings = useSelector(notifSettingSelector, equal);
  const appliedSettings = useRef(settings);
  const latestDays = useRef(days);
  latestDays.current = days;

  useEffect(() => {
    const before = appliedSettings.current;
    if (before === settings) return;
    appliedSettings.current = settings;
    // Without the permission the reminders stay as they were.
    if (latestDays.current) update(latestDays.current, settings, before).catch(() => {});
  }, [settings]);
}
