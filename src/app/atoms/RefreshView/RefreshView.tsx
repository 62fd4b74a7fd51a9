import {
  type ComponentProps,
  type ComponentType,
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import type { ViewProps } from 'react-native';
import type Animated from 'react-native-reanimated';
import styled from 'styled-components/native';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { PageScrollView } from '~/app/atoms/PageScrollView/PageScrollView';
import { RefreshViewContext } from '~/app/atoms/PageScrollView/RefreshViewContext';
import { errorReporting } from '~/core/errors/errorReporting';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';

type RefreshViewProps = Pick<
  ComponentProps<typeof PageScrollView>,
  | 'onScroll'
  | 'contentContainerStyle'
  | 'refreshControlStyle'
  | 'topBounceBackgroundColor'
  | 'keyboardShouldPersistTaps'
> & {
  /** Run by a pull-down and by the error's "Retry". The spinner shows until its promise settles. */
  refetch: () => unknown;
  /** Shows an error in place of the children. */
  hasError: boolean;
  /** The page brings a `PageList` of its own. */
  withoutScrollView?: boolean;
  scrollViewRef?: RefObject<Animated.ScrollView | null>;
  onLayout?: ViewProps['onLayout'];
  /** Stays at the bottom, over the scrolled content, which ends above it. It takes the safe area upon itself. */
  stickyFooter?: ReactNode;
  /** The y offset in px to start at, once it is known. */
  initialScroll?: number;
  onInitialScroll?: () => void;
  subtitleError?: string;
  hideCheckConnectionTextError?: boolean;
  /** Stands below the error's "Retry". */
  AdditionalErrorButton?: ComponentType;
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
  subtitleError,
  hideCheckConnectionTextError,
  AdditionalErrorButton,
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
  const [footerHeight, setFooterHeight] = useState<number>();

  if (hasError) {
    return (
      <ErrorPage
        refetch={refresh}
        isRefetching={isRefreshing}
        subtitle={subtitleError}
        hideCheckConnectionText={hideCheckConnectionTextError}
        AdditionalButton={AdditionalErrorButton}
      />
    );
  }
  return (
    <Container onLayout={onLayout}>
      <RefreshViewContext
        value={{
          onRefresh: refresh,
          refreshing: isRefreshing,
          footerHeight: stickyFooter ? footerHeight : undefined,
        }}
      >
        {withoutScrollView ? (
          children
        ) : (
          <PageScrollView {...scrollViewProps} {...initialScrollProps}>
            {children}
          </PageScrollView>
        )}
      </RefreshViewContext>
      {stickyFooter && (
        <Footer onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}>{stickyFooter}</Footer>
      )}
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

const Footer = styled.View.attrs({ pointerEvents: 'box-none' })`
  position: absolute;
  bottom: 0;
  left: 0;
  right: 0;
`;
