import { useApolloClient, useFragment } from '@apollo/client/react';
import { useCallback, useEffect, useEffectEvent, useMemo } from 'react';
import { valueAt } from '~/core/client/valueAt';
import { useStateForKey } from '~/core/hooks/useStateForKey';
import {
  type RecipesById,
  SHOPPING_LIST_RECIPE_FRAGMENT,
  SHOPPING_LIST_RECIPE_QUERY,
  type ShoppingListRecipe,
} from './documents';

type Options = {
  /** Nothing is asked for, and what was counts as not asked for yet. */
  skipQuery?: boolean;
  /** Codes or messages of errors that the caller answers. */
  handledErrors?: string[];
};

type RecipeRequest = {
  /** Due are those whose failure the user has been told: they are repeated silently. */
  state: 'due' | 'running' | 'ended';
  /** Holds until the next try has ended. Null when the server has answered, but with no recipe. */
  error?: unknown;
};

const noRequests: Record<string, RecipeRequest> = {};

const isDue = (request?: RecipeRequest) => !request || request.state === 'due';

/**
 * The recipes that the cache holds whole, whichever screen has loaded them. The server is asked once for each of the
 * others, and again on `retry`.
 */
export function useCacheFirstShoppingListRecipes(
  recipeIds: string[],
  { skipQuery = false, handledErrors }: Options = {},
) {
  const client = useApolloClient();
  const { data, missing } = useFragment({
    fragment: SHOPPING_LIST_RECIPE_FRAGMENT,
    fragmentName: 'ShoppingListRecipe',
    from: recipeIds.map(id => ({ __typename: 'Recipe' as const, id })),
  });
  const recipesById = useMemo(() => {
    const records: RecipesById = {};
    for (const [index, id] of recipeIds.entries()) {
      const isWhole = (record: unknown): record is ShoppingListRecipe =>
        !!record && valueAt(missing, [String(index)]) === undefined;
      const record = data[index];
      records[id] = isWhole(record) ? record : undefined;
    }
    return records;
  }, [recipeIds, data, missing]);

  const [requests, setRequests] = useStateForKey(skipQuery, noRequests);

  const ask = useEffectEvent(async (recipeId: string) => {
    const isRepeated = requests[recipeId]?.state === 'due';
    const request: RecipeRequest = { ...requests[recipeId], state: 'running' };
    setRequests(skipQuery, all => ({ ...all, [recipeId]: request }));
    const result = await client
      .query({
        query: SHOPPING_LIST_RECIPE_QUERY,
        variables: { recipeId },
        context: {
          alreadyHandledErrors: handledErrors,
          ignoreNetworkError: isRepeated,
          silentErrorHandling: isRepeated,
        },
      })
      .catch((error: unknown) => ({ data: undefined, error }));
    const ended: RecipeRequest = { state: 'ended', error: result.data?.recipeById === null ? null : result.error };
    // It may have been given up meanwhile, and asked for anew.
    setRequests(skipQuery, all => (all[recipeId] === request ? { ...all, [recipeId]: ended } : all));
  });

  useEffect(() => {
    if (skipQuery) return;
    for (const id of recipeIds) if (!recipesById[id] && isDue(requests[id])) void ask(id);
  }, [skipQuery, recipeIds, recipesById, requests]);

  const retry = useCallback(
    () =>
      setRequests(skipQuery, all =>
        Object.fromEntries(
          Object.entries(all).map(([id, request]) => [
            id,
            request.state === 'ended' ? { ...request, state: 'due' } : request,
          ]),
        ),
      ),
    [skipQuery, setRequests],
  );

  const missingIds = recipeIds.filter(id => !recipesById[id]);
  return {
    recipesById,
    isLoading: !skipQuery && missingIds.some(id => requests[id]?.state !== 'ended'),
    /** Why recipes are missing. Null for one that the server doesn't have. */
    errors: missingIds.flatMap(recipeId => {
      const error = requests[recipeId]?.error;
      return error === undefined ? [] : [{ recipeId, error }];
    }),
    retry,
  };
}

/** The same for one recipe. */
export function useCacheFirstShoppingListRecipe(recipeId: string, options?: Options) {
  const recipeIds = useMemo(() => [recipeId], [recipeId]);
  const { recipesById, isLoading, errors, retry } = useCacheFirstShoppingListRecipes(recipeIds, options);
  return { recipe: recipesById[recipeId], isLoading, hasFailed: !isLoading && errors.length > 0, retry };
}
