import { useLingui } from '@lingui/react';
import { useEffect, useMemo, useRef, useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { GradientBox } from '~/app/atoms/GradientBox/GradientBox';
import type { PagerHandle } from '~/app/atoms/Pager/Pager';
import { ProgressionBar } from '~/app/atoms/ProgressionBar/ProgressionBar';
import { StepperPages } from '~/app/atoms/StepperPages/StepperPages';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { wait } from '~/core/utils/promises';
import type { RecommendationQuestion } from '~/features/recommendations/documents';
import {
  useIsRecommendationFormValid,
  useRecommendationQuestion,
  useSelectedRecommendationTabIndex,
} from '~/features/recommendations/recommendationFormState';
import { useSubmitRecommendationForm } from '~/features/recommendations/useSubmitRecommendationForm';
import { RecommendationTab } from './RecommendationTab';

/** While a page turns, no button reacts: a double press would skip a question. */
const PAGE_TURN_MS = 500;

/** A page for each question, turned by the buttons that float over them. */
export function RecommendationForm({ recommendationQuestions }: { recommendationQuestions: RecommendationQuestion[] }) {
  const { selectedRecommendationTabIndex, setSelectedRecommendationTabIndex } = useSelectedRecommendationTabIndex();
  const pager = useRef<PagerHandle>(null);
  const [buttonsHeight, setButtonsHeight] = useState(0);
  const scrollContainerStyle = useMemo(() => ({ paddingBottom: buttonsHeight }), [buttonsHeight]);

  // An answer may take away the questions that follow it.
  const lastIndex = recommendationQuestions.length - 1;
  const index = Math.min(selectedRecommendationTabIndex, lastIndex);
  useEffect(() => {
    if (selectedRecommendationTabIndex > lastIndex) pager.current?.setPage(lastIndex);
  }, [selectedRecommendationTabIndex, lastIndex]);

  const [turnTo, isTurning] = useLoadingCallback(async (page: number) => {
    pager.current?.setPage(page);
    await wait(PAGE_TURN_MS);
  });

  const question = recommendationQuestions[index];
  const { markQuestionVisited } = useRecommendationQuestion(question);
  useEffect(markQuestionVisited, [markQuestionVisited]);

  return (
    <>
      <ProgressionBar
        animated
        fillColor={useTheme().colors.background.components.RecoFormProgressionBarFilling}
        progressionValue={(index / recommendationQuestions.length) * 100}
      />
      <StepperPages
        ref={pager}
        currentStepIndex={index}
        scrollEnabled={false}
        onPageSelected={setSelectedRecommendationTabIndex}
      >
        {recommendationQuestions.map(question => (
          <RecommendationTab key={question.id} question={question} scrollContainerStyle={scrollContainerStyle} />
        ))}
      </StepperPages>
      <Buttons
        pointerEvents={isTurning ? 'none' : 'box-none'}
        onLayout={({ nativeEvent }) => setButtonsHeight(nativeEvent.layout.height)}
      >
        <RecommendationFormButtons
          recommendationQuestions={recommendationQuestions}
          index={index}
          scrollToPage={turnTo}
        />
      </Buttons>
    </>
  );
}

type RecommendationFormButtonsProps = {
  recommendationQuestions: RecommendationQuestion[];
  index: number;
  scrollToPage: (index: number) => void;
};

function RecommendationFormButtons({ recommendationQuestions, index, scrollToPage }: RecommendationFormButtonsProps) {
  const { i18n } = useLingui();
  const { canMoveToNextStep } = useRecommendationQuestion(recommendationQuestions[index]);
  const { isRecommendationFormValid } = useIsRecommendationFormValid(recommendationQuestions);
  const { submit, isLoading } = useSubmitRecommendationForm(recommendationQuestions);
  const isLast = index === recommendationQuestions.length - 1;

  // The main button comes last, where it never moves: whoever presses it twice doesn't go back.
  return (
    <>
      {index > 0 && <AppButton title={i18n._('Go back')} outline onPress={() => scrollToPage(index - 1)} />}
      {isLast ? (
        <AppButton
          title={i18n._('Start analyzing')}
          disabled={!isRecommendationFormValid}
          loading={isLoading}
          onPress={submit}
        />
      ) : (
        <AppButton title={i18n._('Next')} disabled={!canMoveToNextStep} onPress={() => scrollToPage(index + 1)} />
      )}
    </>
  );
}

/** Choices that are scrolled below the buttons fade into the page. */
const Buttons = styled(GradientBox).attrs(({ theme: { colors } }) => ({
  colors: [colors.background.components.ReadMoreTransparentGradient, colors.background.page] as const,
  locations: [0, 0.15] as const,
}))`
  position: absolute;
  right: 0;
  bottom: 0;
  left: 0;
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme }) => theme.margins.x8}px ${({ theme }) => theme.margins.x4}px 58px;
`;
