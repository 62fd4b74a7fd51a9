import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { graphql } from '~/core/graphql';
import { BasePublicVideoFragment } from '~/features/video/documents';

export const GET_PRESENTATION_SLIDES = graphql(
  `
    query getPresentationSlides(
      $marketingVariant: String
      $includeAppFields: Boolean!
      $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!
    ) {
      presentationSlides(marketingVariant: $marketingVariant) {
        id
        title { id ...BaseTranslation }
        description { id ...BaseTranslation }
        image {
          id
          webSquarishUrl @skip(if: $includeAppFields)
          webDetailUrl @skip(if: $includeAppFields)
          ...BaseImage
        }
        appVideo @include(if: $includeAppFields) { id ...BasePublicVideo }
        webVideo @skip(if: $includeAppFields) { id ...BasePublicVideo }
      }
    }
  `,
  [BaseTranslationFragment, BaseImageFragment, BasePublicVideoFragment],
);

export const GET_AVAILABLE_DISCOVERY_SOURCES = graphql(
  `
    query availableDiscoverySources {
      availableDiscoverySources { id displayName { id ...BaseTranslation } }
    }
  `,
  [BaseTranslationFragment],
);

export const SET_MY_DISCOVERY_SOURCES = graphql(`
  mutation setMyDiscoverySources($input: SetMyDiscoverySourcesInput!) {
    setMyDiscoverySources(input: $input) { success }
  }
`);
