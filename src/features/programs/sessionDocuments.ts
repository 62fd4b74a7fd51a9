import { BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import { CategoryNameFragment } from '~/features/catalogue/presentation/documents';
import { BaseVideoFragment } from '~/features/video/documents';

export const SeriesItemFragment = graphql(`
  fragment SeriesItem on ExerciseSeriesItem { id repetitions repetitionsUntilFailure restTimeSeconds }
`);

export type SeriesItem = FragmentOf<typeof SeriesItemFragment>;

/** A session as its own page shows it: a list of videos or, when it has an exercise list, sets of exercises. */
export const SessionFragment = graphql(
  `fragment Session on Session {
    id
    type
    name { id ...BaseTranslation }
    isDone
    videos {
      id
      video {
        id
        ...BaseVideo
        downloadUrl
        content { id isFavorite isDone }
        exerciseTags { id displayName { id ...BaseTranslation } type }
        viewCount
      }
      displayName { id ...BaseTranslation }
    }
    exerciseList {
      id
      exerciseSets {
        id
        name { id ...BaseTranslation }
        exercises {
          id
          tempo { id ...BaseTranslation }
          displayName { id ...BaseTranslation }
          instructions { id ...BaseTranslation }
          video { id exerciseTags { id displayName { id ...BaseTranslation } name type } ...BaseVideo }
          seriesItems { id ...SeriesItem }
        }
        seriesItems { id ...SeriesItem }
      }
    }
  }`,
  [BaseTranslationFragment, BaseVideoFragment, SeriesItemFragment],
);

export type Session = FragmentOf<typeof SessionFragment>;

/** What a session's page knows of the program around it. */
export const SessionProgramFragment = graphql(
  `fragment SessionProgram on Program {
    id
    myEnrollmentStatus
    myProgress { remainingSessionsCount remainingRegularSessionsCount }
    expectedSessionCount
    expectedRegularSessionCount
    isAutonomous
    title { id ...BaseTranslation }
    weeks { id sessions { id type isDone } }
  }`,
  [BaseTranslationFragment],
);

export type SessionProgram = FragmentOf<typeof SessionProgramFragment>;

export const GET_SESSION_BY_ID = graphql(
  `query sessionById($id: ID!, $programId: ID!, $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!) {
    session(id: $id) { id ...Session }
    program(id: $programId) { id ...SessionProgram }
  }`,
  [SessionFragment, SessionProgramFragment],
);

export const GET_SESSION_AND_CATEGORY_BY_ID = graphql(
  `query sessionAndCategoryById(
    $id: ID!
    $programId: ID!
    $categoryId: ID!
    $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!
  ) {
    session(id: $id) { id ...Session }
    program(id: $programId) { id ...SessionProgram }
    category(input: { id: $categoryId }) { id ...CategoryName }
  }`,
  [SessionFragment, SessionProgramFragment, CategoryNameFragment],
);
