import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql } from '~/core/graphql';
import {
  BaseCoachFragment,
  CategoryNameFragment,
  ComplementaryContentFragment,
} from '~/features/catalogue/presentation/documents';
import { BaseVideoFragment } from '~/features/video/documents';
import { ProgramProgressFragment } from './progressDocuments';

/** A program as its own page shows it. */
export const ProgramFragment = graphql(
  `fragment Program on Program {
    id
    title { id ...BaseTranslation }
    description { id ...BaseTranslation }
    image { id ...BaseImage appDetailUrl }
    landscapePresentationVideo { id ...BaseVideo }
    presentationImage { id ...BaseImage }
    weeks {
      id
      displayName { id ...BaseTranslation }
      shortDisplayName { id ...BaseTranslation }
      sessions {
        id
        type
        name { id ...BaseTranslation }
        isDone
        exerciseListId
        publicationDate
        videos {
          id
          video {
            id
            thumbnailImage { id ...BaseImage }
            exerciseTags { id displayName { id ...BaseTranslation } name type }
          }
        }
        exerciseList {
          id
          exerciseSets { id exercises { id video { id thumbnailImage { id ...BaseImage } } } }
        }
      }
    }
    duration { id ...BaseTranslation }
    frequency { id ...BaseTranslation }
    sessionsDuration { id ...BaseTranslation }
    intensity { id ...BaseTranslation }
    bodyZones { id ...BaseTranslation }
    macroObjectives { id displayName { id ...BaseTranslation } }
    requiredTools { id displayName { id ...BaseTranslation } }
    optionalTools { id displayName { id ...BaseTranslation } }
    coaches { id ...BaseCoach }
    myEnrollmentStatus
    enrolledUserCount
    expectedSessionCount
    expectedRegularSessionCount
    ...ProgramProgress
    content { id }
    downloadableFileAssetComplementaryContent { ...ComplementaryContent }
    mealPlanComplementaryContents { ...ComplementaryContent }
    portraitTeaserVideo { id ...BaseVideo }
    isAutonomous
  }`,
  [
    BaseTranslationFragment,
    BaseImageFragment,
    BaseVideoFragment,
    BaseCoachFragment,
    ComplementaryContentFragment,
    ProgramProgressFragment,
  ],
);

export type Program = FragmentOf<typeof ProgramFragment>;

export const GET_PROGRAM_BY_ID = graphql(
  `query appProgramById($id: ID!, $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!, $includeAppFields: Boolean = true) {
    program(id: $id) { id ...Program }
  }`,
  [ProgramFragment],
);

export const GET_PROGRAM_AND_CATEGORY_BY_ID = graphql(
  `query appProgramAndCategoryById(
    $id: ID!
    $categoryId: ID!
    $FEATURE_FLAG_SWITCH_VIDEO_QUALITY: Boolean!
    $includeAppFields: Boolean = true
  ) {
    program(id: $id) { id ...Program }
    category(input: { id: $categoryId }) { id ...CategoryName }
  }`,
  [ProgramFragment, CategoryNameFragment],
);
