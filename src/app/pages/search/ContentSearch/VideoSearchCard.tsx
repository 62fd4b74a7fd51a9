import { useLingui } from '@lingui/react';
import { memo, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { PlanAndGoBackButton } from '~/features/planner/planning/PlanButton';
import type { SearchContent } from '~/features/search/results/documents';
import { VideoInfosBar } from '~/features/video/infos/VideoInfosBar';
import { PlayArrow } from '~/features/video/Player/controls/PlayArrow';
import { Player } from '~/features/video/Player/Player';
import type { PlayerHandle, PlayerProps } from '~/features/video/Player/PlayerProps';

type VideoSearchCardProps = {
  content: SearchContent;
  /** The last one that was started. Only it has a player: a long list of them would take the phone's memory. */
  isPlayed: boolean;
  onPlay: (contentId: string) => void;
};

/** A video to look into and to plan. One without a file can't be played, and isn't shown. */
export const VideoSearchCard = memo(({ content, isPlayed, onPlay }: VideoSearchCardProps) => {
  const { id, displayName, video } = content;
  const { text, background } = useTheme().colors;
  const { i18n } = useLingui();
  if (!video?.fileUrl || !video.mediaId) return null;
  return (
    <Surface>
      <Title>{displayName.localized}</Title>
      {isPlayed ? (
        <StartedPlayer video={video} contentId={id} skipActivityTracking={false} muteWhenMusicIsPlaying />
      ) : (
        <Poster accessibilityLabel={`${i18n._('Play')} ${displayName.localized}`} onPress={() => onPlay(id)}>
          {video.thumbnailImage && <AppImage source={video.thumbnailImage.url} style={StyleSheet.absoluteFill} />}
          <PlayArrow />
        </Poster>
      )}
      <VideoInfosBar video={video} textColor={text.card} separatorColor={background.separatorOverCard} />
      <PlanAndGoBackButton contentId={id} type="PlannerVideoEvent" />
    </Surface>
  );
});

/** The press that brought the player is the one that starts it. */
function StartedPlayer(props: Omit<PlayerProps, 'ref'>) {
  const player = useRef<PlayerHandle>(null);
  useEffect(() => player.current?.play('interaction'), []);
  return <Player {...props} ref={player} />;
}

const Surface = styled(Card)`
  gap: ${({ theme }) => theme.margins.x3}px;
  margin-bottom: ${({ theme }) => theme.margins.x8}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Poster = styled(AppPressable)`
  align-items: center;
  justify-content: center;
  aspect-ratio: ${16 / 9};
  overflow: hidden;
  border-radius: ${({ theme }) => theme.borderRadius.deprecated_x5}px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;
