import { Children, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated, { type SharedValue, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { horizontalPages } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { PageBox } from '~/app/atoms/HorizontalScroll/PageBox';
import { useSettledScroll } from '~/app/atoms/HorizontalScroll/useSettledScroll';

export type PagerHandle = { setPage: (index: number) => void };

export type PagerProps = {
  /** One page each. */
  children: ReactNode;
  initialPage?: number;
  /** Told of each page that is turned to, by the user or by `setPage`. */
  onPageSelected?: (index: number) => void;
  /** False: only `setPage` turns pages. */
  scrollEnabled?: boolean;
  /** Follows the finger, in pages. */
  position?: SharedValue<number>;
  ref?: Ref<PagerHandle>;
};

/** Full-size pages side by side, turned by swiping. */
export function Pager({ children, initialPage = 0, onPageSelected, scrollEnabled = true, position, ref }: PagerProps) {
  const scrollView = useRef<Animated.ScrollView>(null);
  const ownPosition = useSharedValue(initialPage);
  const shownPosition = position ?? ownPosition;
  const windowWidth = useWindowDimensions().width;
  const [{ width, height }, setSize] = useState<{ width: number; height?: number }>({ width: windowWidth });
  const [page, setPage] = useState(initialPage);
  const pages = Children.toArray(children);

  function select(index: number) {
    if (index === page) return;
    setPage(index);
    onPageSelected?.(index);
  }

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    shownPosition.value = contentOffset.x / width;
  });
  const { turnTo, handlers } = useSettledScroll(scrollView, page, offset =>
    select(Math.min(Math.max(Math.round(offset / width), 0), pages.length - 1)),
  );

  useImperativeHandle(ref, () => ({
    setPage: index => {
      // A browser still on its way to the initial page would add up the two ways. A swipe may just be leaving this page.
      if (index !== page || index !== Math.round(shownPosition.value)) turnTo(index * width);
      select(index);
    },
  }));

  return (
    <Animated.ScrollView
      ref={scrollView}
      {...horizontalPages}
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
      scrollEnabled={scrollEnabled}
      onScroll={onScroll}
      {...handlers}
      style={{ flex: 1 }}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      // The initial page may be a later one, and a turned phone has other page edges.
      onContentSizeChange={() => scrollView.current?.scrollTo({ x: page * width, animated: false })}
    >
      {pages.map((child, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place; its child has the key of its own
        <PageBox key={index} isCurrent={index === page} style={{ width, height }}>
          {child}
        </PageBox>
      ))}
    </Animated.ScrollView>
  );
}
