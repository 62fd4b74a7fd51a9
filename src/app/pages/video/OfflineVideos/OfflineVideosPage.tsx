/*
 * Lists the downloaded videos from the store and opens the offline player for the one that is
 * pressed. Whether the device is really offline comes in as a route param, is handed on to the
 * player page and decides whether a card carries its download button. Without downloads the same
 * list shows a hint in their place.
 */
import { useLingui } from '@lingui/react';
import { useSelector } from 'react-redux';
import styled, { useTheme } from 'styled-components/native';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { DownloadIcon } from '~/app/atoms/icons/interfaceIcons';
import { NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';
import { PageList } from '~/app/atoms/PageList/PageList';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { CARD_RIGHT_NODE_ICON_SIZE_IN_PX, ContentThumbnail } from '~/features/catalogue/cards/ContentThumbnail';
import { ColumnItemContainer } from '~/features/catalogue/lists/ColumnItemContainer';
import { getNumColumns, useColumnWrapperStyle } from '~/features/catalogue/lists/columns';
import { useCategoryPageAnalytics } from '~/features/catalogue/lists/useCategoryPageAnalytics';
import { DownloadVideoButton } from '~/features/video/downloads/DownloadVideoButton';
import { getDownloadName } from '~/features/video/downloads/DownloadVideoContent';
import { offlineVideoAnalyticsCategory } from '~/features/video/downloads/offlineVideoAnalyticsCategory';
import { type VideoDownloadInfo, videoDownloadInfoSelector } from '~/features/video/downloads/videoDownloadSlice';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { ScreenProps } from '~/navigation/routes';
import { device } from '~/platform/device';

/** All videos that were taken along. It needs neither a network nor a user. */
export function OfflineVideosPage({ route: { params } }: ScreenProps<'OfflineVideos'>) {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  // Compared as text because a route param can arrive as a boolean or as a string. The string
  // 'false' would be truthy if it were used directly; here it gives false, and so do missing
  // params.
  const isActuallyOffline = String(params?.isActuallyOffline) === 'true';
  const downloads = useSelector(videoDownloadInfoSelector);
  // Decides on scrolling and on the container's layout: with downloads the list scrolls with equal
  // space above and below, without them it stands still and its container grows to the full
  // height, so that the hint can be centred.
  const hasDownloads = downloads.length > 0;
  const { columnWrapperStyle } = useColumnWrapperStyle();
  // Uses the same category as the offline player page, so visits to both are logged under one
  // name.
  useCategoryPageAnalytics(offlineVideoAnalyticsCategory, { isParentCategory: true, pageName: 'training' });

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.MySpace}
      headerLeftNode={<HeaderNavigationButton />}
      customTitle={i18n._('My offline sessions')}
      withHeaderBottomShadow
    >
      <PageList
        data={downloads}
        keyExtractor={({ video }) => video.id}
        numColumns={getNumColumns(false, device.isTablet)}
        columnWrapperStyle={columnWrapperStyle}
        scrollEnabled={hasDownloads}
        contentContainerStyle={
          hasDownloads ? { paddingVertical: margins.x6 } : { flexGrow: 1, paddingBottom: margins.x12 }
        }
        renderItem={({ item }) => <Card info={item} isActuallyOffline={isActuallyOffline} />}
        ListEmptyComponent={Empty}
      />
    </PageWithHeader>
  );
}

/**
 * One download as a card. The name shown comes from getDownloadName, while the button gets the
 * title as it is stored.
 */
function Card({ info, isActuallyOffline }: { info: VideoDownloadInfo; isActuallyOffline: boolean }) {
  const { margins } = useTheme();
  const { video, title } = info;
  // Null values are replaced because the thumbnail is given an empty string for a missing image
  // and undefined for an unknown duration. The download button is left out when offline; the
  // expression is then false, which React does not render. isActuallyOffline goes along to the
  // player, which has no other source for it.
  return (
    <ColumnItemContainer>
      <ContentThumbnail
        imageUrl={video.thumbnailImage?.url ?? ''}
        title={getDownloadName(info)}
        itemType="video"
        isDone={false}
        durationInSeconds={video.durationInSeconds ?? undefined}
        onPress={() => navigate('OfflinePlayer', { videoId: video.id, isActuallyOffline })}
        rightActionNode={
          !isActuallyOffline && (
            <DownloadVideoButton video={video} videoName={title} iconSize={CARD_RIGHT_NODE_ICON_SIZE_IN_PX} />
          )
        }
        style={{ marginBottom: margins.x4 }}
      />
    </ColumnItemContainer>
  );
}

/**
 * Handed to the list as a component, not as an element, so it takes no props and reads its texts
 * and colours from the hooks.
 */
function Empty() {
  const { i18n } = useLingui();
  const { overPage } = useTheme().colors.text;
  return (
    <Centred
      icon={<DownloadIcon size={60} color={overPage} />}
      title={i18n._('No downloads found')}
      subtitle={i18n._('Download your preferred videos and play them offline here')}
    />
  );
}

/**
 * Takes the whole height that flexGrow: 1 gives the list's container when there are no downloads.
 */
const Centred = styled(NoContentFound)`
  flex: 1;
`;
