import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import { ProgramFullDescriptionFragment } from '../progressDocuments';

/**
 * Every request for the programs to follow asks for so many from the first on: the cache keeps another list for another
 * number.
 */
export const MAX_DISPLAYED_PROGRAMS = 10;

export const firstSubsequentPrograms = { offset: 0, limit: MAX_DISPLAYED_PROGRAMS };

export const RecommendedSubsequentProgramsFragment = graphql(
  `fragment RecommendedSubsequentPrograms on UserRecommendedSubsequentProgram {
    id
    program {
      id
      ...ProgramFullDescription
      title { id ...BaseTranslation }
      image { id hasIntegratedText ...BaseImage }
      portraitTeaserVideoId
      content { id thumbnailUrl promotionalLabel { id ...BaseTranslation } publicationDate }
    }
  }`,
  [BaseTranslationFragment, BaseImageFragment, ProgramFullDescriptionFragment],
);

export type SubsequentProgram = FragmentOf<typeof RecommendedSubsequentProgramsFragment>['program'];

/** The program that the list follows. */
export const UserSubsequentProgramsSourceProgramFragment = graphql(
  `fragment UserSubsequentProgramsSourceProgram on User {
    id
    recommendedSubsequentProgramsSourceProgram { id title { id ...BaseTranslation } }
  }`,
  [BaseTranslationFragment],
);

export const GET_MY_RECOMMENDED_SUBSEQUENT_PROGRAMS = graphql(
  `query GetMyRecommendedSubsequentPrograms($limit: Int!, $offset: Int!) {
    me {
      id
      recommendedSubsequentPrograms(offset: $offset, limit: $limit) { id ...RecommendedSubsequentPrograms }
      ...UserSubsequentProgramsSourceProgram
    }
  }`,
  [RecommendedSubsequentProgramsFragment, UserSubsequentProgramsSourceProgramFragment],
);

export const GET_MY_SUBSEQUENT_PROGRAMS_SOURCE_PROGRAM = graphql(
  `query GetMySubsequentProgramsSourceProgram { me { id ...UserSubsequentProgramsSourceProgram } }`,
  [UserSubsequentProgramsSourceProgramFragment],
);

export const GENERATE_RECOMMENDED_SUBSEQUENT_PROGRAMS = graphql(
  `mutation GenerateRecommendedSubsequentPrograms(
    $input: GenerateRecommendedSubsequentProgramsInput!
    $limit: Int!
    $offset: Int!
  ) {
    generateRecommendedSubsequentPrograms(input: $input) {
      user {
        id
        recommendedSubsequentPrograms(limit: $limit, offset: $offset) { ...RecommendedSubsequentPrograms }
        ...UserSubsequentProgramsSourceProgram
      }
    }
  }`,
  [RecommendedSubsequentProgramsFragment, UserSubsequentProgramsSourceProgramFragment],
);

export const DELETE_ALL_MY_RECOMMENDED_SUBSEQUENT_PROGRAMS = graphql(
  `mutation DeleteAllRecommendedSubsequentPrograms($limit: Int!, $offset: Int!) {
    deleteAllRecommendedSubsequentPrograms {
      user {
        id
        recommendedSubsequentPrograms(limit: $limit, offset: $offset) { id ...RecommendedSubsequentPrograms }
        ...UserSubsequentProgramsSourceProgram
      }
    }
  }`,
  [RecommendedSubsequentProgramsFragment, UserSubsequentProgramsSourceProgramFragment],
);
