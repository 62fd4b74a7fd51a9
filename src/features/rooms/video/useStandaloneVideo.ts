/*
 * Reads one video by id through Apollo and hands back the query's state with the video taken out
 * of the response. The fragment holds the fields, and the exported type is derived from it, so a
 * field added there reaches the query and its users together.
 */
import { useQuery } from '@apollo/client/react';
import { useEnvironmentContext } from '~/core/EnvironmentContext';
import { BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import { BaseCoachFragment } from '~/features/catalogue/presentation/documents';
import { BaseVideoFragment } from '~/features/video/documents';

/** A video with all that its room shows. */
export const StandaloneVideoFragment = graphql(
  `fragment StandaloneVideoFragment on Video {
    id
    ...BaseVideo
    downloadUrl
    content { id isDone isFavorite displayName { id ...BaseTranslation } }
    mostPopularPrograms { id title { id ...BaseTranslation } }
    exerciseTags { id displayName { id ...BaseTranslation } type }
    coaches { id ...BaseCoach }
    intensityLevel
  }`,
  [BaseVideoFragment, BaseTranslationFragment, BaseCoachFragment],
);

export type StandaloneVideo = FragmentOf<typeof StandaloneVideoFragment>;

export const GET_STANDALONE_VIDEO_BY_ID = graphql(
  `query standaloneVideoById($id: ID!, $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!) {
    video(id: $id) { id ...StandaloneVideoFragment }
  }`,
  [StandaloneVideoFragment],
);

/**
 * An empty id is never sent to the server: the query is skipped just as when the caller asks for
 * it.
 */
export function useStandaloneVideo(id: string, { skip = false } = {}) {
  const { FEATURE_FLAG_SWITCH_VIDEO_QUALITY } = useEnvironmentContext();
  const { data, ...query } = useQuery(GET_STANDALONE_VIDEO_BY_ID, {
    variables: { id, FEATURE_FLAG_SWITCH_VIDEO_QUALITY },
    skip: skip || !id,
  });
  // A null video and one that hasn't arrived both come out as undefined, so callers need loading
  // and error to tell them apart.
  return { ...query, video: data?.video ?? undefined };
}
