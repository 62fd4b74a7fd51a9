import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { SkipButton } from '~/app/atoms/SkipButton/SkipButton';
import type { RecommendationQuestion } from '~/features/recommendations/documents';
import {
  useResetRecommendationStateOnMount,
  useSelectedRecommendationTabIndex,
} from '~/features/recommendations/recommendationFormState';
import {
  NO_RECOMMENDATION_QUESTION_ERROR,
  useRecommendationFormQuestions,
} from '~/features/recommendations/useRecommendationFormQuestions';
import { myGenderSelector } from '~/features/user/userSlice';
import { useBottomTabNavigatorInitialTab } from '~/navigation/firstScreen/useBottomTabNavigatorInitialTab';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { openTab, reset } from '~/navigation/navigate';
import type { ScreenProps } from '~/navigation/routes';
import { RecommendationForm } from './RecommendationForm';

/** A few questions, one at a time, from which the server recommends programs. */
export function RecommendationFormPage({ route }: ScreenProps<'RecommendationForm'>) {
  useLogVisit({ logVisit: analytics.logMySuggestionsFormVisit, logLeave: analytics.logMySuggestionsFormLeave });
  const gender = useSelector(myGenderSelector);
  const { recommendationQuestions, recommendationFormError, refetch, isRefetching } = useRecommendationFormQuestions({
    gender,
  });
  const { hasReset } = useResetRecommendationStateOnMount();
  useLeaveWithoutQuestions(recommendationFormError === NO_RECOMMENDATION_QUESTION_ERROR);
  const hasQuestions = Boolean(recommendationQuestions?.length);

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      withHeaderBottomShadow
      withQRNLOGO
      headerLeftNode={<HeaderNavigationButton />}
      headerRightNode={
        route.params?.trigger !== 'manual' && <SkipFormButton recommendationQuestions={recommendationQuestions} />
      }
      loading={!recommendationFormError && !(hasQuestions && hasReset)}
    >
      {recommendationQuestions && hasQuestions ? (
        <RecommendationForm recommendationQuestions={recommendationQuestions} />
      ) : (
        <ErrorPage refetch={refetch} isRefetching={isRefetching} />
      )}
    </PageWithHeader>
  );
}

/** With nothing to ask there is nothing to see here. Whoever is elsewhere when that is known leaves on coming back. */
function useLeaveWithoutQuestions(hasNoQuestion: boolean) {
  const isFocused = useIsFocused();
  const { initialRouteName, isLoading } = useBottomTabNavigatorInitialTab();

  useEffect(() => {
    if (hasNoQuestion && isFocused && !isLoading) reset('BottomTabNavigator', { initialRouteName });
  }, [hasNoQuestion, isFocused, isLoading, initialRouteName]);
}

function SkipFormButton({ recommendationQuestions = [] }: { recommendationQuestions?: RecommendationQuestion[] }) {
  const { selectedRecommendationTabIndex } = useSelectedRecommendationTabIndex();
  const question = recommendationQuestions[selectedRecommendationTabIndex];

  function skip() {
    if (question) void analytics.logMySuggestionsFormSkipped({ fromStep: question.title.localized });
    openTab('Training');
  }

  return <SkipButton color={useTheme().colors.text.secondaryOverHeader} onPress={skip} />;
}
