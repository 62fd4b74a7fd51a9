import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import type { EnrollToProgram } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import { useSessionContext } from '~/features/programs/SessionContext';
import type { Session } from '~/features/programs/sessionDocuments';
import { useNullableShareBottomSheetContext, useShotRef } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { VideoActionList } from '~/features/video/details/VideoActionList';
import { VideoInfosBar } from '~/features/video/infos/VideoInfosBar';
import { PersonalNote } from '~/features/video/notes/PersonalNote';
import { Player } from '~/features/video/Player/Player';

type VideoItemProps = {
  /** The video's place in the session. */
  index: number;
  sessionVideo: Session['videos'][number];
  enrollToProgram: EnrollToProgram;
  /** Beside the player. */
  horizontalMargin: number;
};

export function VideoItem({
  index,
  sessionVideo: { video, displayName },
  enrollToProgram,
  horizontalMargin,
}: VideoItemProps) {
  const { text, background } = useTheme().colors;
  const { videoCount } = useSessionContext();
  const { content } = video;
  const shotRef = useShotRef(index);
  const isBeingShared = useNullableShareBottomSheetContext()?.isShareBottomSheetVisible;
  const hasInfos = !!(video.durationInSeconds || video.downloadUrl || content);
  const title = displayName?.localized || video.title || undefined;
  return (
    <Shot ref={shotRef} collapsable={false} $margin={horizontalMargin}>
      <Surface $margin={horizontalMargin}>
        {title && <Title>{title}</Title>}
        <PlayerArea $margin={horizontalMargin}>
          <Player
            video={video}
            skipActivityTracking={false}
            contentId={content?.id}
            aloneOnThisScreen={videoCount === 1}
            withoutBorder={horizontalMargin === 0}
            muteWhenMusicIsPlaying
            onVideoSeen={() => void enrollToProgram('video_seen', ProgramEnrollmentStatus.Confirmed)}
          />
        </PlayerArea>
        {hasInfos && <Infos video={video} textColor={text.card} separatorColor={background.separatorOverCard} />}
        {hasInfos && !isBeingShared && (
          <>
            <Line />
            <VideoActionList
              video={video}
              title={title ? { localized: title } : undefined}
              contentId={content?.id}
              isFavorite={content?.isFavorite}
              enrollToProgram={enrollToProgram}
              withShareButton={false}
            />
            {content && <Note noteId={content.id} videoName={title} />}
          </>
        )}
      </Surface>
    </Shot>
  );
}

const Shot = styled.View<{ $margin: number }>`
  margin: 0 ${({ $margin }) => $margin}px ${({ theme }) => theme.margins.x4}px;
`;

const Surface = styled(Card)<{ $margin: number }>`
  padding: ${({ theme }) => theme.margins.x4}px 0;
  ${({ $margin }) => $margin === 0 && 'border-radius: 0;'}
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  padding: 0 ${({ theme }) => theme.margins.x4}px;
  color: ${({ theme }) => theme.colors.text.card};
`;

const PlayerArea = styled.View<{ $margin: number }>`
  margin: ${({ theme }) => theme.margins.x2}px ${({ $margin }) => $margin}px 0;
`;

const Infos = styled(VideoInfosBar)`
  margin: ${({ theme }) => theme.margins.x3}px ${({ theme }) => theme.margins.x4}px 0;
`;

const Line = styled.View`
  height: 1.5px;
  margin: ${({ theme }) => `${theme.margins.x4}px ${theme.margins.x4}px 0`};
  background-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;

const Note = styled(PersonalNote)`
  margin: ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px 0;
`;
