import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { graphql, type ResultOf } from '~/core/graphql';

export const GET_FINISHED_PROGRAMS_HISTORY = graphql(
  `query finishedProgramsHistory($input: AllTimeActivityInput, $limit: Int!, $offset: Int!) {
    allTimeActivity(input: $input) {
      id
      finishedProgramsCount
      finishedPrograms(limit: $limit, offset: $offset) {
        program {
          id
          title { id ...BaseTranslation }
          image { id ...BaseImage }
          finisherImage { id ...BaseImage }
          finisherText { id ...BaseTranslation }
        }
        finishCount
        latestFinishDate
      }
    }
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

export type FinishedProgram = ResultOf<
  typeof GET_FINISHED_PROGRAMS_HISTORY
>['allTimeActivity']['finishedPrograms'][number];

export const GET_VIDEOS_SEEN_HISTORY = graphql(
  `query videosSeenHistory($input: SeenVideoActivityHistoryInput!, $limit: Int!, $offset: Int!) {
    me {
      id
      seenVideoActivityHistory(input: $input) {
        seenVideoActivities(limit: $limit, offset: $offset) {
          id
          createdAt
          video { id thumbnailImage { id url } content { id displayName { id ...BaseTranslation } } }
        }
      }
    }
  }`,
  [BaseTranslationFragment],
);

export type SeenVideoActivity = NonNullable<
  ResultOf<typeof GET_VIDEOS_SEEN_HISTORY>['me']
>['seenVideoActivityHistory']['seenVideoActivities'][number];
