import { BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import { BaseCoachFragment } from '~/features/catalogue/presentation/documents';
import { BaseVideoFragment } from '../documents';

/**
 * A content with its video, as the video's page shows it. Operations that spread it declare
 * `$FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!`.
 */
export const VideoContentFragment = graphql(
  `fragment Content on Content {
    id
    displayName { id ...BaseTranslation }
    isDone
    isFavorite
    video {
      id
      ...BaseVideo
      downloadUrl
      coaches { id ...BaseCoach }
      exerciseTags { id displayName { id ...BaseTranslation } type }
      mostPopularPrograms { id title { id ...BaseTranslation } }
    }
  }`,
  [BaseTranslationFragment, BaseVideoFragment, BaseCoachFragment],
);

export type DetailedVideo = NonNullable<FragmentOf<typeof VideoContentFragment>['video']>;
