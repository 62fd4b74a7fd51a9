import { type ReactElement, useEffect, useRef, useState } from 'react';
import {
  type FlatList,
  type FlatListProps,
  type ListRenderItemInfo,
  useWindowDimensions,
  type ViewToken,
} from 'react-native';
import Animated, {
  type ScrollHandlerProcessed,
  useAnimatedScrollHandler,
  useComposedEventHandler,
  useSharedValue,
} from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { ExpandingDots } from './ExpandingDots';
import { useBrowserCarousel } from './useBrowserCarousel';

type CarouselProps<Item> = Omit<FlatListProps<Item>, 'renderItem' | 'onScroll' | 'CellRendererComponent'> & {
  /** The window's width when left out. */
  slideWidth?: number;
  /** What lies between two slides, in the theme's spacing units. */
  offsetForSnap?: number;
  renderItem?: (info: ListRenderItemInfo<Item> & { isFocused: boolean }) => ReactElement | null | undefined;
  /** For slides as wide as the window. */
  withDots?: boolean;
  /** Made by `useAnimatedScrollHandler`. */
  onScroll?: ScrollHandlerProcessed;
  onFocusedItemIndexChange?: (index: number) => void;
};

const viewabilityConfig = { itemVisiblePercentThreshold: 95, waitForInteraction: true };

/** A horizontal list that rests on its items. Any property of a list wins over the settings made here. */
export function Carousel<Item>({
  slideWidth,
  offsetForSnap = 0,
  data,
  renderItem,
  withDots = false,
  onScroll,
  onFocusedItemIndexChange,
  ...listProps
}: CarouselProps<Item>) {
  const { width } = useWindowDimensions();
  const { margins } = useTheme();
  const snapInterval = (slideWidth ?? width) + offsetForSnap * margins.x1;
  const list = useRef<FlatList<Item>>(null);
  useBrowserCarousel(list);

  const scrollX = useSharedValue(0);
  const followScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollX.value = contentOffset.x;
  });
  const scrollHandler = useComposedEventHandler([withDots ? followScroll : null, onScroll ?? null]);

  const [focusedIndex, setFocusedIndex] = useState(0);
  const reportFocus = useRef(onFocusedItemIndexChange);
  useEffect(() => {
    reportFocus.current = onFocusedItemIndexChange;
  });
  // A list takes no other function later on.
  const [onViewableItemsChanged] = useState(() => ({ viewableItems }: { viewableItems: ViewToken<Item>[] }) => {
    const index = viewableItems[0]?.index;
    if (index === null || index === undefined) return;
    setFocusedIndex(index);
    reportFocus.current?.(index);
  });

  return (
    <>
      <Animated.FlatList
        ref={list}
        data={data}
        {...horizontalScroll}
        bounces={false}
        automaticallyAdjustsScrollIndicatorInsets={false}
        decelerationRate="fast"
        overScrollMode="never"
        scrollEventThrottle={1}
        contentContainerStyle={{ paddingLeft: margins.x4 }}
        snapToInterval={snapInterval}
        // Phones go by the interval; browsers know only this kind of snapping.
        pagingEnabled
        getItemLayout={(_, index) => ({ length: snapInterval, offset: snapInterval * index, index })}
        viewabilityConfig={viewabilityConfig}
        onViewableItemsChanged={onViewableItemsChanged}
        extraData={focusedIndex}
        renderItem={info => renderItem?.({ ...info, isFocused: info.index === focusedIndex }) ?? null}
        onScroll={scrollHandler}
        {...listProps}
      />
      {withDots && (
        <Dots>
          <ExpandingDots scrollX={scrollX} numberOfDots={data?.length ?? 0} />
        </Dots>
      )}
    </>
  );
}

const Dots = styled.View`
  align-items: center;
  padding: ${({ theme }) => theme.margins.x4}px 0;
`;
