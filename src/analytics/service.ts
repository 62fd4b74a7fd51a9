import { env } from '~/platform/env';
import { AnalyticsService } from './AnalyticsService';
import { FacebookAnalyticsService } from './backEnds/FacebookAnalyticsService';
import { firebaseAnalyticsService } from './backEnds/FirebaseAnalyticsService';
import { GTMAnalyticsService } from './backEnds/GTMAnalyticsService';

/** The one service, without the named events: call those through `analytics`. */
export const analyticsService = new AnalyticsService(
  {
    firebase: firebaseAnalyticsService,
    facebook: new FacebookAnalyticsService(),
    gtm: new GTMAnalyticsService(),
  },
  { enableQueue: true, getShouldShowLogsInToast: () => env.FEATURE_FLAG_SHOW_ANALYTICS_LOGS },
);
