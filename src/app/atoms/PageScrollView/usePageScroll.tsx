import { createContext, useContext } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { type ScrollHandlerProcessed, type SharedValue, useComposedEventHandler } from 'react-native-reanimated';
import { useAnimatedScroll } from '~/app/atoms/HeaderAnimation/useAnimatedScroll';
import { HeaderRefreshControl } from '~/app/atoms/HeaderRefreshControl/HeaderRefreshControl';
import { useFloatingHeaderHeight } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';
import { RefreshViewContext } from './RefreshViewContext';
import { useBottomInset } from './useBottomInset';
import { useScrollIndicatorStyle } from './useScrollIndicatorStyle';

export type PageScrollProps = {
  /** Made by `useAnimatedScroll` or `useAnimatedScrollHandler`. */
  onScroll?: ScrollHandlerProcessed;
  /** Run when the page is pulled down. In a `RefreshView` its `refetch` is, unless another one is given. */
  onRefresh?: () => unknown;
  /** Shows the spinner of a pull-down. */
  refreshing?: boolean;
  /** Px from the top to the spinner's place. It stands below a floating header when left out. */
  progressViewOffset?: number;
  refreshControlStyle?: StyleProp<ViewStyle>;
  /** Its bottom padding comes on top of what the safe area or a sticky footer needs. */
  contentContainerStyle?: StyleProp<ViewStyle>;
};

const ScrollOffsetContext = createContext<SharedValue<number> | null>(null);
export const ScrollOffsetProvider = ScrollOffsetContext.Provider;

/** The vertical scroll offset of the page that an element lies in. */
export function useScrollOffset() {
  const scrollOffset = useContext(ScrollOffsetContext);
  if (!scrollOffset) throw new Error('useScrollOffset must be used within a PageScrollView or a PageList');
  return scrollOffset;
}

/** What all scrolling pages have in common. Any other property is handed on and wins over the settings made here. */
export function usePageScroll<Props extends PageScrollProps>({
  onScroll,
  onRefresh,
  refreshing,
  progressViewOffset,
  refreshControlStyle,
  contentContainerStyle,
  ...props
}: Props) {
  const { scrollIndicatorStyle } = useScrollIndicatorStyle();
  const refreshView = useContext(RefreshViewContext);
  // A dialog of the page may scroll too, but not fetch the page.
  const isPage = useContext(ScrollOffsetContext) === null;
  const refresh = onRefresh ? { onRefresh, refreshing } : isPage ? refreshView : {};
  const bottomInset = useBottomInset();
  const floatingHeaderHeight = useFloatingHeaderHeight();
  const { onScroll: followScroll, scrollAnimatedValue: scrollOffset } = useAnimatedScroll();
  const scrollHandler = useComposedEventHandler([followScroll, onScroll ?? null]);
  const contentStyle = StyleSheet.flatten(contentContainerStyle) ?? {};

  const scrollProps = {
    contentInsetAdjustmentBehavior: 'never' as const,
    scrollIndicatorInsets: { right: 1 },
    scrollEventThrottle: 1,
    indicatorStyle: scrollIndicatorStyle,
    onScroll: scrollHandler,
    contentContainerStyle: { ...contentStyle, paddingBottom: getBottomPadding(contentStyle) + bottomInset },
    refreshControl: refresh.onRefresh && (
      <HeaderRefreshControl
        refreshing={!!refresh.refreshing}
        onRefresh={() => void refresh.onRefresh?.()}
        progressViewOffset={progressViewOffset ?? floatingHeaderHeight}
        // For iOS, where the page's content would hide it. On Android the scroll view gives it another style.
        style={[{ zIndex: 1 }, refreshControlStyle]}
      />
    ),
    ...props,
  };
  return { scrollOffset, scrollProps };
}

function getBottomPadding({ padding, paddingVertical = padding, paddingBottom = paddingVertical }: ViewStyle) {
  return typeof paddingBottom === 'number' ? paddingBottom : 0;
}
