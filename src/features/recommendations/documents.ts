/*
 * Holds the GraphQL documents for the recommendations and their form, and the types taken from
 * them. The query for the recommendations and the mutation that submits the answers spread the
 * same fragment, so a submission brings back all that the list reads. Because the types follow the
 * selections, removing a field here makes the code that reads it fail to compile.
 */
import { BaseImageFragment, BaseTranslationFragment } from '~/core/fragments';
import { type FragmentOf, graphql, type ResultOf } from '~/core/graphql';
import { ProgramFullDescriptionFragment } from '~/features/programs/progressDocuments';

/**
 * Only a `ContentRecommendation` has `content`; another kind arrives with little more than its
 * `id`. That is why readers test for `content` before using it. Each fragment spread in the text
 * must also be in the array below it.
 */
const RecommendationFragment = graphql(
  `fragment Recommendation on Recommendation {
    id
    ... on ContentRecommendation {
      content {
        id
        name
        thumbnailUrl
        displayName { id ...BaseTranslation }
        label { id ...BaseTranslation }
        promotionalLabel { id ...BaseTranslation }
        program {
          id
          ...ProgramFullDescription
          title { id ...BaseTranslation }
          image { id ...BaseImage hasIntegratedText }
          portraitTeaserVideoId
        }
        downloadableFileAsset {
          id
          title { id ...BaseTranslation }
          mainImage { id ...BaseImage hasIntegratedText }
        }
      }
    }
  }`,
  [BaseTranslationFragment, BaseImageFragment, ProgramFullDescriptionFragment],
);

export type Recommendation = FragmentOf<typeof RecommendationFragment>;

/**
 * The flag defaults to false, so a caller that passes no variables gets no
 * `hasAnsweredRecommendationForm`.
 */
export const GET_MY_RECOMMENDATIONS = graphql(
  `query myRecommendations($includeHasAnsweredRecommendationForm: Boolean = false) {
    me {
      id
      recommendations { id ...Recommendation }
      hasAnsweredRecommendationForm @include(if: $includeHasAnsweredRecommendationForm)
    }
  }`,
  [RecommendationFragment],
);

/**
 * `$includeAppFields` is declared by the operation and not here, so any operation that spreads
 * this fragment has to declare it. When true, `lightIcon` has `appDetailUrl` and `darkIcon` comes
 * with its `id` alone.
 */
const ConstantChoiceFragment = graphql(
  `fragment RecommendationFormQuestionConstantChoice on RecommendationFormQuestionConstantChoice {
    id
    displayName { id ...BaseTranslation }
    darkIcon { id webDetailUrl @skip(if: $includeAppFields) }
    lightIcon { id appDetailUrl @include(if: $includeAppFields) webDetailUrl @skip(if: $includeAppFields) }
  }`,
  [BaseTranslationFragment],
);

/**
 * Also needs `$isMale` from the operation. When it is false the two male icons are absent from the
 * result, and the icon lookup falls back to `lightIcon`.
 */
const TagChoiceFragment = graphql(
  `fragment RecommendationFormQuestionTagChoice on RecommendationFormQuestionTagChoice {
    id
    tag {
      id
      displayName { id ...BaseTranslation }
      longDisplayName { id ...BaseTranslation }
      specificGender
      darkIcon { id webDetailUrl @skip(if: $includeAppFields) }
      maleDarkIcon @include(if: $isMale) { id webDetailUrl @skip(if: $includeAppFields) }
      lightIcon { id appDetailUrl @include(if: $includeAppFields) webDetailUrl @skip(if: $includeAppFields) }
      maleLightIcon @include(if: $isMale) {
        id
        appDetailUrl @include(if: $includeAppFields)
        webDetailUrl @skip(if: $includeAppFields)
      }
    }
  }`,
  [BaseTranslationFragment],
);

/**
 * `__typename` is selected because the choices are told apart by it. A type without a fragment
 * here still arrives with its common fields and is filtered out later.
 */
export const GET_RECOMMENDATION_FORM_QUESTIONS = graphql(
  `query getRecommendationFormQuestions($isMale: Boolean!, $includeAppFields: Boolean!) {
    recommendationFormQuestions {
      id
      title { id ...BaseTranslation }
      choices {
        __typename
        id
        analyticsKey
        ...RecommendationFormQuestionConstantChoice
        ...RecommendationFormQuestionTagChoice
        isExclusive
      }
      isRequired
      maxChoices
      enabledIfAnsweredAny { questionId choiceId }
    }
  }`,
  [BaseTranslationFragment, ConstantChoiceFragment, TagChoiceFragment],
);

export type RecommendationQuestion = ResultOf<
  typeof GET_RECOMMENDATION_FORM_QUESTIONS
>['recommendationFormQuestions'][number];
export type RecommendationChoice = RecommendationQuestion['choices'][number];

/** Answers with the user, so that the cache has the new recommendations at once. */
export const SUBMIT_RECOMMENDATION_FORM_ANSWERS_MUTATION = graphql(
  `mutation submitRecommendationFormAnswers($answers: [RecommendationFormQuestionAnswerInput!]!) {
    submitRecommendationFormAnswers(questionAnswers: $answers) {
      id
      hasAnsweredRecommendationForm
      recommendations { id ...Recommendation }
    }
  }`,
  [RecommendationFragment],
);

/**
 * Asks for the user's `id` along with the list, since Apollo by default finds the cached object to
 * update by type name and `id`.
 */
export const DELETE_RECOMMENDATION_FORM_ANSWER = graphql(`
  mutation DeleteRecommendationFormAnswers { deleteRecommendationFormAnswers { id recommendations { id } } }
`);
