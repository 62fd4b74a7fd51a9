import { useId } from 'react';
import type { GestureResponderEvent, PressableProps } from 'react-native';

/** How far in time and place, in ms and px, the second tap of a double one may lie from the first. */
const DOUBLE_TAP = { duration: 400, distance: 30 };

/** The last press that counted, wherever in the app. */
let lastPress: { element: string; time: number; x: number; y: number } | undefined;

/**
 * Drops the second tap of a double one when the first has put something else under the finger: another element, or the
 * same one with another name, such as "Resume" after "Join", or ticked by now. One that only means something else needs a
 * `key`.
 */
export function useMeantPress(onPress: PressableProps['onPress'], name = '') {
  const element = useId() + name;
  return onPress && ((event: GestureResponderEvent) => void (isMeant(element, event) && onPress(event)));
}

function isMeant(element: string, event?: GestureResponderEvent) {
  if (!hasPlace(event)) return true;
  const { pageX: x, pageY: y, timestamp } = event.nativeEvent;
  // A phone says when the finger was there, however long the app has been busy since.
  const time = timestamp ?? event.timeStamp;
  if (
    lastPress &&
    lastPress.element !== element &&
    time - lastPress.time < DOUBLE_TAP.duration &&
    Math.hypot(x - lastPress.x, y - lastPress.y) < DOUBLE_TAP.distance
  ) {
    return false;
  }
  lastPress = { element, time, x, y };
  return true;
}

/** Keys and screen readers press an element, not a place. Browsers tell of the Enter key without an event. */
export function hasPlace(event?: GestureResponderEvent): event is GestureResponderEvent {
  const pressed = event?.nativeEvent;
  return !!(pressed?.pageX || pressed?.pageY) && !('detail' in pressed && pressed.detail === 0);
}
