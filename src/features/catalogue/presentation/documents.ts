import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';

export const BaseCoachFragment = graphql(`
  fragment BaseCoach on Coach { id name thumbnailUrl isGuest mainCategoryId }
`);

export type Coach = FragmentOf<typeof BaseCoachFragment>;

/** The category from which a content was opened. */
export const CategoryNameFragment = graphql(
  `fragment CategoryName on Category {
    id
    displayName { id ...BaseTranslation }
    presentationImage { id ...BaseImage hasIntegratedText }
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

/** What goes with a content. Operations that spread it declare `$includeAppFields: Boolean!` and give it true. */
export const ComplementaryContentFragment = graphql(
  `fragment ComplementaryContent on Content {
    id
    downloadableFileAsset {
      id
      title { id ...BaseTranslation }
      mainImage {
        id
        ...BaseImage
        webDetailUrl @skip(if: $includeAppFields)
        appDetailUrl @include(if: $includeAppFields)
      }
    }
    mealPlan {
      id
      title { id ...BaseTranslation }
      mainImage {
        id
        ...BaseImage
        webDetailUrl @skip(if: $includeAppFields)
        appDetailUrl @include(if: $includeAppFields)
      }
    }
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

export type ComplementaryContent = FragmentOf<typeof ComplementaryContentFragment>;
