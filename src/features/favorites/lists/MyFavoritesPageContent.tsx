import { useLingui } from '@lingui/react';
import type { ComponentProps } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { FavoriteIcon } from '~/app/atoms/icons/contentIcons';
import { Loading } from '~/app/atoms/Loading/Loading';
import { NextPageFooter } from '~/app/atoms/NextPageFooter/NextPageFooter';
import { NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';
import { PageList } from '~/app/atoms/PageList/PageList';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import type { FragmentOf } from '~/core/graphql';
import { FilterableFavoriteContentType } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { ColumnItemContainer } from '~/features/catalogue/lists/ColumnItemContainer';
import { getNumColumns, useColumnWrapperStyle } from '~/features/catalogue/lists/columns';
import { ListFailure } from '~/features/catalogue/lists/ListFailure';
import { getRecipeCardButtonType, RecipeCard } from '~/features/recipes/RecipeCard';
import { FiltersResultsHeader } from '~/features/search/filters/FiltersResultsHeader';
import { NoSearchAndFiltersResults } from '~/features/search/filters/NoSearchAndFiltersResults';
import { getHasAnyFiltersOrQuery } from '~/features/search/searchOptions';
import { useClearSearchOnUnmount, useSearchAndFiltersContext } from '~/features/search/searchOptionsState';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { device } from '~/platform/device';
import type { FavoriteRecipeContentFragment } from '../documents';
import { type FavoriteVideo, MyFavoriteVideoCard } from './MyFavoriteVideoCard';
import { useMyAppFavoriteContents } from './useMyAppFavoriteContents';

/** Fewer are seen at a glance. */
const MIN_CONTENTS_FOR_FILTER = 2;

type Favorite = FavoriteVideo | FragmentOf<typeof FavoriteRecipeContentFragment>;

type MyFavoritesPageContentProps = {
  contentType: FilterableFavoriteContentType;
  /** What has opened the page. For the planner, the cards offer to plan what they show. */
  fromPage?: 'shoppingList' | 'planner';
};

/** All bookmarks of one type. */
export function MyFavoritesPageContent({ contentType, fromPage }: MyFavoritesPageContentProps) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const { columnWrapperStyle } = useColumnWrapperStyle();
  useClearSearchOnUnmount();
  const canContentBePlanned = fromPage === 'planner';
  const favorites = useMyAppFavoriteContents({ contentType });
  const contents: Favorite[] | undefined = favorites.myFavoriteVideos ?? favorites.myFavoriteRecipes;
  const { searchOptions } = useSearchAndFiltersContext();
  const isSearchable =
    (contents?.length ?? 0) >= MIN_CONTENTS_FOR_FILTER ||
    getHasAnyFiltersOrQuery(searchOptions, contentType).hasAnyFiltersOrQuery;

  return (
    <RefreshView refetch={favorites.refetch} hasError={false} withoutScrollView>
      <PageList
        data={contents}
        keyExtractor={({ id }) => id}
        numColumns={getNumColumns(false, device.isTablet)}
        columnWrapperStyle={columnWrapperStyle}
        contentContainerStyle={{ flexGrow: 1 }}
        stickyHeaderIndices={[0]}
        stickyHeaderHiddenOnScroll
        ListHeaderComponent={
          <Header>{isSearchable && <FiltersResultsHeader {...getFiltersHeaderProps(contentType)} />}</Header>
        }
        onEndReachedThreshold={0.1}
        onEndReached={favorites.loadMore}
        ListFooterComponent={<NextPageFooter {...favorites} />}
        ListEmptyComponent={
          favorites.error ? (
            <ListFailure refetch={favorites.refetch} />
          ) : favorites.loading ? (
            <Loading />
          ) : favorites.hasSearchOptions ? (
            <NoSearchAndFiltersResults />
          ) : (
            <Empty
              icon={<FavoriteIcon size={32} notFavoriteColor={colors.text.overPage} />}
              title={i18n._('No favorites')}
              subtitle={getEmptyText(contentType)}
            />
          )
        }
        renderItem={({ item }) => (
          <ColumnItemContainer>
            {'recipe' in item && item.recipe && (
              <RecipeCard
                recipe={item.recipe}
                content={item}
                pageContext={NavigationTabRef.Nutrition}
                buttonType={getRecipeCardButtonType(fromPage)}
                withListSpacing
              />
            )}
            {'video' in item && (
              <VideoCard
                noConditionalStyle
                myFavoriteVideo={item}
                canContentBePlanned={canContentBePlanned}
                $isPlanned={canContentBePlanned}
              />
            )}
          </ColumnItemContainer>
        )}
      />
    </RefreshView>
  );
}

export function getEmptyText(contentType: FilterableFavoriteContentType) {
  return contentType === FilterableFavoriteContentType.Recipe
    ? i18n._('Add your favorite recipes and find them here')
    : i18n._('Add your favorite sessions and find them here');
}

const getFiltersHeaderProps = (
  contentType: FilterableFavoriteContentType,
): ComponentProps<typeof FiltersResultsHeader> => ({
  filterableSearchContentType: { kind: 'FAVORITES', contentType },
  filters: {
    redirectionOnSubmit: 'GoBack',
    ...(contentType === FilterableFavoriteContentType.Recipe
      ? { filtersType: 'favoriteRecipes', pageContext: NavigationTabRef.Nutrition }
      : { filtersType: 'favoriteVideos', pageContext: NavigationTabRef.MySpace }),
  },
});

const Header = styled.View`
  min-height: ${({ theme }) => theme.margins.x4}px;
`;

const Empty = styled(NoContentFound)`
  flex: 1;
  justify-content: center;
`;

const VideoCard = styled(MyFavoriteVideoCard)<{ $isPlanned: boolean }>`
  margin-bottom: ${({ theme, $isPlanned }) => theme.margins[$isPlanned ? 'x8' : 'x4']}px;
`;
