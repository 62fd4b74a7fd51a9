import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  type DerivedValue,
  Easing,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg from 'react-native-svg';
import { line, type Shape, Shapes } from '~/app/atoms/icons/createIcon';

const DURATION = 2600;
/** The part of the time in which the sand runs. In the rest the glass turns over, and looks as at the start. */
const RUNNING = 0.75;

/** The drawing's layers, on 100 by 100 units. */
const layers: Record<'top' | 'bottom' | 'outline-shape', Shape[]> = {
  top: ['M35 20h30v7c0 9-12 13-15 21c-3-8-15-12-15-21z'],
  bottom: ['M65 80h-30v-7c0-9 12-13 15-21c3 8 15 12 15 21z'],
  'outline-shape': [
    line('M22 12h56M22 88h56M29 12v15c0 12 14 14 14 23s-14 11-14 23v15M71 12v15c0 12-14 14-14 23s14 11 14 23v15', 5),
  ],
};
/** Between these heights, in units, the sand falls in the upper half; the lower half mirrors them. */
const FULL = 20;
const EMPTY = 48;

type LayerProps = { size: number; color: string };

export function AnimatedHourglass(props: LayerProps) {
  const { size } = props;
  const time = useSharedValue(0);

  useEffect(() => {
    time.value = withRepeat(withTiming(1, { duration: DURATION, easing: Easing.linear }), -1);
  }, [time]);

  const fallen = useDerivedValue(() => Math.min(time.value / RUNNING, 1) * (EMPTY - FULL));
  const topLevel = useDerivedValue(() => FULL + fallen.value);
  const bottomLevel = useDerivedValue(() => 100 - FULL - fallen.value);

  const turn = useAnimatedStyle(() => {
    const progress = Math.max(time.value - RUNNING, 0) / (1 - RUNNING);
    return { transform: [{ rotate: `${180 * Easing.inOut(Easing.cubic)(progress)}deg` }] };
  });

  return (
    <Animated.View style={[{ width: size, height: size }, turn]}>
      <Sand {...props} layer="top" level={topLevel} />
      <Sand {...props} layer="bottom" level={bottomLevel} />
      <Layer {...props} layer="outline-shape" />
    </Animated.View>
  );
}

const Layer = ({ size, color, layer }: LayerProps & { layer: keyof typeof layers }) => (
  <Svg width={size} height={size} viewBox="0 0 100 100" fill="none" style={[StyleSheet.absoluteFill]}>
    <Shapes shapes={layers[layer]} color={color} />
  </Svg>
);

/** Shows what lies under the level: through a window that moves over the drawing, which stays in place. */
function Sand({ level, ...props }: LayerProps & { layer: 'top' | 'bottom'; level: DerivedValue<number> }) {
  const { size } = props;
  const window = useAnimatedStyle(() => ({ transform: [{ translateY: (level.value / 100) * size }] }));
  const drawing = useAnimatedStyle(() => ({ transform: [{ translateY: (-level.value / 100) * size }] }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { overflow: 'hidden' }, window]}>
      <Animated.View style={[StyleSheet.absoluteFill, drawing]}>
        <Layer {...props} />
      </Animated.View>
    </Animated.View>
  );
}
