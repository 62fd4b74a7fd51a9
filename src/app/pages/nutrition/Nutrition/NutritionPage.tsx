/*
 * Builds the Nutrition tab from the server's categories, with the user's favorite recipes as a row
 * of their own before them. The favorites are turned into the same category shape, so one
 * component draws both kinds of row. Loading and errors take over the page just as long as one of
 * the two sources has no data, and a refetch asks both again. The shopping list button appears
 * once persisted state is available.
 */
import { useLingui } from '@lingui/react';
import { useMemo } from 'react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { useReduxPersistAvailability } from '~/core/persistence/ReduxPersistAvailability';
import { DisplayedContentType, Page } from '~/core/schemaEnums';
import { Category } from '~/features/catalogue/home/Category';
import { HomePage } from '~/features/catalogue/home/HomePage';
import { useAppPageCategories } from '~/features/catalogue/useAppPageCategories';
import { GoToFiltersButton } from '~/features/search/bar/GoToFiltersButton';
import { GoToShoppingListButton } from '~/features/shoppingList/GoToShoppingListButton';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { formatFavoriteRecipeContentsToCategory } from './formatFavoriteRecipeContentsToCategory';
import { useMyFavoriteRecipeContents } from './useMyFavoriteRecipeContents';

export function NutritionPage() {
  const { i18n } = useLingui();
  const { colors, margins } = useTheme();
  const { isAvailable } = useReduxPersistAvailability();
  const categories = useAppPageCategories(Page.Nutrition);
  const favorites = useMyFavoriteRecipeContents();
  const { myFavoriteContents } = favorites;
  // Formatting creates a new category with new contents each time, so it is kept until the
  // favorites change. While they are undefined the formatter falls back to an empty list, and the
  // length check below leaves the row out.
  const favoriteCategory = useMemo(
    () => formatFavoriteRecipeContentsToCategory(myFavoriteContents, DisplayedContentType.Recipe),
    [myFavoriteContents],
  );
  useLogVisit({ logVisit: analytics.logNutritionVisit, logLeave: analytics.logNutritionLeave });

  // Either source missing is enough. With the categories there and the favorites still loading,
  // the page counts as loading; with both there, a failed refetch leaves the old rows in place. An
  // empty list of favorites is complete and merely adds no row.
  const isIncomplete = !categories.pageCategories || !myFavoriteContents;
  return (
    <HomePage
      pageContext={NavigationTabRef.Nutrition}
      backgroundColor={colors.background.nutrition}
      labelColor={colors.text.overNutrition}
      headerHeight={margins.x16}
      searchBar={
        <GoToFiltersButton
          filters={{
            filtersType: 'recipes',
            pageContext: NavigationTabRef.Nutrition,
            redirectionOnSubmit: 'PageRootResults',
          }}
          placeholderText={i18n._('Find your recipe')}
          isPlaceholder
        />
      }
      headerRightNode={isAvailable && <GoToShoppingListButton />}
      pinnedCategory={categories.pinnedCategory}
      isLoading={isIncomplete && (categories.areCategoriesLoading || favorites.loading)}
      // What was seen before is there without a connection, too.
      hasError={isIncomplete && (categories.errorCategories ?? favorites.error) !== undefined}
      refetch={() => Promise.all([categories.refetchCategories(), favorites.refetch()])}
    >
      {favoriteCategory.contents.length > 0 && (
        <Category
          category={favoriteCategory}
          pageContext={NavigationTabRef.Nutrition}
          isFavoriteCategory
          showFavoriteButton
        />
      )}
      {categories.pageCategories?.map(category => (
        <Category key={category.id} category={category} pageContext={NavigationTabRef.Nutrition} />
      ))}
    </HomePage>
  );
}
