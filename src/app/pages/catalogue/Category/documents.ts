/*
 * Holds the GraphQL documents for a category, in two pairs: one reads the category's contents, the
 * other what a search finds among them. In each pair the first query opens the list and the second
 * asks for the same field again at a later offset. All four select the category's `id`, by which a
 * normalized cache can join the answers in one record.
 */
import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { graphql, type ResultOf } from '~/core/graphql';
import { AppContentInCategoryFragment } from '~/features/catalogue/documents';
import { BaseVideoFragment } from '~/features/video/documents';

/**
 * All that is read of the category besides its contents, kept apart so that further pages needn't
 * ask for it again.
 */
const CategoryWithoutContentFragment = graphql(
  `fragment CategoryWithoutContent on Category {
    id
    description { id ...BaseTranslation }
    image { id ...BaseImage }
    presentationVideo { id ...BaseVideo }
    presentationImage { id ...BaseImage hasIntegratedText appSquarishUrl }
    presentationTitle { id ...BaseTranslation }
    childrenCategories {
      id
      displayName { id ...BaseTranslation }
      promotionalLabel { id ...BaseTranslation }
      image { id ...BaseImage appListUrl hasIntegratedText appSquarishUrl }
      thumbnailTemplate
    }
    displayedContentType
    displayName { id ...BaseTranslation }
    thumbnailTemplate
  }`,
  [BaseTranslationFragment, BaseImageFragment, BaseVideoFragment],
);

/**
 * `$limit` and `$offset` are Float here but Int in the searches below. A GraphQL variable must fit
 * the argument it is passed to, so the declarations can't be swapped.
 */
export const GET_CATEGORY_BY_ID = graphql(
  `query GetCategoryByIdApp(
    $categoryId: ID!
    $limit: Float!
    $offset: Float!
    $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!
  ) {
    category(input: { id: $categoryId }) {
      id
      ...CategoryWithoutContent
      contents(limit: $limit, offset: $offset) { id ...AppContentInCategory }
    }
  }`,
  [CategoryWithoutContentFragment, AppContentInCategoryFragment],
);

/**
 * Only the outer null, for a category that wasn't found, is taken out; nullable fields inside it
 * stay nullable.
 */
export type Category = NonNullable<ResultOf<typeof GET_CATEGORY_BY_ID>['category']>;

/** Further pages of the same. */
export const GET_CATEGORY_CONTENTS = graphql(
  `query categoryByIdWithOnlyContents($categoryId: ID!, $limit: Float!, $offset: Float!) {
    category(input: { id: $categoryId }) {
      id
      contents(limit: $limit, offset: $offset) { id ...AppContentInCategory }
    }
  }`,
  [AppContentInCategoryFragment],
);

/**
 * Each result wraps its content together with a rank, so a reader has to unwrap it to get the same
 * items as in `contents`.
 */
export const GET_SEARCHED_CONTENTS = graphql(
  `query GetSearchedContentsByCategory(
    $categoryId: ID!
    $limit: Int!
    $offset: Int!
    $searchParams: ContentSearchParams!
  ) {
    category(input: { id: $categoryId }) {
      id
      searchedContents(limit: $limit, offset: $offset, searchParams: $searchParams) {
        results { content { id ...AppContentInCategory } rank }
      }
    }
  }`,
  [AppContentInCategoryFragment],
);

/** Further pages of the same. */
export const GET_MORE_SEARCHED_CONTENTS = graphql(
  `query categoryByIdWithOnlySearchedContents(
    $categoryId: ID!
    $limit: Int!
    $offset: Int!
    $searchParams: ContentSearchParams!
  ) {
    category(input: { id: $categoryId }) {
      id
      searchedContents(limit: $limit, offset: $offset, searchParams: $searchParams) {
        results { content { id ...AppContentInCategory } rank }
      }
    }
  }`,
  [AppContentInCategoryFragment],
);
