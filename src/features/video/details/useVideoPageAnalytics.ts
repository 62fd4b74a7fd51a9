import { useNavigation } from '@react-navigation/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { getPreviousScreenName } from '~/navigation/navigationState';

/** Logs the visits of a video's page, from when the video's name is known. */
export function useVideoPageAnalytics(categoryName: string | undefined, videoName = '') {
  const navigation = useNavigation();
  const names = { categoryName, videoName };
  useLogVisit({
    logVisit: () => analytics.logVideoVisit({ ...names, fromPage: getPreviousScreenName(navigation.getState()) }),
    logLeave: ({ timeSpentOnPage }) => analytics.logVideoLeave({ ...names, timeSpentOnPage }),
    subject: videoName,
  });
}
