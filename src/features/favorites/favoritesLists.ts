import type { ApolloCache, ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { askAgain } from '~/core/client/askAgain';
import { findShownQueries } from '~/core/client/findShownQueries';
import { FilterableFavoriteContentType } from '~/core/schemaEnums';
import {
  AppFavoriteVideoContentFragment,
  FavoriteRecipeContentFragment,
  GET_MY_APP_FAVORITE_VIDEO_CONTENTS,
  GET_MY_FAVORITE_RECIPE_CONTENTS,
} from './documents';

type Entry<Content> = { __typename: 'RankedContent'; content: Content };
type List<Content> = {
  me: { favoriteContentsWithCountAndRank: { results: Entry<Content>[] } } | null;
};

/** Rewrites the lists of one kind of favourite that screens are showing, whatever narrows them. */
function createFavoritesList<Content extends { id: string }, Variables extends OperationVariables>(
  query: TypedDocumentNode<List<Content>, Variables>,
  fragment: TypedDocumentNode<Content>,
  fragmentName: string,
) {
  const read = (cache: ApolloCache, contentId: string) =>
    cache.readFragment({ id: `Content:${contentId}`, fragment, fragmentName });

  return {
    /** Whether the cache knows all that a list shows of the content. */
    canShow: (cache: ApolloCache, contentId: string) => read(cache, contentId) !== null,
    refetch: (client: ApolloClient) => void askAgain(client, [query]),
    update(client: ApolloClient, cache: ApolloCache, contentId: string, isFavorite: boolean) {
      for (const { variables } of findShownQueries(client, query)) {
        cache.updateQuery({ query, variables: { ...(variables as Variables), offset: 0 } }, list => {
          if (!list?.me) return undefined;
          const { results } = list.me.favoriteContentsWithCountAndRank;
          const others = results.filter(({ content }) => content.id !== contentId);
          const added = isFavorite && others.length === results.length ? read(cache, contentId) : null;
          if (isFavorite && !added) return undefined;
          const changed = added ? [{ __typename: 'RankedContent' as const, content: added }, ...others] : others;
          return {
            ...list,
            me: {
              ...list.me,
              favoriteContentsWithCountAndRank: { ...list.me.favoriteContentsWithCountAndRank, results: changed },
            },
          };
        });
      }
    },
  };
}

const favoritesLists = {
  [FilterableFavoriteContentType.Recipe]: createFavoritesList(
    GET_MY_FAVORITE_RECIPE_CONTENTS,
    FavoriteRecipeContentFragment,
    'FavoriteRecipeContent',
  ),
  [FilterableFavoriteContentType.Video]: createFavoritesList(
    GET_MY_APP_FAVORITE_VIDEO_CONTENTS,
    AppFavoriteVideoContentFragment,
    'AppFavoriteVideoContent',
  ),
};

export const useFavoritesQueryData = (type: FilterableFavoriteContentType) => favoritesLists[type];
