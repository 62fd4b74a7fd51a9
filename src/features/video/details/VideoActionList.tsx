import type { StyleProp, ViewStyle } from 'react-native';
import type { EnrollmentType } from '~/analytics/events/trainingEvents';
import { ActionList } from '~/app/atoms/ActionList/ActionList';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { FavoriteContentType } from '~/features/favorites/FavoriteContentType';
import { ListFavoriteButton } from '~/features/favorites/ListFavoriteButton';
import { PlanButton } from '~/features/planner/planning/PlanButton';
import type { EnrollToProgram } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import { CreateRoomButton } from '~/features/rooms/creation/CreateRoomButton';
import { SharePlayButton } from '~/features/rooms/sharedViewing/SharePlayButton';
import { useSharePlay } from '~/features/rooms/sharedViewing/SharePlayContext';
import { DownloadVideoButton } from '../downloads/DownloadVideoButton';
import type { DownloadableVideo } from '../downloads/videoDownloadSlice';
import { PersonalNoteButton } from '../notes/PersonalNoteButton';
import { DoneVideoButton } from './DoneVideoButton';
import { getSocialVideoDescription } from './getSocialVideoDescription';
import { ShareVideoButton } from './ShareVideoButton';

type VideoActionListProps = {
  video: DownloadableVideo;
  /** The content that the video belongs to: without it the user can only take or share the video itself. */
  contentId?: string;
  /** The content's name. */
  title?: { localized: string } | null;
  /** Where the video was found. */
  categoryId?: string;
  /** Left out, there is no button for it. */
  isDone?: boolean;
  isFavorite?: boolean;
  withVisioButton?: boolean;
  withPlanButton?: boolean;
  withNoteButton?: boolean;
  withShareButton?: boolean;
  /** Joins the program around the video: who plans, bookmarks or downloads it takes part. */
  enrollToProgram?: EnrollToProgram;
  style?: StyleProp<ViewStyle>;
};

/** What the user can do with a video. */
export function VideoActionList({
  video,
  contentId,
  title,
  categoryId,
  isDone,
  isFavorite,
  withVisioButton = true,
  withPlanButton = true,
  withNoteButton = true,
  withShareButton = true,
  enrollToProgram,
  style,
}: VideoActionListProps) {
  const { isSharePlayAvailable } = useSharePlay();
  const videoName = title?.localized;
  const enroll = (reason: EnrollmentType) => void enrollToProgram?.(reason, ProgramEnrollmentStatus.Pending);
  return (
    <ActionList style={style}>
      {contentId && isDone !== undefined && <DoneVideoButton contentId={contentId} isDone={isDone} />}
      {contentId && withPlanButton && (
        <PlanButton type="PlannerVideoEvent" contentId={contentId} onConfirmPlan={() => enroll('video_planned')} />
      )}
      {contentId && isFavorite !== undefined && (
        <ListFavoriteButton
          contentId={contentId}
          isFavorite={isFavorite}
          contentType={FavoriteContentType.Video}
          withActionLabel
          onPress={() => enroll('video_favorite_click')}
        />
      )}
      {!!video.downloadUrl && (
        <DownloadVideoButton
          video={video}
          videoName={title}
          withActionLabel
          onDownloadRequest={() => enroll('video_download_request')}
        />
      )}
      {contentId && withNoteButton && <PersonalNoteButton noteId={contentId} videoName={videoName || video.title} />}
      {withVisioButton && <CreateRoomButton videoId={video.id} />}
      {contentId && isSharePlayAvailable && (
        <SharePlayButton contentId={contentId} videoId={video.id} videoTitle={videoName} />
      )}
      {withShareButton && (
        <ShareVideoButton
          contentId={contentId}
          videoId={video.id}
          videoName={videoName}
          categoryId={categoryId}
          socialImage={video.thumbnailImage?.url}
          socialDescription={getSocialVideoDescription(video)}
        />
      )}
    </ActionList>
  );
}
