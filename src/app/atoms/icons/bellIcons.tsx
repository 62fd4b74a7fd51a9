import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { createAnimatedIcon, createIcon, type IconProps, line } from './createIcon';

const bell =
  'M12 2.5a6.5 6.5 0 0 0-6.5 6.5v3.6c0 1-.4 2-1 2.8l-.7.9c-.5.7 0 1.7.9 1.7h14.6c.9 0 1.4-1 .9-1.7l-.7-.9c-.6-.8-1-1.8-1-2.8V9A6.5 6.5 0 0 0 12 2.5z';
const jingle = line('M9.8 21.5a3 3 0 0 0 4.4 0');

export const BellIcon = createIcon({
  by: 'filled',
  drawing: { false: [line(bell), jingle], true: [line(bell), bell, jingle] },
});

const Bell = createAnimatedIcon({ drawing: [line(bell)] });
const Jingle = createAnimatedIcon({ drawing: [jingle] });

const DURATION_MS = 2400;

/** Degrees at a moment of the ringing (0 to 1), dying away to rest. */
function swing(moment: number, amplitude: number, delay: number) {
  'worklet';
  return amplitude * Math.sin(10 * Math.PI * Math.max(0, moment - delay)) * (1 - moment) ** 2;
}

type AnimatedBellProps = Pick<IconProps, 'size' | 'color'> & {
  /** Rings once each time this changes; 0 leaves the bell at rest. */
  play?: number;
  /** At once where the phone asks for reduced motion, since the bell then stays still. */
  onFinish?: () => void;
};

export function AnimatedBell({ size = 24, color, play = 1, onFinish }: AnimatedBellProps) {
  const moment = useSharedValue(1);
  const finish = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    if (play === 0) return;
    moment.value = 0;
    moment.value = withTiming(1, { duration: DURATION_MS, easing: Easing.linear }, isFinished => {
      if (isFinished) scheduleOnRN(finish);
    });
    return () => cancelAnimation(moment);
  }, [play, moment]);

  const bellStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${swing(moment.value, 20, 0)}deg` }] }));
  const jingleStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${swing(moment.value, 30, 0.04)}deg` }] }));
  return (
    <View style={{ width: size, height: size }}>
      <Bell size={size} color={color} style={[styles.layer, bellStyle]} />
      <Jingle size={size} color={color} style={[styles.layer, jingleStyle]} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', transformOrigin: '50% 10%' },
});
