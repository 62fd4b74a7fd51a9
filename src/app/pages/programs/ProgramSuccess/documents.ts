/*
 * Defines the query for a finished program's texts and images, and derives the program's type from
 * it so that both change together.
 */
import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { graphql, type ResultOf } from '~/core/graphql';

export const GET_PROGRAM_SUCCESS_INFO = graphql(
  `query appProgramSuccessInfo($id: ID!) {
    program(id: $id) {
      id
      title { id ...BaseTranslation }
      description { id ...BaseTranslation }
      image { id appDetailUrl ...BaseImage }
      finisherImage { id appDetailUrl ...BaseImage }
      finisherText { id ...BaseTranslation }
    }
  }`,
  [BaseTranslationFragment, BaseImageFragment],
);

/**
 * The query may return null for the program; users of this type have ruled that out.
 */
export type FinishedProgram = NonNullable<ResultOf<typeof GET_PROGRAM_SUCCESS_INFO>['program']>;
