import { useLingui } from '@lingui/react';
import type { RefObject } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { PlayIcon, ReloadIcon } from '~/app/atoms/icons/interfaceIcons';
import { BackwardIcon, SoundIcon } from './playerIcons';
import type { PlayerState } from './usePlayer';
import type { VideoRendererHandle } from './WebViewVideo';

export type RoundControls = {
  controls: ('play-pause' | 'sound' | 'backward')[];
  /** From the player's lower right corner, in px. */
  borderMargin?: number;
  /** From the bottom up instead of side by side. */
  hasColumnControlsLayout?: boolean;
  style?: StyleProp<ViewStyle>;
};

type RoundButtonsVideoControlsProps = RoundControls & {
  renderer: RefObject<VideoRendererHandle | null>;
  state: PlayerState;
  volume: number;
};

/** A few round buttons over the video, for players that are part of a page's look. */
export function RoundButtonsVideoControls({
  controls,
  borderMargin = 16,
  hasColumnControlsLayout = false,
  style,
  renderer,
  state,
  volume,
}: RoundButtonsVideoControlsProps) {
  const { i18n } = useLingui();
  const color = useTheme().colors.text.components.IconButtonSecondary;
  const isPlaying = state === 'playing';
  const isMuted = volume === 0;

  function toggleSound() {
    void analytics.logToggleMuteVideoRoundControlButton();
    renderer.current?.setVolume(isMuted ? 1 : 0);
  }

  const buttons = {
    'play-pause': {
      label: isPlaying ? i18n._('Pause') : i18n._('Play'),
      onPress: () => (isPlaying ? renderer.current?.pause() : renderer.current?.play()),
      icon:
        state === 'ended' ? <ReloadIcon size={24} color={color} /> : <PlayIcon isPaused={!isPlaying} color={color} />,
    },
    sound: {
      label: isMuted ? i18n._('Turn the sound on') : i18n._('Turn the sound off'),
      onPress: toggleSound,
      icon: <SoundIcon isMuted={isMuted} color={color} />,
    },
    backward: {
      label: i18n._('Back 5 seconds'),
      onPress: () => renderer.current?.seek({ type: 'offset', value: -5 }),
      icon: <BackwardIcon color={color} />,
    },
  };

  return (
    <Buttons $isColumn={hasColumnControlsLayout} $margin={borderMargin} style={style}>
      {controls.map(name => (
        <IconButton
          key={name}
          size="big"
          variant="secondary"
          accessibilityLabel={buttons[name].label}
          onPress={buttons[name].onPress}
        >
          {buttons[name].icon}
        </IconButton>
      ))}
    </Buttons>
  );
}

const Buttons = styled.View<{ $isColumn: boolean; $margin: number }>`
  position: absolute;
  right: ${({ $margin }) => $margin}px;
  bottom: ${({ $margin }) => $margin}px;
  flex-direction: ${({ $isColumn }) => ($isColumn ? 'column-reverse' : 'row')};
  gap: ${({ theme, $isColumn, $margin }) => ($isColumn ? theme.margins.x6 : Math.min($margin, theme.margins.x6))}px;
`;
