import type { UserProperties } from '~/analytics/types';
import { appAnalytics } from '~/platform/appAnalytics';

/** The tag manager. It listens to two events of app analytics. */
export class GTMAnalyticsService {
  async setUserId(userId: string | null) {
    appAnalytics.logEvent('set_user_id', { userId });
  }

  async setUserProperties(properties: UserProperties) {
    const known = Object.entries(properties).filter(([, value]) => value !== null);
    appAnalytics.logEvent('set_user_property', Object.fromEntries(known));
  }
}
