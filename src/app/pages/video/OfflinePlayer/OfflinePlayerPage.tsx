/*
 * Plays a downloaded video from what the store keeps about it, without a query of its own. The
 * video id in the route selects the download; once that entry is missing, the page renders no
 * player and removes itself from the navigation.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageScrollView } from '~/app/atoms/PageScrollView/PageScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { PlayerContent } from '~/features/video/details/PlayerContent';
import { useVideoPageAnalytics } from '~/features/video/details/useVideoPageAnalytics';
import { offlineVideoAnalyticsCategory } from '~/features/video/downloads/offlineVideoAnalyticsCategory';
import { createVideoDownloadInfoSelector } from '~/features/video/downloads/videoDownloadSlice';
import { removePage } from '~/navigation/callingPage';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { ScreenProps } from '~/navigation/routes';

/** Not every page where a video can be taken along knows what belongs to it. */
const nothingMore = { downloadUrl: null, coaches: [], exerciseTags: [], mostPopularPrograms: [] };

/** Plays a video that was taken along. The page goes with the download. */
export function OfflinePlayerPage({ route: { params }, navigation }: ScreenProps<'OfflinePlayer'>) {
  const info = useSelector(createVideoDownloadInfoSelector(params.videoId));
  // Reduced to a boolean, so that other changes to the download's entry do not run the effect.
  const hasGone = !info;
  // Navigation must not change during a render, hence the effect. It also covers a page opened
  // with an id that has no download.
  useEffect(() => {
    if (hasGone) removePage(navigation);
  }, [hasGone, navigation]);
  useVideoPageAnalytics(offlineVideoAnalyticsCategory, info?.title?.localized);

  // The defaults are spread first, so whatever the stored video does contain wins over them.
  // String() accepts the param as a boolean or as text: true and 'true' both count, undefined does
  // not.
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.MySpace}
      headerLeftNode={<HeaderNavigationButton />}
      withQRNLOGO
      withHeaderBottomShadow
    >
      <PageScrollView>
        {info && (
          <PlayerContent
            video={{ ...nothingMore, ...info.video }}
            title={info.title}
            offline={String(params.isActuallyOffline) === 'true'}
          />
        )}
      </PageScrollView>
    </PageWithHeader>
  );
}
