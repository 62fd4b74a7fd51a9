import type { ComponentProps, ReactNode } from 'react';
import Animated from 'react-native-reanimated';
import { TopBounce } from './TopBounce';
import { type PageScrollProps, ScrollOffsetProvider, usePageScroll } from './usePageScroll';

type PageScrollViewProps = Omit<ComponentProps<typeof Animated.ScrollView>, keyof PageScrollProps | 'children'> &
  PageScrollProps & {
    /** Shows above the content while it is pulled down. */
    topBounceBackgroundColor?: string;
    children?: ReactNode;
  };

/** A page's vertical scroll view. A `StickyHolder` among its children stays in sight. */
export function PageScrollView({ style, topBounceBackgroundColor, children, ...props }: PageScrollViewProps) {
  const { scrollOffset, scrollProps } = usePageScroll(props);
  return (
    <ScrollOffsetProvider value={scrollOffset}>
      <Animated.ScrollView style={[style, { flex: 1 }]} {...scrollProps}>
        {topBounceBackgroundColor && <TopBounce $color={topBounceBackgroundColor} />}
        {children}
      </Animated.ScrollView>
    </ScrollOffsetProvider>
  );
}
