import { useLingui } from '@lingui/react';
import { useCallback, useMemo, useState } from 'react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { AlarmIcon } from '~/app/atoms/icons/interfaceIcons';
import { IngredientsBasketIcon } from '~/app/atoms/icons/kitchenIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { useBottomInset } from '~/app/atoms/PageScrollView/useBottomInset';
import { StepperPages } from '~/app/atoms/StepperPages/StepperPages';
import type { AppRecipe } from '~/features/recipes/documents';
import { IngredientsSubSection } from '~/features/recipes/ingredients/IngredientsSubSection';
import { StepByStepTimerModal } from '~/features/recipes/stepByStep/StepByStepTimerModal';
import { useThirdPartyAppInstallCheckContext } from '~/features/sharing/achievement/instagram';
import { ShareInstagramButton } from '~/features/sharing/achievement/ShareInstagramButton';
import { StepByStepNumberList } from './StepByStepNumberList';
import { StepDetail, useIsNarrow } from './StepDetail';
import { useStepByStepNavigation } from './useStepByStepNavigation';

export function RecipeStepByStepContent({ recipe }: { recipe: AppRecipe }) {
  const { i18n } = useLingui();
  const { id: recipeId, instructionSteps } = recipe;
  const navigation = useStepByStepNavigation({ stepTotalCount: instructionSteps.length, recipeId });
  const { currentStepIndex, currentVisibleStepIndex } = navigation;
  const ingredients = useModal();
  const timers = useTimerModalQueue();

  const pages = useMemo(
    () => instructionSteps.map((step, index) => <StepDetail key={step.id} instructionsStep={step} stepIndex={index} />),
    [instructionSteps],
  );

  const timerStepIndex = timers.first ?? currentVisibleStepIndex;
  // The recipe may have been shortened since.
  const timerStep = instructionSteps.at(timerStepIndex);
  const timerModal = timerStep && (
    <StepByStepTimerModal
      isVisible={timers.first !== undefined}
      onClose={timers.hide}
      recipeId={recipeId}
      step={timerStep}
      stepIndex={timerStepIndex}
      goToStep={() => navigation.onStepPress(timerStepIndex)}
    />
  );
  return (
    <>
      <StepByStepNumberList
        recipe={recipe}
        currentStepIndex={currentStepIndex}
        currentVisibleStepIndex={currentVisibleStepIndex}
        onPress={navigation.onStepPress}
        showStepTimerModal={timers.show}
      />
      <Pages>
        <StepperPages
          ref={navigation.stepsPagesRef}
          currentStepIndex={currentVisibleStepIndex}
          onPageSelected={navigation.onPageSelected}
        >
          {pages}
        </StepperPages>
        <RoundButtons $isNarrow={useIsNarrow()}>
          <IconButton
            size="big"
            variant="secondary"
            accessibilityLabel={i18n._('Ingredients')}
            onPress={ingredients.showModal}
          >
            {icon => <IngredientsBasketIcon {...icon} />}
          </IconButton>
          <IconButton
            size="big"
            variant="secondary"
            accessibilityLabel={i18n._('Timer')}
            onPress={() => timers.show(currentVisibleStepIndex)}
          >
            {icon => <AlarmIcon {...icon} />}
          </IconButton>
        </RoundButtons>
      </Pages>
      <NavigationArea $bottomInset={useBottomInset()}>
        {currentVisibleStepIndex === currentStepIndex && (
          <StepByStepNavigationButtons
            isLast={navigation.isLastStep}
            onNextPress={navigation.onNextPress}
            onFinishPress={navigation.onFinishPress}
          />
        )}
      </NavigationArea>
      <ModalWithTitle
        title={i18n._('Ingredients')}
        visible={ingredients.isModalVisible}
        onRequestClose={ingredients.hideModal}
      >
        <IngredientList>
          <IngredientsSubSection
            recipe={recipe}
            isServingSettingsReadOnly
            containerStyle={{ paddingTop: 0, paddingBottom: 0 }}
          />
        </IngredientList>
        {/* iOS opens a dialog over another one only from within. */}
        {ingredients.isModalVisible && timerModal}
      </ModalWithTitle>
      {!ingredients.isModalVisible && timerModal}
    </>
  );
}

/** Timers that end together show one after the other. */
function useTimerModalQueue() {
  const [queue, setQueue] = useState<number[]>([]);
  return {
    first: queue.at(0),
    /** One that ends while its dialog is open stays where it is. */
    show: useCallback(
      (stepIndex: number) => setQueue(indexes => (indexes.includes(stepIndex) ? indexes : [...indexes, stepIndex])),
      [],
    ),
    hide: useCallback(() => setQueue(([, ...others]) => others), []),
  };
}

type StepByStepNavigationButtonsProps = {
  isLast: boolean;
  onNextPress: () => void;
  onFinishPress: (shouldDisplayShareBottomSheet: boolean) => void;
};

function StepByStepNavigationButtons({ isLast, onNextPress, onFinishPress }: StepByStepNavigationButtonsProps) {
  const { i18n } = useLingui();
  const { isInstagramAppInstalled, isInstagramAppCheckLoading } = useThirdPartyAppInstallCheckContext();
  if (!isLast) return <AppButton title={i18n._('Validate')} onPress={onNextPress} />;
  return (
    <>
      {isInstagramAppInstalled && !isInstagramAppCheckLoading && (
        <ShareInstagramButton shareType="recipe" onPress={() => onFinishPress(true)} />
      )}
      <AppButton title={i18n._('Finish')} onPress={() => onFinishPress(false)} />
    </>
  );
}

const Pages = styled.View`
  flex: 1;
`;

const RoundButtons = styled.View<{ $isNarrow: boolean }>`
  ${({ $isNarrow }) => ($isNarrow ? 'flex-direction: row; align-self: flex-end;' : 'position: absolute; right: 0; bottom: 0;')}
  gap: ${({ theme }) => theme.margins.x4}px;
  margin: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px;
`;

const NavigationArea = styled.View<{ $bottomInset: number }>`
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: 0 ${({ theme }) => theme.margins.x4}px ${({ theme, $bottomInset }) => theme.margins.x4 + $bottomInset}px;
`;

const IngredientList = styled.View`
  width: 100%;
`;
