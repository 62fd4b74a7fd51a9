import { useEffect, useEffectEvent } from 'react';
import { analytics } from '~/analytics/analytics';
import { useTimeSpentOnPage } from '~/analytics/useTimeSpentOnPage';

/** One visit from opening to closing, wherever the app has been meanwhile. */
export function useRoomAnalytics(videoId: string) {
  const { getTimeSpentOnPage } = useTimeSpentOnPage();
  const logVisit = useEffectEvent(() => {
    void analytics.logRoomVisit({ videoId });
    return () => void analytics.logRoomLeave({ videoId, timeSpentOnPage: getTimeSpentOnPage() });
  });
  useEffect(() => logVisit(), []);
}
