/** The single values kept on the device: how the code names each, and the key under which it lies. */
export const AsyncStorageKey = {
  myActivityForPeriodData: 'myActivityForPeriodData',
  hasAlreadySeenPullToRefreshExplanationModal: 'hasAlreadySeenPullToRefreshExplanationModal',
  myProfileLastRefreshDate: 'myProfileLastRefreshDate',
  lastApolloCachePartialFlush: 'lastApolloCachePartialFlush',
  hasFinishedPreSignUpOnboarding: 'hasFinishedPreSignUpOnboarding',
  lastLoginDate: 'lastLoginDate',
  resetMyRecommendationsDate: 'resetMyRecommendationsDate',
  hasAlreadySeenFormRecommendationsResults: 'hasAlreadySeenFormRecommendationsResults',
  hasAlreadyScrolledToMyRecommendations: 'hasAlreadySeenMyRecommendationsTooltip',
  hasAlreadySeenStartSessionTooltip: 'hasAlreadySeenStartSessionTooltip',
  hasAlreadySeenProgramTransformationModal: 'hasAlreadySeenProgramTransformationModal',
  timersById: 'timersById',
  shouldLogFirstSeenMySpace: 'shouldLogFirstSeenMySpace',
  preferredVideoQuality: 'preferredVideoQuality',
  hasPresentedPushNotificationModalOnce: 'hasPresentedPushNotificationModalOnce',
  lastCampaignAttribution: 'lastCampaignAttribution',
  android_hasAskedPushNotificationPermissionOnce: 'android_hasAskedPushNotificationPermissionOnce',
  hasAskedToNotifyOfRests: 'hasAskedToNotifyOfRests',
  android_triedNotifeeAndroid13Workaround: 'android_triedNotifeeAndroid13Workaround',
  alreadyHadMySpaceFilled: 'alreadyHadMySpaceFilled',
  locale: 'locale',
  outbox: 'outbox',
} as const;
/**
 * The union of the stored keys, not of the names in code. The two can differ:
 * `hasAlreadyScrolledToMyRecommendations` lies under 'hasAlreadySeenMyRecommendationsTooltip'.
 * Changing a value on the right makes reads miss what devices already hold, while renaming the
 * left side leaves it in reach. Without `as const` this type would widen to plain string.
 */
export type AsyncStorageKey = (typeof AsyncStorageKey)[keyof typeof AsyncStorageKey];

/**
 * A key added above does not join this list by itself. The device's own entries, such as `locale`
 * and the tooltips already seen, are not in it, and neither is `outbox`.
 */
export const asyncStorageKeysToClearWhenLoggingOut: AsyncStorageKey[] = [
  AsyncStorageKey.myActivityForPeriodData,
  AsyncStorageKey.myProfileLastRefreshDate,
  AsyncStorageKey.lastApolloCachePartialFlush,
];
