/*
 * Declares the query for one page of search results and the type of a content in them. The
 * fragment gathers what the cards need, and SearchContent is derived from it, so a field added
 * there reaches both the query and the components that take this type.
 */
import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import { AppListRecipeFragment } from '~/features/catalogue/documents';
import { ProgramFullDescriptionFragment } from '~/features/programs/progressDocuments';
import { BaseVideoFragment } from '~/features/video/documents';

/** What the cards of results show, the videos among them ready to play. */
const SearchContentFragment = graphql(
  `fragment SearchContent on Content {
    id
    thumbnailUrl
    label { id ...BaseTranslation }
    displayName { id ...BaseTranslation }
    program {
      id
      ...ProgramFullDescription
      title { id ...BaseTranslation }
      image { id ...BaseImage hasIntegratedText }
    }
    video { id ...BaseVideo }
    recipe { id ...AppListRecipe }
    isDone
    isFavorite
    publicationDate
  }`,
  [
    BaseTranslationFragment,
    BaseImageFragment,
    ProgramFullDescriptionFragment,
    BaseVideoFragment,
    AppListRecipeFragment,
  ],
);

export type SearchContent = FragmentOf<typeof SearchContentFragment>;

/**
 * The offset and limit pick the page, while the content type and search params must stay the same
 * from page to page for the pages to fit together. The quality flag isn't used by the fields
 * written here but by a fragment they spread.
 */
export const GET_SEARCH_AND_FILTERS_RESULTS_ALL_CATEGORIES_APP = graphql(
  `query searchAndFiltersContentsWithCountAndRankApp(
    $contentType: SearchContentType!
    $searchParams: ContentSearchParams!
    $offset: Float!
    $limit: Float!
    $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!
  ) {
    contentsWithCountAndRank(contentType: $contentType, searchParams: $searchParams, offset: $offset, limit: $limit) {
      results { content { id ...SearchContent } }
    }
  }`,
  [SearchContentFragment],
);
