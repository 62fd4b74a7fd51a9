import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { equal } from '@wry/equality';
import { createContext, type ReactNode, useContext, useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { onNextChance } from '~/core/client/onNextChance';
import { codeOf } from '~/core/client/serverErrors';
import { isAuthenticatedSelector } from '~/features/user/userSlice';
import { type RecipesById, SHOPPING_LIST_RECIPE_QUERY } from './documents';
import { shoppingListRecipeIdsSelector } from './shoppingListSelectors';
import { removeRecipesFromShoppingList } from './shoppingListSlice';
import { useStoreSections } from './storeSections';
import { useCacheFirstShoppingListRecipes } from './useCacheFirstShoppingListRecipes';

type ShoppingListContextValue = {
  /** Has a key for each listed recipe. */
  recipesById: RecipesById;
  /** Why a recipe is missing. */
  error: unknown;
  retry: () => void;
  isLoading: boolean;
};

const ShoppingListContext = createContext<ShoppingListContextValue>({
  recipesById: {},
  error: undefined,
  retry: () => {},
  isLoading: false,
});

const UNKNOWN_RECIPE = 'ENTITY_NOT_FOUND';
const handledErrors = [UNKNOWN_RECIPE];

const isUnknownRecipe = (error: unknown) =>
  error === null ||
  (CombinedGraphQLErrors.is(error) && error.errors.length > 0 && codeOf(error.errors[0]) === UNKNOWN_RECIPE);

/** Keeps every listed recipe loaded, and takes those off the list that the server no longer knows. */
export function ShoppingListContextProvider({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  const recipeIds = useSelector(shoppingListRecipeIdsSelector, equal);
  const { recipesById, isLoading, errors, retry } = useCacheFirstShoppingListRecipes(recipeIds, {
    skipQuery: !isAuthenticated,
    handledErrors,
  });
  useRecipesAsShown(recipeIds);
  // The shop's sections too are there before the list is first opened in a shop.
  useStoreSections({ skip: !isAuthenticated || recipeIds.length === 0, fetchPolicy: 'cache-first' });
  const error = errors.findLast(failure => !isUnknownRecipe(failure.error))?.error;
  // A recipe that could not be loaded is missing from what there is to buy.
  useEffect(() => (error ? onNextChance(retry) : undefined), [error, retry]);

  // All together, once it is known which others there are.
  useEffect(() => {
    const unknownIds = errors.filter(failure => isUnknownRecipe(failure.error)).map(({ recipeId }) => recipeId);
    if (!isLoading && unknownIds.length > 0) dispatch(removeRecipesFromShoppingList(unknownIds, recipesById));
  }, [isLoading, errors, recipesById, dispatch]);

  const value = useMemo(() => ({ recipesById, error, retry, isLoading }), [recipesById, error, retry, isLoading]);
  return <ShoppingListContext.Provider value={value}>{children}</ShoppingListContext.Provider>;
}

/** Whatever is asked again for what screens show, in a new language for instance, is asked for the recipes too. */
function useRecipesAsShown(recipeIds: string[]) {
  const client = useApolloClient();
  useEffect(() => {
    const subscriptions = recipeIds.map(recipeId =>
      client
        .watchQuery({ query: SHOPPING_LIST_RECIPE_QUERY, variables: { recipeId }, fetchPolicy: 'cache-only' })
        .subscribe(() => {}),
    );
    return () => {
      for (const subscription of subscriptions) subscription.unsubscribe();
    };
  }, [client, recipeIds]);
}

export const useShoppingListContext = () => useContext(ShoppingListContext);
