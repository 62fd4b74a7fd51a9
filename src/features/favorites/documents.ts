import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { graphql } from '~/core/graphql';
import { AppListRecipeFragment } from '~/features/catalogue/documents';

export const MARK_CONTENT_FAVORITE = graphql(`
  mutation markAsFavorite($isFavorite: Boolean!, $contentId: String!) {
    markAsFavorite(isFavorite: $isFavorite, contentId: $contentId)
  }
`);

/** Only written into the cache. */
export const UPDATED_FAVORITE_CONTENT_FRAGMENT = graphql(`
  fragment FavoriteContent on Content { __typename id isFavorite }
`);

export const AppFavoriteVideoContentFragment = graphql(
  `fragment AppFavoriteVideoContent on Content {
    __typename
    id
    isFavorite
    isDone
    video { id title durationInSeconds thumbnailImage { id ...BaseImage } }
    thumbnailUrl
    displayName { id ...BaseTranslation }
    publicationDate
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

export const GET_MY_APP_FAVORITE_VIDEO_CONTENTS = graphql(
  `query myAppFavoriteVideoContents(
    $contentType: FilterableFavoriteContentType!
    $searchParams: ContentSearchParams!
    $limit: Int!
    $offset: Int!
  ) {
    me {
      __typename
      id
      favoriteContentsWithCountAndRank(
        contentType: $contentType
        searchParams: $searchParams
        limit: $limit
        offset: $offset
      ) {
        __typename
        results { __typename content { id ...AppFavoriteVideoContent } }
      }
    }
  }`,
  [AppFavoriteVideoContentFragment],
);

export const FavoriteRecipeContentFragment = graphql(
  `fragment FavoriteRecipeContent on Content {
    __typename
    id
    isFavorite
    thumbnailUrl
    displayName { id ...BaseTranslation }
    recipe { id ...AppListRecipe }
    publicationDate
  }`,
  [BaseTranslationFragment, AppListRecipeFragment],
);

export const GET_MY_FAVORITE_RECIPE_CONTENTS = graphql(
  `query myFavoriteRecipeContents(
    $contentType: FilterableFavoriteContentType!
    $searchParams: ContentSearchParams!
    $limit: Int!
    $offset: Int!
  ) {
    me {
      __typename
      id
      favoriteContentsWithCountAndRank(
        contentType: $contentType
        searchParams: $searchParams
        limit: $limit
        offset: $offset
      ) {
        __typename
        results { __typename content { id ...FavoriteRecipeContent } }
      }
    }
  }`,
  [FavoriteRecipeContentFragment],
);
