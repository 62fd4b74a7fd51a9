import type { ComponentProps } from 'react';
import { useWindowDimensions } from 'react-native';
import { type SharedValue, useAnimatedScrollHandler } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import type { Carousel } from '~/app/atoms/Carousel/Carousel';
import { device } from '~/platform/device';
import { CAROUSEL_CARD_WIDTH_PX } from './carouselCards';

type CarouselConfig<Item> = Pick<
  ComponentProps<typeof Carousel<Item>>,
  'renderItem' | 'onScrollEndDrag' | 'onFocusedItemIndexChange'
> & {
  /** Follows the carousel. */
  scrollX: SharedValue<number>;
  data: readonly Item[];
};

/** The properties of a `Carousel` of large cards. On phones each one rests in the middle. */
export function useCarouselConfig<Item extends { id: string }>({ scrollX, data, ...config }: CarouselConfig<Item>) {
  const { width } = useWindowDimensions();
  const { margins } = useTheme();
  // A card's own margin counts: its picture stands in line with the titles of the page.
  const sidePadding = device.isTablet ? margins.x4 - margins.x2 : (width - CAROUSEL_CARD_WIDTH_PX) / 2;
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollX.value = contentOffset.x;
  });
  return {
    ...config,
    data,
    onScroll,
    slideWidth: CAROUSEL_CARD_WIDTH_PX,
    keyExtractor: ({ id }: Item) => id,
    snapToOffsets: data.map((_, index) => index * CAROUSEL_CARD_WIDTH_PX),
    snapToAlignment: 'center' as const,
    getItemLayout: (_: unknown, index: number) => ({
      index,
      length: CAROUSEL_CARD_WIDTH_PX,
      offset: CAROUSEL_CARD_WIDTH_PX * index + sidePadding,
    }),
    // Two beside the first, and then what lies a window away.
    initialNumToRender: Math.ceil(width / CAROUSEL_CARD_WIDTH_PX) + 1,
    windowSize: 5,
    contentContainerStyle: {
      flexGrow: 1,
      alignItems: 'center' as const,
      justifyContent: 'center' as const,
      paddingHorizontal: sidePadding,
      paddingTop: margins.x4,
      paddingBottom: margins.x6,
    },
  };
}
