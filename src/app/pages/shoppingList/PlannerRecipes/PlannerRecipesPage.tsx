/*
 * Shows the upcoming planned recipes as a list of cards, each with the day it is planned for and a
 * button that adds it to the shopping list. The hook fetches the recipes and reduces them to one
 * entry per recipe; the page only decides between loader, error, empty state and list. The header,
 * the refresh wrapper and the list are nested in that order, and the empty state is drawn inside
 * the list.
 */
import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { RecipeChefHatIcon } from '~/app/atoms/icons/contentIcons';
import { DEFAULT_NO_CONTENT_FOUND_ICON_SIZE, NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';
import { PageList } from '~/app/atoms/PageList/PageList';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { ColumnItemContainer } from '~/features/catalogue/lists/ColumnItemContainer';
import { getNumColumns, useColumnWrapperStyle } from '~/features/catalogue/lists/columns';
import { RecipeCard } from '~/features/recipes/RecipeCard';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { device } from '~/platform/device';
import { usePlannerRecipes } from './usePlannerRecipes';

/** The recipes of the coming days, to put them on the shopping list. */
export function PlannerRecipesPage() {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  const { columnWrapperStyle } = useColumnWrapperStyle();
  // Loading and error count only while there are no contents, so a refetch that runs or fails
  // leaves a list that is already there on the screen. An empty array is truthy: a finished query
  // without recipes leads to the empty state, not to the loader or the error.
  const { plannerRecipeContents, loading, error, refetch } = usePlannerRecipes();
  // The recipe's id can serve as the key only because the hook returns each recipe once. A recipe
  // planned on two days would otherwise give two items the same key.
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Nutrition}
      headerLeftNode={<HeaderNavigationButton />}
      customTitle={i18n._('Planned recipes')}
      withHeaderBottomShadow
      loading={loading && !plannerRecipeContents}
    >
      <RefreshView refetch={refetch} hasError={!!error && !plannerRecipeContents} withoutScrollView>
        <PageList
          data={plannerRecipeContents}
          keyExtractor={({ recipe }) => recipe.id}
          numColumns={getNumColumns(false, device.isTablet)}
          columnWrapperStyle={columnWrapperStyle}
          contentContainerStyle={{ flexGrow: 1, paddingTop: margins.x4 }}
          ListEmptyComponent={<EmptyPlannerRecipes />}
          renderItem={({ item: { recipe, recipeContent, day } }) => (
            <ColumnItemContainer>
              <RecipeCard
                recipe={recipe}
                content={recipeContent}
                pageContext={NavigationTabRef.Nutrition}
                date={day}
                buttonType="addToShoppingListButton"
                withListSpacing
              />
            </ColumnItemContainer>
          )}
        />
      </RefreshView>
    </PageWithHeader>
  );
}

function EmptyPlannerRecipes() {
  const { i18n } = useLingui();
  return (
    <Empty
      icon={<RecipeChefHatIcon size={DEFAULT_NO_CONTENT_FOUND_ICON_SIZE} color={useTheme().colors.text.iconOverPage} />}
      title={i18n._('No recipe planned in the near future')}
      subtitle={i18n._('Plan some recipes from your planner and find them here')}
    />
  );
}

/**
 * The flex fills the height only together with flexGrow: 1 on the list's content container, which
 * lets the container grow to the size of the list.
 */
const Empty = styled(NoContentFound)`
  flex: 1;
`;
