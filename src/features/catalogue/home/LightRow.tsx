import { Children, type ReactNode, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import type { ListRef } from '~/app/atoms/Carousel/types';
import { useBrowserCarousel } from '~/app/atoms/Carousel/useBrowserCarousel';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';

type LightRowProps = {
  /** One for each place of the row. */
  children: ReactNode;
  /** Px from one card to the next. */
  step: number;
  onScrollEnd?: () => void;
  /** Half a window is left. */
  onEndReached?: () => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/**
 * A horizontal row that costs little while nobody scrolls it: it draws what the window shows, and the cards beyond as the
 * user comes near. A page has many rows, and a list in each would take longer than the cards.
 */
export function LightRow({ children, step, onScrollEnd, onEndReached, contentContainerStyle }: LightRowProps) {
  const { width } = useWindowDimensions();
  const [reached, setReached] = useState(0);
  const isNearEnd = useRef(false);
  const scroller = useRef<ListRef['current']>(null);
  useBrowserCarousel(scroller);

  const cards = Children.toArray(children);
  const drawn = Math.max(Math.ceil(width / step), reached);
  const missing = Math.max(cards.length - drawn, 0);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const end = contentOffset.x + layoutMeasurement.width;
    setReached(count => Math.max(count, Math.ceil((end + layoutMeasurement.width) / step)));

    const wasNearEnd = isNearEnd.current;
    isNearEnd.current = contentSize.width - end < layoutMeasurement.width / 2;
    if (isNearEnd.current && !wasNearEnd) onEndReached?.();
  }

  return (
    <ScrollView
      ref={view => {
        scroller.current = view && { getScrollableNode: () => view.getScrollableNode(), recordInteraction() {} };
      }}
      {...horizontalScroll}
      scrollEventThrottle={16}
      onScroll={follow}
      onScrollEndDrag={onScrollEnd}
      contentContainerStyle={contentContainerStyle}
    >
      {cards.slice(0, drawn)}
      {missing > 0 && <View style={{ width: missing * step }} />}
    </ScrollView>
  );
}
