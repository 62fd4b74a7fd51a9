import { type ReactElement, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { useAnimatedScroll } from '~/app/atoms/HeaderAnimation/useAnimatedScroll';
import { useHeaderAnimation } from '~/app/atoms/HeaderAnimation/useHeaderAnimation';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import { DisplayedContentType } from '~/core/schemaEnums';
import { ContentOrCategoryFlatList } from '~/features/catalogue/lists/ContentOrCategoryFlatList';
import { getIsGridLayout } from '~/features/catalogue/lists/columns';
import { ListFailure } from '~/features/catalogue/lists/ListFailure';
import { readPageContext } from '~/features/catalogue/lists/readPageContext';
import { useCategoryPageAnalytics } from '~/features/catalogue/lists/useCategoryPageAnalytics';
import { NoSearchAndFiltersResults } from '~/features/search/filters/NoSearchAndFiltersResults';
import { useOnNewCriteria } from '~/features/search/results/useOnNewCriteria';
import { useClearSearchOnUnmount } from '~/features/search/searchOptionsState';
import { useShareLink } from '~/features/sharing/useShareLink';
import type { ScreenProps } from '~/navigation/routes';
import { CategoryHeader } from './CategoryHeader';
import { checkIfHeaderHasOnlySearchBar, checkIfHeaderHasSearchBar } from './categoryHeaderParts';
import { RecipeFlatList } from './RecipeFlatList';
import { ShareCategoryButton } from './ShareCategoryButton';
import { useCategory } from './useCategory';
import { useFlatListRelativeScroll } from './useFlatListRelativeScroll';

const APPROXIMATE_NUMBER_OF_CONTENT_ON_ONE_SCREEN = 5;

/** One category of the catalogue: what it is about, a search in it, and all that it holds. */
export function CategoryPage({ route: { params } }: ScreenProps<'Category'>) {
  const { categoryId } = params;
  const { pageContext, pageName } = readPageContext(params.pageContext);
  const { margins } = useTheme();
  const { height } = useWindowDimensions();
  /** Read when a search needs it: its change draws nothing. */
  const listHeaderHeight = useRef(0);
  const { category, ...query } = useCategory(categoryId);
  useClearSearchOnUnmount();

  const name = category?.displayName.localized;
  useCategoryPageAnalytics(name, { isParentCategory: !!category?.childrenCategories.length, pageName });
  const { shareLink, isLoadingShortLink } = useShareLink('category', {
    categoryId,
    categoryName: name,
    pageName,
    socialImage: category?.presentationImage?.url,
    socialDescription: category?.description?.localized,
  });

  const { onScroll, scrollAnimatedValue } = useAnimatedScroll();
  const { flatListRef, addScroll } = useFlatListRelativeScroll(scrollAnimatedValue);
  const isHeaderSticky = !!category && checkIfHeaderHasOnlySearchBar(category, query);
  useOnNewCriteria(query.contentType, () => {
    if (isHeaderSticky) addScroll(-scrollAnimatedValue.value, false);
  });
  const hasBanner = !!category?.presentationImage;
  const headerAnimation = useHeaderAnimation({
    scrollAnimatedValue,
    isHeaderScrollAnimated: hasBanner,
    isHeaderAnimatedBanner: hasBanner,
  });

  function renderList() {
    if (!category) return null;
    const isGridLayout = getIsGridLayout(category.thumbnailTemplate, category.displayedContentType);
    const list = {
      ref: flatListRef,
      onScroll,
      windowSize: 5,
      initialNumToRender: APPROXIMATE_NUMBER_OF_CONTENT_ON_ONE_SCREEN,
      onEndReachedThreshold: 0.5,
      onEndReached: query.loadMore,
      contentContainerStyle: {
        paddingBottom: margins.x6,
        // However little is found, the search stays where it was pressed.
        minHeight: query.isSearching ? listHeaderHeight.current + 0.75 * height : undefined,
      },
      // More contents may make the header sticky later. A list without any till then would lose rows on Android.
      stickyHeaderIndices: isHeaderSticky ? [0] : [],
      stickyHeaderHiddenOnScroll: true,
      ListHeaderComponent: (
        <CategoryHeader
          category={category}
          searchedType={checkIfHeaderHasSearchBar(query) ? query.contentType : undefined}
          pageContext={pageContext}
          addScroll={isHeaderSticky ? undefined : addScroll}
          onLayout={({ nativeEvent }) => {
            listHeaderHeight.current = nativeEvent.layout.height;
          }}
        />
      ),
      ListEmptyComponent: <NothingToList {...query} />,
      ListFooterComponent: <Footer {...query} isGridLayout={isGridLayout} />,
    };
    return category.displayedContentType === DisplayedContentType.Recipe ? (
      <RecipeFlatList {...list} contents={category.contents} categoryId={category.id} />
    ) : (
      <ContentOrCategoryFlatList {...list} category={category} pageContext={pageContext} isGridLayout={isGridLayout} />
    );
  }

  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      customTitle={name ?? params.categoryName}
      withoutTitle
      headerLeftNode={<HeaderLeftButtons />}
      headerRightNode={
        shareLink && <ShareCategoryButton shareLink={shareLink} isLoadingShortLink={isLoadingShortLink} />
      }
      headerAnimation={headerAnimation}
      withHeaderBottomShadow
      shouldMeasureHeaderLayout
      loading={!category && !query.hasError}
    >
      <RefreshView refetch={query.refetch} hasError={query.hasError} withoutScrollView>
        {renderList()}
      </RefreshView>
    </PageWithHeader>
  );
}

type ListState = Pick<
  ReturnType<typeof useCategory>,
  | 'loading'
  | 'refetch'
  | 'hasSearchFailed'
  | 'isLoadingMore'
  | 'retryLoadMore'
  | 'isPostponingSearchedContentsCall'
  | 'isFilterPageFocused'
  | 'canSearch'
  | 'contentType'
>;

function NothingToList(query: ListState): ReactElement | null {
  if (query.hasSearchFailed) return <ListFailure refetch={query.refetch} />;
  if (query.loading) return <Loader />;
  return checkIfHeaderHasSearchBar(query) && !query.isFilterPageFocused ? <NoSearchAndFiltersResults /> : null;
}

type FooterProps = ListState & { isGridLayout: boolean };

function Footer({ loading, isPostponingSearchedContentsCall, isGridLayout, ...paging }: FooterProps) {
  const { height } = useWindowDimensions();
  const { overPage } = useTheme().colors.text;
  // The page keeps its place while the list is short for a moment.
  if (isPostponingSearchedContentsCall || loading) return <View style={{ height }} />;
  if (paging.isLoadingMore || paging.retryLoadMore) return <NextPageFooter {...paging} color={overPage} />;
  return isGridLayout ? <Spacer verticalUnit={2} /> : null;
}
