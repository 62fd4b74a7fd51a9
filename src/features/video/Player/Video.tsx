import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { VideoPlayerType } from '~/core/theme/VideoPlayerType';
import { useIsInitialFocusDone } from '~/navigation/firstScreen/initialFocus';
import { os } from '~/platform/os';
import { PlayArrow } from './controls/PlayArrow';
import { AcceptYoutubeCookieCard, useAcceptYoutubeCookie } from './placeholders/AcceptYoutubeCookieCard';
import { DownloadingVideoPlaceholder } from './placeholders/DownloadingVideoPlaceholder';
import { LiveStatusBanner } from './placeholders/LiveStatusBanner';
import { renderers } from './renderers/chooseRenderer';
import type { usePlayer } from './usePlayer';

type VideoProps = {
  player: ReturnType<typeof usePlayer>;
  poster?: string;
  customPlayIcon?: ReactNode;
  customLoader?: ReactNode;
};

/** What the player's frame shows over the poster: the video, what one presses to start it, or why it doesn't play. */
export function Video({ player, poster, customPlayIcon, customLoader }: VideoProps) {
  const { i18n } = useLingui();
  const { overMedia } = useTheme().colors.text;
  const { type, mode, file, renderer, liveNotice, isPlaceholder, isWanted, isWaiting, isDue, playVideo } = player;
  const Renderer = renderers[type];
  const { hasAccepted, accept } = useAcceptYoutubeCookie();
  const needsConsent = type === VideoPlayerType.YOUTUBE && !hasAccepted;
  const isInitialFocusDone = useIsInitialFocusDone();

  if (os === 'android' && !isInitialFocusDone) return null;
  if (liveNotice) {
    return (
      <Centre pointerEvents="none">
        <LiveStatusBanner {...liveNotice} />
      </Centre>
    );
  }
  if (player.download.isDownloading) return <DownloadingVideoPlaceholder thumbnailUrl={poster} {...player.download} />;
  return (
    <>
      {file && !needsConsent && (
        <Layer pointerEvents={mode === 'default' ? 'auto' : 'none'}>
          <Renderer {...renderer} file={file} />
        </Layer>
      )}
      {(!isWanted || needsConsent) && !isDue && !isPlaceholder && (
        <StartButton accessibilityLabel={i18n._('Play')} onPress={needsConsent ? accept : playVideo}>
          {needsConsent && <AcceptYoutubeCookieCard />}
          {customPlayIcon ?? <PlayArrow />}
        </StartButton>
      )}
      {isWaiting && !needsConsent && (
        <Centre pointerEvents="none">{customLoader ?? <ActivityIndicator size="large" color={overMedia} />}</Centre>
      )}
    </>
  );
}

const Layer = styled.View`
  position: absolute;
  inset: 0;
`;

const Centre = styled(View)`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
`;

const StartButton = styled(AppPressable)`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x3}px;
`;
