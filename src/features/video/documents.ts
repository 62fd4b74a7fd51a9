import { BaseImageFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';

export const BaseVideoRenditionFragment = graphql(`
  fragment BaseVideoRendition on VideoRendition { id width height signedUrl }
`);

/** What the player needs. Operations that spread it declare `$FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!`. */
export const BaseVideoFragment = graphql(
  `
    fragment BaseVideo on Video {
      id
      mediaId
      youtubeVideoId
      fileUrl
      renditions @include(if: $FEATURE_FLAG_SWITCH_VIDEO_QUALITY) { id ...BaseVideoRendition }
      title
      viewCount
      intensityLevel
      durationInSeconds
      liveStartDate
      thumbnailImage { id ...BaseImage }
    }
  `,
  [BaseVideoRenditionFragment, BaseImageFragment],
);

export type BaseVideo = FragmentOf<typeof BaseVideoFragment>;

export const BasePublicVideoFragment = graphql(
  `
    fragment BasePublicVideo on Video { id ...BaseVideo isPublic }
  `,
  [BaseVideoFragment],
);

export const GET_VIDEO_BY_ID = graphql(
  `
    query videoById($id: ID!, $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!) {
      video(id: $id) { id downloadUrl isPublic ...BaseVideo }
    }
  `,
  [BaseVideoFragment],
);

export const GET_BASE_VIDEO_BY_ID = graphql(
  `
    query baseVideoById($id: ID!, $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!) {
      video(id: $id) { id ...BaseVideo }
    }
  `,
  [BaseVideoFragment],
);

export const GET_BASE_PUBLIC_VIDEO_BY_ID = graphql(
  `
    query basePublicVideoById($id: ID!, $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!) {
      video(id: $id) { id ...BasePublicVideo }
    }
  `,
  [BasePublicVideoFragment],
);
