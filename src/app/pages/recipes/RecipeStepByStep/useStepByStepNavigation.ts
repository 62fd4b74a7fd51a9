import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import type { PagerHandle } from '~/app/atoms/Pager/Pager';
import { useBackHandler } from '~/core/hooks/useBackHandler';
import { useDebounce } from '~/core/hooks/useDebounce';
import { useStepProgression } from '~/features/recipes/stepByStep/stepByStepState';
import { removePage } from '~/navigation/callingPage';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';

/** The step that the user has come to, and the step that the page shows, which may be another one. */
export function useStepByStepNavigation({ stepTotalCount, recipeId }: { stepTotalCount: number; recipeId: string }) {
  const navigation = useNavigation();
  const { stepProgression, setStepProgression, resetStepProgression } = useStepProgression(recipeId);
  // The recipe may have been shortened since.
  const currentStepIndex = Math.min(stepProgression?.stepIndex ?? 0, stepTotalCount - 1);
  const [currentVisibleStepIndex, setCurrentVisibleStepIndex] = useState(currentStepIndex);
  const stepsPagesRef = useRef<PagerHandle>(null);

  const showStep = useCallback((index: number) => {
    stepsPagesRef.current?.setPage(index);
    setCurrentVisibleStepIndex(index);
  }, []);

  const validateStep = useCallback(() => {
    setStepProgression(currentStepIndex + 1);
    showStep(currentStepIndex + 1);
  }, [currentStepIndex, setStepProgression, showStep]);

  function returnToRecipe(shouldDisplayShareBottomSheet: boolean) {
    navigate('Recipe', { id: recipeId, pageContext: NavigationTabRef.Nutrition, shouldDisplayShareBottomSheet });
    // It still lies below when the recipe's page wasn't open.
    removePage(navigation);
  }

  useBackHandler(() => {
    if (!navigation.isFocused()) return false;
    if (currentStepIndex === 0) returnToRecipe(false);
    else showStep(currentStepIndex - 1);
    return true;
  });

  return {
    isLastStep: currentStepIndex === stepTotalCount - 1,
    currentStepIndex,
    currentVisibleStepIndex,
    stepsPagesRef,
    /** A double press validates one step. */
    onNextPress: useDebounce(validateStep, 200),
    onStepPress: showStep,
    onPageSelected: setCurrentVisibleStepIndex,
    onFinishPress(shouldDisplayShareBottomSheet: boolean) {
      returnToRecipe(shouldDisplayShareBottomSheet);
      resetStepProgression();
    },
  };
}
