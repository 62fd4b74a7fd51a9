import { useLingui } from '@lingui/react';
import type { ComponentProps, ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { PlayIcon } from '~/app/atoms/icons/interfaceIcons';
import { VideoQualitySwitch } from '../quality/VideoQualitySwitch';
import type { VideoControlsState } from '../useCustomVideoControls';
import { formatVideoTime } from './formatVideoTime';
import { FullscreenIcon, SoundIcon, TimeJumpIcon } from './playerIcons';
import { SEEK_BAR_HIT_SLOP, SeekBar } from './SeekBar';

const VIDEO_CONTROLS_HIT_SLOP = { top: 5, bottom: 10 };
const VIDEO_CONTROL_ICON_SIZE = 20;

/** In seconds. */
const JUMP = 15;

type VideoControlsBottomRowProps = VideoControlsState & {
  /** The choice of a quality, where there is one. */
  quality?: ComponentProps<typeof VideoQualitySwitch>;
  style?: StyleProp<ViewStyle>;
  onLayout?: ViewProps['onLayout'];
};

export function VideoControlsBottomRow({
  videoRef,
  state,
  volume,
  currentTime,
  duration,
  isSeeking,
  isFullscreen,
  setIsFullscreen,
  onPressPlay,
  onPressPause,
  onPressSeek,
  quality,
  style,
  onLayout,
}: VideoControlsBottomRowProps) {
  const { i18n } = useLingui();
  const { colors, margins } = useTheme();
  const isPlaying = state === 'playing';
  const isMuted = volume === 0;
  const icon = { size: VIDEO_CONTROL_ICON_SIZE, color: colors.deprecated_white };
  const time = `${formatVideoTime(currentTime)} / ${formatVideoTime(duration)}`;
  const jump = {
    isDisabled: state === 'idle',
    icon: { ...icon, color: state === 'idle' ? DISABLED_COLOR : icon.color },
  };

  return (
    <View style={style} onLayout={onLayout}>
      <SeekBar
        {...{ currentTime, duration, isSeeking, onPressSeek }}
        style={{ marginBottom: (isFullscreen ? margins.x2 : margins.x1) - SEEK_BAR_HIT_SLOP.bottom }}
      />
      <Row>
        <ControlButton
          label={i18n._('Back {seconds} seconds', { seconds: JUMP })}
          isDisabled={jump.isDisabled}
          onPress={() => onPressSeek({ type: 'offset', value: -JUMP })}
        >
          <TimeJumpIcon isBackward {...jump.icon} />
        </ControlButton>
        <ControlButton
          label={isPlaying ? i18n._('Pause') : i18n._('Play')}
          onPress={isPlaying ? onPressPause : onPressPlay}
        >
          <PlayIcon isPaused={!isPlaying} {...icon} />
        </ControlButton>
        <ControlButton
          label={i18n._('Forward {seconds} seconds', { seconds: JUMP })}
          isDisabled={jump.isDisabled}
          onPress={() => onPressSeek({ type: 'offset', value: JUMP })}
        >
          <TimeJumpIcon isBackward={false} {...jump.icon} />
        </ControlButton>
        <ControlButton
          label={isMuted ? i18n._('Turn the sound on') : i18n._('Turn the sound off')}
          onPress={() => videoRef.current?.setVolume(isMuted ? 1 : 0)}
        >
          <SoundIcon isMuted={isMuted} {...icon} />
        </ControlButton>
        <Time numberOfLines={1}>{time}</Time>
        <Space />
        {isSeeking && <ActivityIndicator size="small" color={icon.color} style={{ marginRight: margins.x4 }} />}
        {quality && (
          <Cell>
            <VideoQualitySwitch {...quality} />
          </Cell>
        )}
        <ControlButton
          label={isFullscreen ? i18n._('Leave full screen') : i18n._('Full screen')}
          onPress={() => setIsFullscreen(!isFullscreen)}
        >
          <FullscreenIcon isFullscreen={isFullscreen} {...icon} />
        </ControlButton>
      </Row>
    </View>
  );
}

type ControlButtonProps = { label: string; isDisabled?: boolean; onPress: () => void; children: ReactNode };

const ControlButton = ({ label, isDisabled, onPress, children }: ControlButtonProps) => (
  <Cell
    as={AppPressable}
    accessibilityLabel={label}
    activeOpacity={0.6}
    disabled={isDisabled}
    hitSlop={VIDEO_CONTROLS_HIT_SLOP}
    onPress={onPress}
  >
    {children}
  </Cell>
);

/** White, one step darker. */
const DISABLED_COLOR = '#CCCCCC';

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  height: 28px;
  /* The icons stand in line with the bar's ends. */
  margin: 0 -8px;
`;

/** Room for a finger, where the player is wide enough. */
const Cell = styled.View`
  flex: 0 1 36px;
  min-width: ${VIDEO_CONTROL_ICON_SIZE}px;
  height: 100%;
  align-items: center;
  justify-content: center;
`;

const Time = styled(AppText)`
  ${({ theme }) => theme.fonts.deprecated_footnote}
  color: ${({ theme }) => theme.colors.deprecated_white};
  font-variant: tabular-nums;
  flex-shrink: 0;
  margin-left: 8px;
`;

const Space = styled.View`
  flex: 1;
`;
