/*
 * Holds the two queries for a video's content, one with and one without its category, so that a
 * page opened without a category id need not send one.
 */
import { graphql } from '~/core/graphql';
import { CategoryNameFragment } from '~/features/catalogue/presentation/documents';
import { VideoContentFragment } from '~/features/video/details/documents';

export const GET_CONTENT_WITH_VIDEO_BY_ID = graphql(
  `query ContentWithVideoById($id: ID!, $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!) {
    content(id: $id) { id ...Content }
  }`,
  [VideoContentFragment],
);

/**
 * Both parts come in one request, so the video and the category's name arrive together.
 */
export const GET_CONTENT_WITH_VIDEO_AND_CATEGORY_BY_ID = graphql(
  `query ContentWithVideoAndCategoryById($id: ID!, $categoryId: ID!, $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!) {
    content(id: $id) { id ...Content }
    category(input: { id: $categoryId }) { id ...CategoryName }
  }`,
  [VideoContentFragment, CategoryNameFragment],
);
