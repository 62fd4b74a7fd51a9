/*
 * Draws one card with the ingredients that the listed recipes call for, through two readings of
 * the same selector. The progression in the header follows the store at once, while the rows come
 * from useSelectorAtRest and so keep their order until the user pauses. Recipes, loading state and
 * failure come from the shopping list context. A failure is drawn above the rows and does not
 * replace them, so ingredients of recipes that did load stay usable.
 */
import { useLingui } from '@lingui/react';
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { RecipeChefHatIcon } from '~/app/atoms/icons/contentIcons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { LoadingFailure } from '~/features/shoppingList/LoadingFailure';
import { useShoppingListContext } from '~/features/shoppingList/ShoppingListContext';
import { getIngredientsShoppingListSelector } from '~/features/shoppingList/shoppingListSelectors';
import type { StoreSection } from '~/features/shoppingList/storeSections';
import { IngredientsCardHeader } from './IngredientsCardHeader';
import { ShoppingListIngredientRows } from './ShoppingListIngredientRow';
import { useSelectorAtRest } from './useSelectorAtRest';

/** What the listed recipes need of one section, or of all. */
export function QrnRecipesIngredientsCard({ storeSection }: { storeSection: StoreSection | null }) {
  const { i18n } = useLingui();
  const { recipesById, isLoading, error, retry } = useShoppingListContext();
  // A new selector is built only when the loaded recipes or the section's ref change, so both
  // hooks below get the same function across renders. Without a section the ref is undefined.
  const selector = useMemo(
    () => getIngredientsShoppingListSelector(recipesById, storeSection?.ref),
    [recipesById, storeSection?.ref],
  );
  // Read live: a tick moves the count in the header immediately, even though the rows below still
  // wait.
  const { progression } = useSelector(selector);
  const { shoppingListIngredientsList } = useSelectorAtRest(selector);

  return (
    <Card>
      <IngredientsCardHeader
        title={i18n._('My QRN shopping list')}
        storeSection={storeSection}
        progression={progression}
      />
      {!!error && (
        <Failure>
          <LoadingFailure onRetry={retry} isRetrying={isLoading} />
        </Failure>
      )}
      {shoppingListIngredientsList.length > 0 ? (
        <ShoppingListIngredientRows items={shoppingListIngredientsList} />
      ) : (
        !error && (isLoading ? <Loader /> : <NoIngredients />)
      )}
    </Card>
  );
}

/**
 * Shown only when there are no rows, no error and no loading, so a failed or running load is not
 * mistaken for an empty list.
 */
function NoIngredients() {
  const { i18n } = useLingui();
  return (
    <Centre>
      <RecipeChefHatIcon size={36} color={useTheme().colors.text.iconOverCard} />
      <EmptyTitle>{i18n._('Empty recipe list')}</EmptyTitle>
      <EmptyText>{i18n._('Add recipes to generate your QRN shopping list')}</EmptyText>
    </Centre>
  );
}

/** Whoever shops has to know that ingredients are missing. */
const Failure = styled.View`
  padding: ${({ theme }) => theme.margins.x4}px 0;
`;

const Centre = styled.View`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: ${({ theme }) => theme.margins.x4}px;
`;

const EmptyText = styled(AppText)`
  text-align: center;
  color: ${({ theme }) => theme.colors.text.card};
`;

const EmptyTitle = styled(EmptyText)`
  ${({ theme }) => theme.fonts.title_M.css}
`;
