import { useLingui } from '@lingui/react';
import { useState } from 'react';
import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { hasPlace } from '~/app/atoms/AppPressable/useMeantPress';
import type { VideoControlsState } from '../useCustomVideoControls';
import { getPressOffset } from './getPressOffset';

/** What can be pressed around the bar, which is thin. */
export const SEEK_BAR_HIT_SLOP = { top: 15, bottom: 4 };

type SeekBarProps = Pick<VideoControlsState, 'currentTime' | 'duration' | 'isSeeking' | 'onPressSeek'> & {
  style?: StyleProp<ViewStyle>;
};

/** How far the video is. A press moves it there. */
export function SeekBar({ currentTime, duration, isSeeking, onPressSeek, style }: SeekBarProps) {
  const { i18n } = useLingui();
  const [width, setWidth] = useState(0);
  // In steps of two: it is drawn anew at every move of the video.
  const percentage = duration ? Math.round((50 * currentTime) / duration) * 2 : 0;

  function seek(event: GestureResponderEvent) {
    if (!width || !hasPlace(event)) return;
    onPressSeek({ type: 'position', value: Math.round((getPressOffset(event) / width) * duration) });
  }
  return (
    <Area
      accessibilityRole="progressbar"
      accessibilityLabel={i18n._('Position in the video')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percentage}
      activeOpacity={0.5}
      disabled={isSeeking}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onPress={seek}
      // Without it iOS touches the middle for VoiceOver.
      onAccessibilityTap={() => {}}
      style={style}
    >
      <Track pointerEvents="none">
        <Fill style={{ width: `${percentage}%` }} />
      </Track>
    </Area>
  );
}

const Area = styled(AppPressable)`
  padding-top: ${SEEK_BAR_HIT_SLOP.top}px;
  padding-bottom: ${SEEK_BAR_HIT_SLOP.bottom}px;
`;

const Track = styled.View`
  height: 4px;
  border-radius: 2px;
  overflow: hidden;
  background-color: ${({ theme }) => theme.colors.deprecated_white}80;
`;

const Fill = styled.View`
  height: 100%;
  background-color: ${({ theme }) => theme.colors.deprecated_white};
`;
