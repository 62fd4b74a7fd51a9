import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { Loading } from '~/app/atoms/Loading/Loading';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { PlayerContent } from '~/features/video/details/PlayerContent';
import { useVideoPageAnalytics } from '~/features/video/details/useVideoPageAnalytics';
import type { ScreenProps } from '~/navigation/routes';
import { useContentWithVideo } from './useContentWithVideo';

export function PlayerPage({ route: { params } }: ScreenProps<'Player'>) {
  const { contentId, categoryId, pageContext } = params;
  const { content, categoryName, loading, refetch, hasFailed } = useContentWithVideo(contentId, categoryId);
  const video = content?.video;
  const autoplay = useAutoplayUntilLeft(String(params.autoplay) === 'true');
  useVideoPageAnalytics(categoryName, content?.displayName.localized);

  const isLoading = !video && loading;
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerLeftNode={<HeaderNavigationButton />}
      withQRNLOGO
      withHeaderBottomShadow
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
            autoplay={autoplay}
          />
        )}
      </RefreshView>
    </PageWithHeader>
  );
}

/** Who comes back to the page starts the video with a press. */
function useAutoplayUntilLeft(isRequested: boolean) {
  const [autoplay, setAutoplay] = useState(isRequested);
  useFocusEffect(useCallback(() => () => setAutoplay(false), []));
  return autoplay;
}
