import { useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import { useNullableShareBottomSheetContext, useShotRef } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { VideoInfosBar } from '../infos/VideoInfosBar';
import { PersonalNote } from '../notes/PersonalNote';
import { Player } from '../Player/Player';
import type { DetailedVideo } from './documents';
import { useToggleContentDone } from './useToggleContentDone';
import { VideoActionList } from './VideoActionList';
import { VideoMetaData } from './VideoMetaData';

type PlayerContentProps = {
  video: DetailedVideo;
  title?: { localized: string };
  isDone?: boolean;
  isFavorite?: boolean;
  contentId?: string;
  categoryId?: string;
  autoplay?: boolean;
  /** A downloaded video, without a connection. */
  offline?: boolean;
};

/** On a lying tablet the title and the actions show below the video. */
const LARGEST_SHARE_OF_HEIGHT = 0.6;

/** A video with all that belongs to it. */
export function PlayerContent({
  video,
  title,
  isDone = false,
  isFavorite,
  contentId = '',
  categoryId,
  autoplay,
  offline = false,
}: PlayerContentProps) {
  const { text, background } = useTheme().colors;
  const name = title?.localized || video.title;
  const done = useToggleContentDone({ contentId, isDone });
  const window = useWindowDimensions();
  const width = Math.min(window.width, window.height * LARGEST_SHARE_OF_HEIGHT * (16 / 9));
  const isInset = width < window.width;

  const shareSheet = useNullableShareBottomSheetContext();
  const shotRef = useShotRef();
  const hasOfferedToShare = useRef(false);
  function offerToShare() {
    if (!isDone || hasOfferedToShare.current) return;
    hasOfferedToShare.current = true;
    shareSheet?.showShareBottomSheet();
  }
  return (
    <Page style={{ width }}>
      <Shot ref={shotRef} collapsable={false}>
        <Stage $isInset={isInset}>
          <Player
            video={video}
            skipActivityTracking={false}
            contentId={contentId}
            autoplay={autoplay}
            withoutBorder={!isInset}
            muteWhenMusicIsPlaying
            aloneOnThisScreen
            onVideoSeen={() => void (contentId && done.set(true))}
            onVideoMainSegmentFinished={offerToShare}
          />
        </Stage>
        <Column>
          <Infos
            video={video}
            textColor={text.overPage}
            separatorColor={background.separatorOverPage}
            displayVideoViewCount
          />
          <Title accessibilityRole="header">{name}</Title>
        </Column>
      </Shot>
      {offline ? (
        <Spacer verticalUnit={4} />
      ) : (
        <Actions {...{ video, contentId, categoryId, title, isDone, isFavorite }} />
      )}
      <Column>
        <VideoMetaData video={video} offline={offline} />
        {!!contentId && <Note noteId={contentId} videoName={name} />}
      </Column>
    </Page>
  );
}

const Page = styled.View`
  align-self: center;
  padding-bottom: ${({ theme }) => theme.margins.x4}px;
`;

const Shot = styled.View`
  padding-bottom: ${({ theme }) => theme.margins.x2}px;
  background-color: ${({ theme }) => theme.colors.background.page};
`;

const Stage = styled.View<{ $isInset: boolean }>`
  ${({ theme, $isInset }) => $isInset && `padding: ${theme.margins.x4}px ${theme.margins.x4}px 0;`}
`;

const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Infos = styled(VideoInfosBar)`
  margin: ${({ theme }) => theme.margins.x4}px 0 0;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
`;

const Actions = styled(VideoActionList)`
  margin: ${({ theme }) => `${theme.margins.x2}px 0 ${theme.margins.x4}px`};
`;

const Note = styled(PersonalNote).attrs({ headerStyle: { paddingTop: 0 } })`
  padding: ${({ theme }) => theme.margins.x4}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.card};
`;
