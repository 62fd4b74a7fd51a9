import type { Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { spaceBar } from './spaceBar';
import { useMeantPress } from './useMeantPress';

export type AppPressableProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** Opacity while pressed. */
  activeOpacity?: number;
  /** Of a button that stays on or off. */
  'aria-pressed'?: boolean;
  ref?: Ref<View>;
};

/** What every element that can be pressed is made of: it dims while pressed and is a button to screen readers. */
export function AppPressable({ style, activeOpacity = 0.7, onPress, ...props }: AppPressableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      // Phones don't know of pressed buttons, and browsers don't of selected ones.
      accessibilityState={{ selected: props['aria-pressed'] }}
      style={({ pressed }) => [focusRing, style, pressed && { opacity: activeOpacity }]}
      onPress={useMeantPress(onPress, `${props.accessibilityLabel} ${props['aria-checked']}`)}
      {...spaceBar}
      {...props}
    />
  );
}

/** Browsers draw it on the button's edge, where it can't be seen on a dark button. */
const focusRing = { outlineOffset: 2 };
