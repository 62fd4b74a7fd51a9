import type { GestureResponderEvent } from 'react-native';

/** A press is a click here. */
export const getPressOffset = ({ nativeEvent }: { nativeEvent: GestureResponderEvent['nativeEvent'] | MouseEvent }) =>
  'offsetX' in nativeEvent ? nativeEvent.offsetX : nativeEvent.locationX;
