import type { GestureResponderEvent } from 'react-native';

/** How far from the left edge of an element it was pressed. The element's children must take no touches. */
export const getPressOffset = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.locationX;
