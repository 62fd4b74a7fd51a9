import { useApolloClient } from '@apollo/client/react';
import { useDispatch } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { useOneAtATime } from '~/core/hooks/useOneAtATime';
import { setIsFollowingPostSignUpOnboarding } from '~/features/user/userSlice';
import { type RecommendationQuestion, SUBMIT_RECOMMENDATION_FORM_ANSWERS_MUTATION } from './documents';
import { isRecommendationHandled } from './isRecommendationHandled';
import { logRecommendationFormChoices } from './logRecommendationFormChoices';
import { navigateToRecommendations } from './navigateToRecommendations';
import { useChoicesIdsByQuestion } from './recommendationFormState';

/** Sends the answers and leads to what they bring. After a failure they are still there, to be sent again. */
export function useSubmitRecommendationForm(questions: RecommendationQuestion[]) {
  const client = useApolloClient();
  const dispatch = useDispatch();
  const { choicesIdsByQuestion } = useChoicesIdsByQuestion();
  const { run, isLoading } = useOneAtATime();

  const submit = () =>
    run(async () => {
      const answers = Object.entries(choicesIdsByQuestion).map(([questionId, choicesIds]) => ({
        questionId,
        choicesIds,
      }));
      const { data } = await client.mutate({
        mutation: SUBMIT_RECOMMENDATION_FORM_ANSWERS_MUTATION,
        variables: { answers },
        // A failure has been shown by the client.
        errorPolicy: 'all',
      });
      if (!data) return;

      const { recommendations } = data.submitRecommendationFormAnswers;
      void analytics.logRecommendations({ recommendations: recommendations.filter(isRecommendationHandled) });
      void logRecommendationFormChoices(questions, choicesIdsByQuestion);
      dispatch(setIsFollowingPostSignUpOnboarding(false));
      navigateToRecommendations();
    });

  return { submit, isLoading };
}
