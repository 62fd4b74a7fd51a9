import { useLingui } from '@lingui/react';
import { useRef } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { CrossIcon } from '~/app/atoms/icons/interfaceIcons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { useInterval } from '~/core/hooks/useInterval';
import type { BaseVideo } from '~/features/video/documents';
import { Player } from '~/features/video/Player/Player';
import type { PlayerHandle } from '~/features/video/Player/PlayerProps';
import { touchOnly } from './cardSurface';

/** Darkens the lower end of info cards and of their teasers. */
export const PROGRAM_CARD_GRADIENT = {
  colors: ['rgba(28, 28, 28, 0)', '#1C1C1C'],
  locations: [0.53, 1],
} as const;

type CardTeaserProps = {
  /** Missing until the server has answered. */
  video?: BaseVideo;
  aspectRatio: number;
  /** A press beside the controls. */
  onPress: () => void;
  /** The teaser has ended, was closed, or another video plays. */
  onEnd: () => void;
};

/** A short upright film in place of a card's picture. */
export function CardTeaser({ video, aspectRatio, onPress, onEnd }: CardTeaserProps) {
  const { i18n } = useLingui();
  const { colors, hitSlops } = useTheme();
  const player = useRef<PlayerHandle>(null);
  const layer = useRef<View>(null);
  const { width, height } = useWindowDimensions();

  // A page or a carousel keeps it alive for a while after it has scrolled away.
  useInterval(
    () =>
      layer.current?.measureInWindow((x, y, ownWidth, ownHeight) => {
        const [middleX, middleY] = [x + ownWidth / 2, y + ownHeight / 2];
        if (middleX < 0 || middleX > width || middleY < 0 || middleY > height) onEnd();
      }),
    { intervalDurationMs: 300, enabled: video !== undefined, runInBackground: false },
  );

  function close() {
    player.current?.pause();
    onEnd();
  }

  if (!video) {
    return (
      <Waiting>
        <Loader color={colors.text.overMedia} />
      </Waiting>
    );
  }
  return (
    <Layer ref={layer} {...touchOnly} activeOpacity={1} onPress={onPress}>
      <Player
        ref={player}
        video={video}
        controls="qrn"
        skipActivityTracking
        aspectRatio={aspectRatio}
        autoplay
        roundControls={{ borderMargin: 16, controls: ['play-pause'] }}
        shadowGradientOverlay={{
          gradientColors: PROGRAM_CARD_GRADIENT.colors,
          locations: PROGRAM_CARD_GRADIENT.locations,
          style: { borderRadius: 15 },
        }}
        backgroundColor="transparent"
        onVideoEnded={onEnd}
        onVideoStop={onEnd}
      />
      <CloseButton accessibilityLabel={i18n._('Close')} hitSlop={hitSlops.s3} onPress={close}>
        <CrossIcon size={20} color={colors.text.overMedia} />
      </CloseButton>
    </Layer>
  );
}

const Layer = styled(AppPressable)`
  position: absolute;
  inset: 0;
  overflow: hidden;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const Waiting = styled.View`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.components.TagOverImage};
`;

const CloseButton = styled(AppPressable)`
  position: absolute;
  top: ${({ theme }) => theme.margins.x3}px;
  right: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x2}px;
  border-radius: 100px;
  background-color: ${({ theme }) => theme.colors.background.components.TagOverImage};
`;
