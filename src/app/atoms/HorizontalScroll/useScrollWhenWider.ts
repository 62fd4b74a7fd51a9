import { useState } from 'react';
import { type LayoutChangeEvent, Platform } from 'react-native';

/**
 * Properties of a row inside pages, besides `horizontalScroll`. Android leaves a swipe to any row that may scroll, so one
 * that has nothing to scroll must not: the page would stay. Elsewhere the system sees to that.
 */
export function useScrollWhenWider() {
  const [width, setWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(Number.POSITIVE_INFINITY);
  if (Platform.OS !== 'android') return {};
  return {
    // A row that is as wide as its content may differ from it by a rounding.
    scrollEnabled: contentWidth > width + 1,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    onContentSizeChange: (newWidth: number) => setContentWidth(newWidth),
  };
}
