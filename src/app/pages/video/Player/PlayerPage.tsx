/*
 * Fetches a video and, if a category id is given, the category's name, and shows the player with
 * its sharing sheet. The page holds no data of its own: the content flows from the query into the
 * share link, the visit log and the player. Two small hooks tie playback to the page's life: one
 * ends autoplay when the page loses focus, the other leaves a shared session when the page closes.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { Loading } from '~/app/atoms/Loading/Loading';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { useSharedSession } from '~/features/rooms/sharedViewing/SharePlayContext';
import { ShareBottomSheetContextProvider } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { useShareLink } from '~/features/sharing/useShareLink';
import { getSocialVideoDescription } from '~/features/video/details/getSocialVideoDescription';
import { PlayerContent } from '~/features/video/details/PlayerContent';
import { useVideoPageAnalytics } from '~/features/video/details/useVideoPageAnalytics';
import type { ScreenProps } from '~/navigation/routes';
import { sharePlay } from '~/platform/sharePlay';
import { useContentWithVideo } from './useContentWithVideo';

export function PlayerPage({ route: { params } }: ScreenProps<'Player'>) {
  const { contentId, categoryId, pageContext } = params;
  const { content, categoryName, loading, refetch, hasFailed } = useContentWithVideo(contentId, categoryId);
  const video = content?.video;
  const autoplay = useAutoplayUntilLeft(String(params.autoplay) === 'true');
  const isShared = useIsSharedUntilClosed(video?.id);
  useVideoPageAnalytics(categoryName, content?.displayName.localized);

  // Skipped until the video is there, since the link is made from its id, name and image.
  const { shareLink, isLoadingShortLink } = useShareLink(
    'video',
    video
      ? {
          contentId,
          categoryId,
          videoId: video.id,
          videoName: content.displayName.localized,
          socialImage: video.thumbnailImage?.url,
          socialDescription: getSocialVideoDescription(video),
        }
      : { skip: true },
  );

  // Only a first load shows the loader. While a video is refetched it stays on the screen, so
  // playback is not torn down.
  const isLoading = !video && loading;
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerLeftNode={<HeaderNavigationButton />}
      withQRNLOGO
      withHeaderBottomShadow
    >
      <ShareBottomSheetContextProvider
        initialBottomSheetStep="video_content"
        description={content?.displayName.localized}
        previewType="video"
        shareDefaultLink={shareLink}
        isShareDefaultLinkLoading={isLoadingShortLink}
      >
        <RefreshView
          refetch={refetch}
          hasError={hasFailed}
          withoutScrollView={isLoading}
          keyboardShouldPersistTaps="handled"
        >
          {isLoading && <Loading />}
          {video && (
            <PlayerContent
              video={video}
              title={content.displayName}
              isDone={content.isDone}
              isFavorite={content.isFavorite}
              contentId={content.id}
              categoryId={categoryId}
              autoplay={autoplay || isShared}
            />
          )}
        </RefreshView>
      </ShareBottomSheetContextProvider>
    </PageWithHeader>
  );
}

/** Whether others watch the video with the user, who leaves them together with the page. */
function useIsSharedUntilClosed(videoId: string | undefined) {
  // As a boolean, a new session object for the same video does not run the effect again, which
  // would leave the session in the middle.
  const isShared = !!useSharedSession(videoId);
  useEffect(() => {
    // The cleanup runs when the page unmounts and also when isShared turns false. Merely losing
    // focus does not trigger it, unlike the end of autoplay below.
    if (isShared) return () => void sharePlay.leaveSession();
  }, [isShared]);
  return isShared;
}

/** Who comes back to the page starts the video with a press. */
function useAutoplayUntilLeft(isRequested: boolean) {
  // The request counts for the first render only; a later change of the param does not start the
  // video.
  const [autoplay, setAutoplay] = useState(isRequested);
  // The inner function is the cleanup, which runs when the page loses focus or unmounts. The
  // callback must stay the same between renders: a new one would run the cleanup on the next
  // render and end autoplay at once.
  useFocusEffect(useCallback(() => () => setAutoplay(false), []));
  return autoplay;
}
