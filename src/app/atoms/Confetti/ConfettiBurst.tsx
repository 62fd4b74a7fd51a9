import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTheme } from 'styled-components/native';

const PIECES = 100;
const DURATION = 4000;
/** The part of the time in which the pieces fly out; in the rest they sink. */
const FLIGHT = 0.2;

type Piece = { x: number; y: number; fall: number; sway: number; turns: number; size: number; color: string };

/** Shoots from the top left corner, sinks and fades out. */
export function ConfettiBurst({ onEnd }: { onEnd: () => void }) {
  const { width, height } = useWindowDimensions();
  const { colors } = useTheme();
  const progress = useSharedValue(0);

  const [pieces] = useState(() => {
    const palette = [
      colors.deprecated_lightSeaGreen,
      colors.deprecated_pink,
      colors.deprecated_blueUndo,
      colors.deprecated_lightOrange,
      colors.deprecated_sunYellow,
      colors.deprecated_cyan,
      colors.deprecated_pastelPurple,
    ];
    return Array.from(
      { length: PIECES },
      (_, index): Piece => ({
        x: Math.random() * width,
        y: Math.random() * height * 0.6,
        fall: height * (0.3 + Math.random() * 0.5),
        sway: (Math.random() - 0.5) * 80,
        turns: (Math.random() - 0.5) * 8,
        size: 8 + Math.random() * 6,
        color: palette[index % palette.length],
      }),
    );
  });

  const end = useEffectEvent(onEnd);
  useEffect(() => {
    progress.value = withTiming(1, { duration: DURATION, easing: Easing.linear }, finished => {
      if (finished) scheduleOnRN(end);
    });
  }, [progress]);

  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none" aria-hidden testID="confetti">
      {pieces.map((piece, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a burst never change
        <ConfettiPiece key={index} piece={piece} progress={progress} />
      ))}
    </View>
  );
}

function ConfettiPiece({ piece, progress }: { piece: Piece; progress: SharedValue<number> }) {
  const { x, y, fall, sway, turns, size, color } = piece;
  const style = useAnimatedStyle(() => {
    const flown = Easing.out(Easing.cubic)(Math.min(progress.value / FLIGHT, 1));
    const sunk = Math.max(progress.value - FLIGHT, 0) / (1 - FLIGHT);
    return {
      opacity: interpolate(progress.value, [0.6, 1], [1, 0], 'clamp'),
      transform: [
        { translateX: x * flown + sway * Math.sin(sunk * 6) },
        { translateY: y * flown + fall * sunk },
        { rotateZ: `${turns * progress.value * 360}deg` },
        { rotateX: `${turns * progress.value * 720}deg` },
      ],
    };
  });
  return (
    <Animated.View style={[{ position: 'absolute', width: size, height: size / 2, backgroundColor: color }, style]} />
  );
}
