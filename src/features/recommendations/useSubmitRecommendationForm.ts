/*
 * Submits the form's answers and then picks the page to open. The answers come from the shared
 * form state, while the given questions serve to put them into words for analytics. Logging, the
 * onboarding flag and navigation all wait for the mutation to return data.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { isFollowingPostSignUpOnboardingSelector, setIsFollowingPostSignUpOnboarding } from '~/features/user/userSlice';
import { storage } from '~/platform/storage';
import { type RecommendationQuestion, SUBMIT_RECOMMENDATION_FORM_ANSWERS_MUTATION } from './documents';
import { isRecommendationHandled } from './isRecommendationHandled';
import { logRecommendationFormChoices } from './logRecommendationFormChoices';
import { navigateToRecommendations } from './navigateToRecommendations';
import { useChoicesIdsByQuestion } from './recommendationFormState';

/** Sends the answers and leads to what they bring. After a failure they are still there, to be sent again. */
export function useSubmitRecommendationForm(questions: RecommendationQuestion[]) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const store = useStore<Parameters<typeof isFollowingPostSignUpOnboardingSelector>[0]>();
  /** Who comes back from there to change an answer sees them again. */
  const hasOpenedResults = useRef(false);
  const { choicesIdsByQuestion } = useChoicesIdsByQuestion();
  const [submitAnswers] = useChange(SUBMIT_RECOMMENDATION_FORM_ANSWERS_MUTATION);

  const [submit, isLoading] = useLoadingCallback(async () => {
    // A question that was seen but left without picks is sent with an empty list.
    const answers = Object.entries(choicesIdsByQuestion).map(([questionId, choicesIds]) => ({
      questionId,
      choicesIds,
    }));
    const { data } = await submitAnswers({ answers });
    // Stops before anything else is touched, so the answers stay and onboarding is still marked as
    // under way.
    if (!data) return;

    const { recommendations } = data.submitRecommendationFormAnswers;
    void analytics.logRecommendations({ recommendations: recommendations.filter(isRecommendationHandled) });
    void logRecommendationFormChoices(questions, choicesIdsByQuestion);
    // Read from the store at this moment, and before the dispatch below sets the flag to false.
    const isOnboarding = isFollowingPostSignUpOnboardingSelector(store.getState());
    // A failed read counts as not seen, so a storage error cannot stop the navigation.
    const hasSeenResults = await storage
      .getItem(AsyncStorageKey.hasAlreadySeenFormRecommendationsResults)
      .catch(() => null);
    dispatch(setIsFollowingPostSignUpOnboarding(false));
    // Once true, it stays true while the form is mounted. A first submission during onboarding
    // sets it; on a second one `isOnboarding` is false, yet the results page opens again.
    hasOpenedResults.current ||= isOnboarding && !hasSeenResults;
    // Whoever has gone elsewhere meanwhile stays there.
    if (!navigation.isFocused()) return;
    if (hasOpenedResults.current) navigation.navigate('RecommendationFormResults');
    else navigateToRecommendations();
  });

  return { submit, isLoading };
}
