import { useNavigation } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { setIsFollowingPostSignUpOnboarding } from '~/features/user/userSlice';
import { type RecommendationQuestion, SUBMIT_RECOMMENDATION_FORM_ANSWERS_MUTATION } from './documents';
import { isRecommendationHandled } from './isRecommendationHandled';
import { logRecommendationFormChoices } from './logRecommendationFormChoices';
import { navigateToRecommendations } from './navigateToRecommendations';
import { useChoicesIdsByQuestion } from './recommendationFormState';

/** Sends the answers and leads to what they bring. After a failure they are still there, to be sent again. */
export function useSubmitRecommendationForm(questions: RecommendationQuestion[]) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { choicesIdsByQuestion } = useChoicesIdsByQuestion();
  const [submitAnswers] = useChange(SUBMIT_RECOMMENDATION_FORM_ANSWERS_MUTATION);

  const [submit, isLoading] = useLoadingCallback(async () => {
    const answers = Object.entries(choicesIdsByQuestion).map(([questionId, choicesIds]) => ({
      questionId,
      choicesIds,
    }));
    const { data } = await submitAnswers({ answers });
    if (!data) return;

    const { recommendations } = data.submitRecommendationFormAnswers;
    void analytics.logRecommendations({ recommendations: recommendations.filter(isRecommendationHandled) });
    void logRecommendationFormChoices(questions, choicesIdsByQuestion);
    dispatch(setIsFollowingPostSignUpOnboarding(false));
    // Whoever has gone elsewhere meanwhile stays there.
    if (navigation.isFocused()) navigateToRecommendations();
  });

  return { submit, isLoading };
}
