import { useLingui } from '@lingui/react';
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { useMeantPress } from '~/app/atoms/AppPressable/useMeantPress';
import type { PlayerProps } from '../PlayerProps';
import { SEEK_BAR_HIT_SLOP } from './SeekBar';
import { useAnimatedBoolean } from './useAnimatedBoolean';
import { VideoControlsBottomRow } from './VideoControlsBottomRow';

const clear = 'rgba(0, 0, 0, 0)';
const dark = 'rgba(0, 0, 0, 0.7)';

/** Behind the buttons, and a little at the top edge. In even steps. */
const SHADOW = ['rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0.15)', clear, clear, clear, clear, clear, dark, dark] as const;

type VideoControlsProps = ComponentProps<typeof VideoControlsBottomRow> &
  Pick<PlayerProps, 'OverlayComponent' | 'OverlayComponentOverControls'> & { withBorders: boolean };

/** The app's own controls over a video. They come and go with a tap on it. */
export function VideoControls({
  withBorders,
  OverlayComponent,
  OverlayComponentOverControls,
  ...controls
}: VideoControlsProps) {
  const { ready, state, isFullscreen, onPressPlay } = controls;
  const { i18n } = useLingui();
  const { margins, borderRadius } = useTheme();
  const insets = useSafeAreaInsets();
  const [isShown, setIsShown] = useState(false);
  const [rowHeight, setRowHeight] = useState<number>();

  const isVisible = isShown || state === 'idle';
  const controlsAnimatedValueRef = useAnimatedBoolean(isVisible);
  const fade = useAnimatedStyle(() => ({ opacity: controlsAnimatedValueRef.value }));
  const overlayProps = { isFullscreen, controlsAnimatedValueRef };

  const bottom = isFullscreen ? margins.x6 : margins.x1;
  const side = margins.x4 + (isFullscreen ? insets.bottom : 0);

  const toggle = () => setIsShown(!isShown);
  const onPress = useMeantPress(toggle);

  if (!ready) return null;
  return (
    <Pressable style={StyleSheet.absoluteFill} accessible={false} focusable={false} onPress={onPress}>
      {!isVisible && (
        <AppPressable
          accessibilityLabel={i18n._('Show the controls')}
          activeOpacity={1}
          onPress={toggle}
          style={StyleSheet.absoluteFill}
        />
      )}
      {OverlayComponent && (
        <View style={StyleSheet.absoluteFill}>
          <OverlayComponent {...overlayProps} />
        </View>
      )}
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          withBorders && { borderRadius: borderRadius.deprecated_x2, overflow: 'hidden' },
          fade,
        ]}
        pointerEvents={isVisible ? 'auto' : 'none'}
        aria-hidden={!isVisible}
      >
        <LinearGradient colors={SHADOW} style={StyleSheet.absoluteFill} />
        <VideoControlsBottomRow
          {...controls}
          onPressPlay={() => {
            onPressPlay();
            setIsShown(false);
          }}
          style={{ position: 'absolute', bottom, left: side, right: side }}
          onLayout={({ nativeEvent }) => setRowHeight(nativeEvent.layout.height)}
        />
      </Animated.View>
      {OverlayComponentOverControls && (
        <View
          style={{
            position: 'absolute',
            top: 0,
            left: 0,
            right: 0,
            // The row begins with what can be pressed above its bar.
            bottom: bottom + (rowHeight ?? SEEK_BAR_HIT_SLOP.top),
            opacity: rowHeight === undefined ? 0 : 1,
          }}
          pointerEvents="box-none"
        >
          <OverlayComponentOverControls {...overlayProps} />
        </View>
      )}
    </Pressable>
  );
}
