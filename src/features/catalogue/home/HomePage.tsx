import {
  Children,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import type { FlatList } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { useAnimatedScroll } from '~/app/atoms/HeaderAnimation/useAnimatedScroll';
import { useHeaderAnimation } from '~/app/atoms/HeaderAnimation/useHeaderAnimation';
import { PageList } from '~/app/atoms/PageList/PageList';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { AppPageCategory } from '../documents';
import { PinnedCategory } from './PinnedCategory';

type HomePageProps = {
  pageContext: NavigationTabRef;
  /** Of the header and of the category under it. */
  backgroundColor: string;
  labelColor: string;
  pinnedCategory: AppPageCategory | null;
  /** Px of scrolling that bring the header out where no category stands at the top. */
  headerHeight?: number;
  /** Stands in the header. */
  searchBar?: ReactNode;
  headerRightNode?: ReactNode;
  isLoading: boolean;
  hasError: boolean;
  refetch: () => Promise<unknown>;
  /** The key of the row to scroll to, once it is there. */
  focusedRow?: string;
  onFocused?: () => void;
  /** The rows, each with a key. */
  children: ReactNode;
};

/** A tab that is full of things to do: one category in large cards, and rows of others. */
export function HomePage({
  pageContext,
  backgroundColor,
  labelColor,
  pinnedCategory,
  headerHeight,
  searchBar,
  headerRightNode,
  isLoading,
  hasError,
  refetch,
  focusedRow,
  onFocused,
  children,
}: HomePageProps) {
  const { margins, colors, barStyleByColor } = useTheme();
  const [pinnedHeight, setPinnedHeight] = useState<number>();
  const { onScroll, scrollAnimatedValue } = useAnimatedScroll();
  const headerAnimation = useHeaderAnimation({
    isHeaderScrollAnimated: true,
    isFadeInAnimation: true,
    withBlockStyleHeader: true,
    headerHeight: pinnedHeight ?? headerHeight,
    scrollAnimatedValue,
  });
  const rows = Children.toArray(children).filter((child): child is ReactElement => isValidElement(child));
  const list = useFocusedRow({ index: rows.findIndex(({ key }) => key?.endsWith(`$${focusedRow}`)), onFocused });
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerStyle={{ backgroundColor }}
      headerAnimation={headerAnimation}
      headerRightNode={headerRightNode}
      headerRightNodeWidth={HEADER_BUTTON_WIDTH}
      headerCenterNode={searchBar && <SearchBarHolder>{searchBar}</SearchBarHolder>}
      colors={[colors.text.overHeader, labelColor]}
      statusBarStyle={barStyleByColor.overHeader}
      withHeaderBottomShadow
      loading={isLoading}
    >
      <RefreshView refetch={refetch} hasError={hasError} withoutScrollView>
        <PageList
          {...list}
          data={rows}
          keyExtractor={({ key }, index) => key ?? `${index}`}
          renderItem={({ item }) => item}
          onScroll={onScroll}
          // A few rows at a time, and three windows of them on either side.
          initialNumToRender={3}
          maxToRenderPerBatch={4}
          windowSize={7}
          topBounceBackgroundColor={backgroundColor}
          contentContainerStyle={{ paddingBottom: margins.x6 }}
          ListHeaderComponent={
            <>
              {pinnedCategory && (
                <PinnedCategory
                  pinnedCategory={pinnedCategory}
                  backgroundColor={backgroundColor}
                  sectionLabelColor={labelColor}
                  pageContext={pageContext}
                  onLayout={({ nativeEvent }) => setPinnedHeight(nativeEvent.layout.height)}
                />
              )}
              <Spacer verticalUnit={6} />
            </>
          }
        />
      </RefreshView>
    </PageWithHeader>
  );
}

/** Scrolls to a row once it is there. */
function useFocusedRow({ index, onFocused }: { index: number; onFocused?: () => void }) {
  const list = useRef<FlatList<ReactElement>>(null);
  const scroll = useEffectEvent(() => {
    list.current?.scrollToIndex({ index, animated: true, viewOffset: HEADER_HEIGHT });
    onFocused?.();
  });
  useEffect(() => {
    if (index < 0) return;
    // Once the row has been laid out.
    const timer = setTimeout(scroll, TIME_TO_LAY_OUT_IN_MS);
    return () => clearTimeout(timer);
  }, [index]);

  /** One far below hasn't been drawn yet. */
  function onScrollToIndexFailed(failed: { index: number; averageItemLength: number }) {
    list.current?.scrollToOffset({ offset: failed.averageItemLength * failed.index, animated: false });
    setTimeout(
      () => list.current?.scrollToIndex({ index: failed.index, viewOffset: HEADER_HEIGHT }),
      TIME_TO_LAY_OUT_IN_MS,
    );
  }
  return { ref: list, onScrollToIndexFailed };
}

const TIME_TO_LAY_OUT_IN_MS = 300;

/** With its margin, in px. */
const HEADER_BUTTON_WIDTH = 56;

/** What floats over the upper end of the list, in px. */
const HEADER_HEIGHT = 100;

const SearchBarHolder = styled.View`
  margin: 0 ${({ theme }) => theme.margins.x4}px;
`;
