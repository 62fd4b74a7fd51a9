import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';

/** The facts that a program's card shows. */
export const ProgramFullDescriptionFragment = graphql(
  `fragment ProgramFullDescription on Program {
    id
    sessionsDuration { id ...BaseTranslation }
    intensity { id ...BaseTranslation }
    duration { id ...BaseTranslation }
    bodyZones { id ...BaseTranslation }
    macroObjectives { id displayName { id ...BaseTranslation } }
    requiredTools { id displayName { id ...BaseTranslation } }
  }`,
  [BaseTranslationFragment],
);

/** How far the user is, and what comes next. */
export const ProgramProgressFragment = graphql(
  `fragment ProgramProgress on Program {
    id
    myProgress {
      remainingSessionsCount
      remainingRegularSessionsCount
      nextSession { id name { id ...BaseTranslation } isDone type }
    }
  }`,
  [BaseTranslationFragment],
);

export type ProgramProgress = FragmentOf<typeof ProgramProgressFragment>['myProgress'];

export const MY_PROGRAM_PROGRESS = graphql(
  `query myProgramProgress($id: ID!) { program(id: $id) { id ...ProgramProgress } }`,
  [ProgramProgressFragment],
);

export const EnrolledProgramsFragment = graphql(
  `fragment EnrolledPrograms on Program {
    __typename
    id
    ...ProgramProgress
    title { id ...BaseTranslation }
    image { id ...BaseImage appListUrl appDetailUrl appListUrlWithoutText hasIntegratedText }
    expectedSessionCount
    expectedRegularSessionCount
    enrolledUserCount @include(if: $includeEnrolledUserCount)
  }`,
  [ProgramProgressFragment, BaseTranslationFragment, BaseImageFragment],
);

export type EnrolledProgram = FragmentOf<typeof EnrolledProgramsFragment>;

/** The programs that the user follows, in pages. */
export const GET_ENROLLED_PROGRAMS = graphql(
  `query myEnrolledPrograms($limit: Int!, $offset: Int!, $includeEnrolledUserCount: Boolean = false) {
    me { __typename id enrolledPrograms(limit: $limit, offset: $offset) { id ...EnrolledPrograms } }
  }`,
  [EnrolledProgramsFragment],
);
