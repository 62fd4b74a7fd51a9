import { ThumbnailTemplates } from '~/core/schemaEnums';
import { ContentComponent } from '~/features/catalogue/cards/ContentComponent';
import { CARD_RIGHT_NODE_ICON_SIZE_IN_PX } from '~/features/catalogue/cards/ContentThumbnail';
import type { CategoryOrContentOrSessionInfo } from '~/features/catalogue/contentInfo';
import { navigate } from '~/navigation/navigate';
import { DownloadVideoButton } from './DownloadVideoButton';
import type { VideoDownloadInfo } from './videoDownloadSlice';

export const getDownloadName = ({ title, video }: VideoDownloadInfo) => title?.localized || video.title || undefined;

const getContentInfoFromDownload = (info: VideoDownloadInfo): CategoryOrContentOrSessionInfo => ({
  id: info.video.id,
  title: getDownloadName(info),
  time: info.video.durationInSeconds ?? undefined,
  thumbnailUrl: info.video.thumbnailImage?.url ?? '',
  itemType: 'video',
  hasIntegratedText: false,
  canHaveCoverTitle: false,
  onPress: () => navigate('OfflinePlayer', { videoId: info.video.id }),
});

type DownloadVideoContentProps = { videoDownloadInfo: VideoDownloadInfo; isOnlyContent?: boolean };

/** The card of a video that was taken along. */
export const DownloadVideoContent = ({ videoDownloadInfo, isOnlyContent }: DownloadVideoContentProps) => (
  <ContentComponent
    template={ThumbnailTemplates.SmallImage}
    categoryOrContentOrSessionInfo={getContentInfoFromDownload(videoDownloadInfo)}
    isOnlyContent={isOnlyContent}
    rightActionNode={
      <DownloadVideoButton
        video={videoDownloadInfo.video}
        videoName={videoDownloadInfo.title}
        iconSize={CARD_RIGHT_NODE_ICON_SIZE_IN_PX}
      />
    }
  />
);
