/*
 * Loads the form's questions and narrows them twice: first to the choices meant for the user's
 * gender, then to the questions that the answers so far call for. The second step follows the
 * shared answers, so the list can change with a press and no new request.
 */
import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useMemo } from 'react';
import { Gender } from '~/core/schemaEnums';
import { adaptFromData } from './answerRules';
import { GET_RECOMMENDATION_FORM_QUESTIONS } from './documents';
import { useEnabledQuestions } from './recommendationFormState';

/** Says that the server answered, but has nothing to ask this user. */
export const NO_RECOMMENDATION_QUESTION_ERROR = new Error('No recommendation question');

export function useRecommendationFormQuestions({ gender }: { gender: Gender | null | undefined }) {
  const { data, loading, error, refetch, networkStatus } = useQuery(GET_RECOMMENDATION_FORM_QUESTIONS, {
    variables: { isMale: gender === Gender.Male, includeAppFields: true },
  });
  const questions = useMemo(() => data && adaptFromData(data.recommendationFormQuestions, gender), [data, gender]);
  const recommendationQuestions = useEnabledQuestions(questions);
  // Without data the length is undefined, so a failed request keeps its own error.
  const hasNoQuestion = recommendationQuestions?.length === 0 && !loading;

  return {
    recommendationQuestions,
    recommendationFormError: hasNoQuestion ? NO_RECOMMENDATION_QUESTION_ERROR : error,
    refetch,
    isRefetching: networkStatus === NetworkStatus.refetch,
  };
}
