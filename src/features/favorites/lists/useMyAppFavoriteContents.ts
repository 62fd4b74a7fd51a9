import { NetworkStatus } from '@apollo/client';
import { useMemo } from 'react';
import { usePaginatedQuery } from '~/core/hooks/usePaginatedQuery';
import { useSetting } from '~/core/hooks/useSetting';
import { FilterableFavoriteContentType, SettingName } from '~/core/schemaEnums';
import { useHandleDeprecatedFilters } from '~/features/search/filters/useHandleDeprecatedFilters';
import {
  emptySearchParams,
  getHasAnyFiltersOrQuery,
  getSearchParamsFromSearchOptionsAndType,
} from '~/features/search/searchOptions';
import { useSearchAndFiltersContext } from '~/features/search/searchOptionsState';
import { GET_MY_APP_FAVORITE_VIDEO_CONTENTS, GET_MY_FAVORITE_RECIPE_CONTENTS } from '../documents';

const PAGE_LENGTH = 10;

const allVideos = { contentType: FilterableFavoriteContentType.Video, searchParams: emptySearchParams };

/** Every favourite video, for My space. */
export function useMyAppFavoriteVideoContents() {
  const { data, loading, networkStatus, ...query } = usePaginatedQuery(GET_MY_APP_FAVORITE_VIDEO_CONTENTS, {
    variables: allVideos,
    pagination: {
      limit: PAGE_LENGTH,
      getDataCount: ({ me }) => me?.favoriteContentsWithCountAndRank.results.length ?? 0,
    },
  });
  const results = data?.me?.favoriteContentsWithCountAndRank.results;
  const { setting, loading: isSettingLoading } = useSetting(SettingName.HomeMyFavoriteVideosImage, {
    skip: loading || results?.length !== 0,
  });
  return {
    ...query,
    myFavoriteContents: useMemo(() => results?.map(({ content }) => content), [results]),
    loading: loading || isSettingLoading,
    isRefetching: networkStatus === NetworkStatus.refetch,
    placeholderImageUrl: setting?.image?.url,
  };
}

/** The favourites of one type, narrowed by what the user searches for. */
export function useMyAppFavoriteContents({ contentType }: { contentType: FilterableFavoriteContentType }) {
  const { searchOptions } = useSearchAndFiltersContext();
  const variables = useMemo(
    () => ({ contentType, searchParams: getSearchParamsFromSearchOptionsAndType(searchOptions, contentType) }),
    [searchOptions, contentType],
  );
  const isVideo = contentType === FilterableFavoriteContentType.Video;
  const videos = usePaginatedQuery(GET_MY_APP_FAVORITE_VIDEO_CONTENTS, {
    variables,
    skip: !isVideo,
    pagination: {
      limit: PAGE_LENGTH,
      getDataCount: ({ me }) => me?.favoriteContentsWithCountAndRank.results.length ?? 0,
    },
  });
  const recipes = usePaginatedQuery(GET_MY_FAVORITE_RECIPE_CONTENTS, {
    variables,
    skip: isVideo,
    pagination: {
      limit: PAGE_LENGTH,
      getDataCount: ({ me }) => me?.favoriteContentsWithCountAndRank.results.length ?? 0,
    },
  });
  const { refetch, loadMore, isLoadingMore, retryLoadMore, error, loading } = isVideo ? videos : recipes;
  useHandleDeprecatedFilters(error, { kind: 'FAVORITES', contentType });
  return {
    myFavoriteVideos: videos.data?.me?.favoriteContentsWithCountAndRank.results.map(({ content }) => content),
    myFavoriteRecipes: recipes.data?.me?.favoriteContentsWithCountAndRank.results.map(({ content }) => content),
    hasSearchOptions: getHasAnyFiltersOrQuery(searchOptions, contentType).hasAnyFiltersOrQuery,
    refetch,
    loadMore,
    isLoadingMore,
    retryLoadMore,
    error,
    loading,
  };
}
