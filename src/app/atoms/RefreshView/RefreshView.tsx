import {
  type ComponentProps,
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import type { StyleProp, ViewProps, ViewStyle } from 'react-native';
import type Animated from 'react-native-reanimated';
import styled from 'styled-components/native';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { HeaderRefreshControl } from '~/app/atoms/HeaderRefreshControl/HeaderRefreshControl';
import { PageScrollView } from '~/app/atoms/PageScrollView/PageScrollView';
import { errorReporting } from '~/core/errors/errorReporting';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';

type RefreshViewProps = Pick<
  ComponentProps<typeof PageScrollView>,
  'onScroll' | 'contentContainerStyle' | 'keyboardShouldPersistTaps'
> & {
  /** Run by a pull-down and by the error's "Retry". The spinner shows until its promise settles. */
  refetch: () => unknown;
  /** Shows an error in place of the children. */
  hasError: boolean;
  /** The page brings a list of its own. */
  withoutScrollView?: boolean;
  scrollViewRef?: RefObject<Animated.ScrollView | null>;
  onLayout?: ViewProps['onLayout'];
  /** Stays at the bottom, over the scrolled content. */
  stickyFooter?: ReactNode;
  /** The y offset in px to start at, once it is known. */
  initialScroll?: number;
  onInitialScroll?: () => void;
  refreshControlStyle?: StyleProp<ViewStyle>;
  /** Shows above the content while it is pulled down. */
  topBounceBackgroundColor?: string;
  subtitleError?: string;
  hideCheckConnectionTextError?: boolean;
  children?: ReactNode;
};

/** The content of a page whose data can be fetched again. */
export function RefreshView({
  refetch,
  hasError,
  withoutScrollView,
  scrollViewRef,
  onLayout,
  stickyFooter,
  initialScroll,
  onInitialScroll,
  refreshControlStyle,
  topBounceBackgroundColor,
  subtitleError,
  hideCheckConnectionTextError,
  children,
  ...scrollViewProps
}: RefreshViewProps) {
  const [refresh, isRefreshing] = useLoadingCallback(async () => {
    try {
      await refetch();
    } catch (error) {
      errorReporting.recordError(error, { context: 'Refreshing a page' });
    }
  });
  const initialScrollProps = useInitialScroll({ scrollViewRef, initialScroll, onInitialScroll });

  if (hasError) {
    return (
      <ErrorPage
        refetch={refresh}
        isRefetching={isRefreshing}
        subtitle={subtitleError}
        hideCheckConnectionText={hideCheckConnectionTextError}
      />
    );
  }
  return (
    <Container onLayout={onLayout}>
      {withoutScrollView ? (
        children
      ) : (
        <PageScrollView
          refreshControl={
            <HeaderRefreshControl refreshing={isRefreshing} onRefresh={refresh} style={refreshControlStyle} />
          }
          {...scrollViewProps}
          {...initialScrollProps}
        >
          {topBounceBackgroundColor && <TopBounce $color={topBounceBackgroundColor} />}
          {children}
        </PageScrollView>
      )}
      {stickyFooter && <Footer>{stickyFooter}</Footer>}
    </Container>
  );
}

/** Scrolls once, as soon as both the offset and the content are there. */
function useInitialScroll({
  scrollViewRef,
  initialScroll,
  onInitialScroll,
}: Pick<RefreshViewProps, 'scrollViewRef' | 'initialScroll' | 'onInitialScroll'>) {
  const ownRef = useRef<Animated.ScrollView>(null);
  const ref = scrollViewRef ?? ownRef;
  const [hasContent, setHasContent] = useState(false);
  const isReady = hasContent && initialScroll !== undefined;

  const scroll = useEffectEvent(() => {
    ref.current?.scrollTo({ y: initialScroll, animated: false });
    onInitialScroll?.();
  });
  useEffect(() => {
    if (isReady) scroll();
  }, [isReady]);

  return { ref, onContentSizeChange: (_: number, height: number) => setHasContent(height > 0) };
}

const Container = styled.View`
  flex: 1;
`;

/** Taller than anyone can pull. */
const BOUNCE_HEIGHT = 1000;

const TopBounce = styled.View<{ $color: string }>`
  position: absolute;
  top: -${BOUNCE_HEIGHT}px;
  left: 0;
  right: 0;
  height: ${BOUNCE_HEIGHT}px;
  background-color: ${({ $color }) => $color};
`;

const Footer = styled.View.attrs({ pointerEvents: 'box-none' })`
  position: absolute;
  bottom: 0;
  left: 0;
  right: 0;
`;
