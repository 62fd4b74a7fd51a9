/*
 * Lists the recipes the user has put on the shopping list, one card for each that is loaded. The
 * ids come from the store and the recipes from the shopping list context, so the two can differ
 * while a load runs or after it failed. Loading, failure, an empty list and a partly loaded list
 * each get their own display, and pulling the list down starts a new load.
 */
import { useLingui } from '@lingui/react';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { ErrorModal } from '~/app/atoms/ErrorModal/ErrorModal';
import { BUTTON_SIZE, getFloatingButtonBottomSpace } from '~/app/atoms/FloatingActionButton/sizes';
import { RecipeChefHatIcon } from '~/app/atoms/icons/contentIcons';
import { Loading } from '~/app/atoms/Loading/Loading';
import { DEFAULT_NO_CONTENT_FOUND_ICON_SIZE, NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';
import { PageList } from '~/app/atoms/PageList/PageList';
import { LoadingFailure } from '~/features/shoppingList/LoadingFailure';
import { useShoppingListContext } from '~/features/shoppingList/ShoppingListContext';
import { shoppingListRecipeIdsSelector } from '~/features/shoppingList/shoppingListSelectors';
import { MAX_NUMBER_PLANNED_RECIPES } from '~/features/shoppingList/shoppingListSlice';
import { DeleteAllButton } from './DeleteAllButton';
import { ShoppingListRecipeCard } from './ShoppingListRecipeCard';

/** The listed recipes. `isOpen` tells whether the tab is in front. */
export function ShoppingListRecipeTab({ isOpen }: { isOpen: boolean }) {
  const theme = useTheme();
  const { recipesById, isLoading, error, retry } = useShoppingListContext();
  const recipeIds = useSelector(shoppingListRecipeIdsSelector);
  // Keeps the order of the list and drops ids whose recipe is not there yet. With five listed and
  // three loaded, three cards are drawn while the header still says five.
  const loadedIds = recipeIds.filter(id => recipesById[id]);
  // What is missing is asked for again every minute: a failure that was closed stays so until the user asks.
  const [isFailureClosed, setIsFailureClosed] = useState(false);
  // The tab can be in front of its own page while another page covers that page. The error dialog
  // needs both conditions, or it would open over something else.
  const isPageFocused = useIsFocused();

  // The full loader appears only when there is no card to show. Once some are loaded, a further
  // load is shown by the list's refresh indicator and the cards stay in place.
  if (isLoading && loadedIds.length === 0) return <Loading />;
  return (
    <>
      <PageList
        data={loadedIds}
        keyExtractor={id => id}
        renderItem={({ item: recipeId }) => <ShoppingListRecipeCard recipeId={recipeId} />}
        onRefresh={() => {
          // A pull is a request by the user, so a failure closed earlier may show again if this
          // load fails too.
          setIsFailureClosed(false);
          retry();
        }}
        refreshing={isLoading}
        contentContainerStyle={{
          flexGrow: 1,
          gap: theme.margins.x4,
          padding: theme.margins.x4,
          paddingBottom: getFloatingButtonBottomSpace(theme) + BUTTON_SIZE + theme.margins.x6,
        }}
        ListHeaderComponent={recipeIds.length > 0 ? <Header recipesCount={recipeIds.length} /> : null}
        ListEmptyComponent={
          error ? (
            <Card>
              <LoadingFailure onRetry={retry} />
            </Card>
          ) : recipeIds.length > 0 ? null : (
            <NoRecipes />
          )
        }
      />
      {isOpen && isPageFocused && !!error && !isLoading && !isFailureClosed && (
        <ErrorModal onRetry={retry} onClose={() => setIsFailureClosed(true)} />
      )}
    </>
  );
}

/**
 * Takes the number of listed recipes, not of loaded ones, because the limit applies to what is on
 * the list.
 */
function Header({ recipesCount }: { recipesCount: number }) {
  const { i18n } = useLingui();
  return (
    <Row>
      <Title accessibilityRole="header">
        {i18n._('My QRN Recipes {0}/{MAX_NUMBER_PLANNED_RECIPES}', { 0: recipesCount, MAX_NUMBER_PLANNED_RECIPES })}
      </Title>
      <DeleteAllButton deletionType="recipe" question={i18n._('Do you really want to delete all QRN recipes?')} />
    </Row>
  );
}

/**
 * Used only when nothing is listed. If recipes are listed but none is loaded, and there is no
 * error, the list body stays blank under its header.
 */
function NoRecipes() {
  const { i18n } = useLingui();
  return (
    <Empty
      icon={<RecipeChefHatIcon size={DEFAULT_NO_CONTENT_FOUND_ICON_SIZE} color={useTheme().colors.text.iconOverPage} />}
      title={i18n._('Empty recipe list')}
      subtitle={i18n._('Add recipes to generate your QRN shopping list')}
    />
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

/**
 * Takes the width that is left, which pushes the delete button to the far edge and lets a long
 * title wrap.
 */
const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  flex: 1;
`;

/**
 * Fills the height of the list, which works because the content container has flexGrow 1.
 */
const Empty = styled(NoContentFound)`
  flex: 1;
`;
