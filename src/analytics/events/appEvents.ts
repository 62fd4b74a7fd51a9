import { analyticsService } from '~/analytics/service';
import { event, eventOf, flag, oneOf, text, userProperty } from './event';

/** The app itself, the user's account and its settings. */
export const appEvents = {
  logRecentInstall: event('recent_install'),
  /** The values of the remote configuration, named "rc_" and the number of their key. */
  logRemoteConfigFetched: (values: Record<`rc_${number}`, string>) =>
    analyticsService.logEvent('remote_config_fetched', values),
  logFirstSeenMySpace: event('first_seen_my_space', undefined, { logOnce: true }),

  logChangeMyTheme: event('change_my_theme', { themeVariant: text }),
  logChangeMyLocale: event('change_my_locale', { locale: text }),
  logTriggerChangePassword: event('trigger_change_password'),
  logRequestAccountDeletion: event('request_account_deletion'),
  /** Given, for each subscription that changed, its reference and whether the user is subscribed now. */
  logCommunicationSubscriptionsChange: (changes: [reference: string, isSubscribed: boolean][]) =>
    analyticsService.logEvent(
      'communication_subscriptions_change',
      Object.fromEntries(changes.map(([reference, isSubscribed]) => [reference, flag(isSubscribed)])),
    ),
  logEmailVerificationButtonClick: event('email_verification_button_click'),
  logEmailVerificationSuccess: event('email_verification_button_success'),
  clickGoToShop: event('click_go_to_shop', { shopName: oneOf<'training' | 'nutrition'>() }),
  logPressOnDownloadFileAsset: event('press_on_download_file_asset'),

  logClickOnPlannerPlusButton: eventOf(
    'click_planner_plus_button',
    'eventType',
    oneOf<'video' | 'program' | 'recipe' | 'favorites'>(),
  ),
  /** One property takes nine days. */
  logPlanEvent: ({ eventType, dates }: { eventType: string; dates: string[] }) =>
    analyticsService.logEvent('plan_event', {
      eventType,
      dates: dates.slice(0, 9).join(','),
      datesCount: dates.length,
    }),
  logRescheduleEvent: event('reschedule_event'),

  setGender: userProperty('gender', text),
  setUserPlannerReminderEnabled: userProperty('planner_reminder', (isEnabled: boolean) =>
    isEnabled ? 'enabled' : 'disabled',
  ),
};
