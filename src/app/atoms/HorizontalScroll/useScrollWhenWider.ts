import { useState } from 'react';
import { type LayoutChangeEvent, Platform } from 'react-native';

const start = { x: 0, y: 0 };

/**
 * Properties of a row inside pages, besides `horizontalScroll`. Android leaves a swipe to any row that may scroll, so one
 * that has nothing to scroll must not: the page would stay. Elsewhere the system sees to that.
 */
export function useScrollWhenWider() {
  const [width, setWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(Number.POSITIVE_INFINITY);
  if (Platform.OS !== 'android') return {};
  // A row that is as wide as its content may differ from it by a rounding.
  const isWider = contentWidth > width + 1;
  return {
    scrollEnabled: isWider,
    // Android leaves a row where it was when its content becomes narrower, and nobody could scroll it back.
    contentOffset: isWider ? undefined : start,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    onContentSizeChange: (newWidth: number) => setContentWidth(newWidth),
  };
}
