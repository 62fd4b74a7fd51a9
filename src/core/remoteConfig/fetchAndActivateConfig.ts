import { analytics } from '~/analytics/analytics';
import { errorReporting } from '~/core/errors/errorReporting';
import { env } from '~/platform/env';
import { remoteConfiguration } from '~/platform/remoteConfiguration';
import { refreshLocalConfig, toReportedText } from './refreshLocalConfig';

/** The numbers under which events name the values. They never change. */
const usedRemoteConfigAnalyticsId = {
  PRESENTATION_SLIDE_MARKETING_VARIANT: 0,
  PRESENTATION_SLIDE_INDEXES: 1,
  FEATURE_FLAG_TRAINING_ADMIN_ORDER: 4,
  FEATURE_FLAG_SPLIT_SIGNUP_GENDER: 5,
  FEATURE_FLAG_RECO_FORM_INTRO: 6,
} as const;

function getLoggedRemoteConfig() {
  const { remoteConfig } = env;
  const keys = Object.keys(usedRemoteConfigAnalyticsId) as (keyof typeof usedRemoteConfigAnalyticsId)[];
  return Object.fromEntries(
    keys.map(key => [`rc_${usedRemoteConfigAnalyticsId[key]}`, toReportedText(remoteConfig[key])]),
  );
}

async function fetchValues(maximumAge?: number) {
  if (maximumAge === undefined) return remoteConfiguration.fetchAndActivate();
  await remoteConfiguration.fetch(maximumAge);
  return remoteConfiguration.activate();
}

type Options = {
  /** Milliseconds for which known values are fresh enough; the service's own interval when left out. */
  maximumAge?: number;
  logsOnlyNewValues?: boolean;
};

/** Never fails: without an answer the known values stay. */
export async function fetchAndActivateConfig({ maximumAge, logsOnlyNewValues }: Options = {}) {
  let hasNewValues = false;
  try {
    hasNewValues = await fetchValues(maximumAge);
  } catch (error) {
    errorReporting.recordError(error, { context: 'Fetching remote config' });
  }
  refreshLocalConfig();
  if (hasNewValues || !logsOnlyNewValues) analytics.logRemoteConfigFetched(getLoggedRemoteConfig());
}
