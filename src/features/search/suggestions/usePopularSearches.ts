import { useQuery } from '@apollo/client/react';
import { BaseTranslationFragment } from '~/core/fragments';
import { graphql } from '~/core/graphql';
import type { SearchContentType } from '~/core/schemaEnums';

const GET_POPULAR_SEARCHES = graphql(
  `query popularSearches($type: SearchTextQuerySuggestionType!) {
    popularSearches: searchTextQuerySuggestions(type: $type) { id textQuery { id ...BaseTranslation } }
  }`,
  [BaseTranslationFragment],
);

/** What others search for, as the server suggests it. */
export function usePopularSearches(type: SearchContentType) {
  const { data, loading, error, refetch } = useQuery(GET_POPULAR_SEARCHES, { variables: { type } });
  return { popularSearches: data?.popularSearches ?? [], loading, error, refetch };
}
