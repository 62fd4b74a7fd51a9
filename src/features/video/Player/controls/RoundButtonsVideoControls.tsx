import { useLingui } from '@lingui/react';
import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { PlayIcon } from '~/app/atoms/icons/interfaceIcons';
import type { VideoControlsState } from '../useCustomVideoControls';
import { BackFiveIcon, FullscreenIcon, ReplayIcon, SoundIcon } from './playerIcons';

export type RoundControls = {
  controls: ('play-pause' | 'sound' | 'backward' | 'fullscreen')[];
  /** From the player's lower right corner, in px. */
  borderMargin?: number;
  /** From the bottom up instead of side by side. */
  hasColumnControlsLayout?: boolean;
  style?: StyleProp<ViewStyle>;
};

type RoundButtonsVideoControlsProps = VideoControlsState & { roundControls: RoundControls };

/** A few round buttons over the video, for players that are part of a page's look. */
export function RoundButtonsVideoControls({
  roundControls: { controls, borderMargin = 16, hasColumnControlsLayout = false, style },
  videoRef,
  ready,
  state,
  currentTime,
  duration,
  volume,
  isFullscreen,
  setIsFullscreen,
  onPressPlay,
  onPressPause,
  onPressSeek,
}: RoundButtonsVideoControlsProps) {
  const { i18n } = useLingui();
  const color = useTheme().colors.text.components.IconButtonSecondary;
  const isPlaying = state === 'playing';
  const hasEnded = useHasEnded({ state, currentTime, duration });
  const isMuted = volume === 0;

  function toggleSound() {
    void analytics.logToggleMuteVideoRoundControlButton();
    videoRef.current?.setVolume(isMuted ? 1 : 0);
  }

  const buttons = {
    'play-pause': {
      label: isPlaying ? i18n._('Pause') : i18n._('Play'),
      onPress: isPlaying ? onPressPause : onPressPlay,
      icon: hasEnded ? <ReplayIcon size={24} color={color} /> : <PlayIcon isPaused={!isPlaying} color={color} />,
    },
    sound: {
      label: isMuted ? i18n._('Turn the sound on') : i18n._('Turn the sound off'),
      onPress: toggleSound,
      icon: <SoundIcon isMuted={isMuted} color={color} />,
    },
    backward: {
      label: i18n._('Back 5 seconds'),
      onPress: () => onPressSeek({ type: 'offset', value: -5 }),
      icon: <BackFiveIcon color={color} />,
    },
    fullscreen: {
      label: isFullscreen ? i18n._('Leave full screen') : i18n._('Full screen'),
      onPress: () => setIsFullscreen(!isFullscreen),
      icon: <FullscreenIcon isFullscreen={isFullscreen} size={24} color={color} />,
    },
  };

  if (!ready) return null;
  return (
    <Buttons $isColumn={hasColumnControlsLayout} $margin={borderMargin} style={style}>
      {Object.entries(buttons)
        .filter(([name]) => controls.some(control => control === name))
        .map(([name, { label, onPress, icon }]) => (
          <IconButton key={name} size="big" variant="secondary" accessibilityLabel={label} onPress={onPress}>
            {icon}
          </IconButton>
        ))}
    </Buttons>
  );
}

/** At its end, or back at its beginning after it has played. */
function useHasEnded({ state, currentTime, duration }: Pick<VideoControlsState, 'state' | 'currentTime' | 'duration'>) {
  const [hasPlayed, setHasPlayed] = useState(false);
  useEffect(() => {
    if (state === 'playing') setHasPlayed(true);
  }, [state]);
  return (
    state === 'paused' && ((duration > 0 && Math.abs(duration - currentTime) <= 1) || (hasPlayed && currentTime === 0))
  );
}

const Buttons = styled.View<{ $isColumn: boolean; $margin: number }>`
  position: absolute;
  right: ${({ $margin }) => $margin}px;
  bottom: ${({ $margin }) => $margin}px;
  flex-direction: ${({ $isColumn }) => ($isColumn ? 'column-reverse' : 'row')};
  gap: ${({ theme, $isColumn, $margin }) => ($isColumn ? theme.margins.x6 : Math.min($margin, theme.margins.x6))}px;
`;
