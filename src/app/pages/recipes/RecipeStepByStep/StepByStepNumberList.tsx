import { useEffect, useEffectEvent, useRef } from 'react';
import { type ScrollView, useWindowDimensions } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable, type AppPressableProps } from '~/app/atoms/AppPressable/AppPressable';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { ProgressPieIcon } from '~/app/atoms/icons/interfaceIcons';
import { NumberIcon } from '~/app/atoms/NumberIcon/NumberIcon';
import { useCountdownTimer } from '~/core/timers/useCountdownTimer';
import { useTimerSeconds } from '~/core/timers/useTimerSeconds';
import { i18n } from '~/core/translations/i18n';
import type { AppRecipe } from '~/features/recipes/documents';
import { useStepByStepTimers } from '~/features/recipes/stepByStep/stepByStepState';

const NUMBER_SIZE = 36;
const GAP = 16;
const PITCH = NUMBER_SIZE + GAP;

type StepByStepNumberListProps = {
  recipe: AppRecipe;
  /** The step to do next. */
  currentStepIndex: number;
  currentVisibleStepIndex: number;
  onPress: (stepIndex: number) => void;
  showStepTimerModal: (stepIndex: number) => void;
};

/** A number for each step, with its timer. */
export function StepByStepNumberList({
  recipe: { id: recipeId, instructionSteps },
  currentVisibleStepIndex,
  onPress,
  ...shared
}: StepByStepNumberListProps) {
  const timers = useStepByStepTimers(recipeId);
  const { width } = useWindowDimensions();
  const scrollRef = useRef<ScrollView>(null);
  const stepCount = instructionSteps.length;

  function scrollToIndex(index: number) {
    const end = Math.max(stepCount * PITCH - width, 0);
    scrollRef.current?.scrollTo({ x: Math.min(Math.max(index * PITCH - width / 2, 0), end), animated: true });
  }
  const followPage = useEffectEvent(scrollToIndex);
  useEffect(() => followPage(currentVisibleStepIndex), [currentVisibleStepIndex]);

  return (
    <Numbers ref={scrollRef} contentContainerStyle={stepCount <= Math.floor(width / PITCH) && centred}>
      {instructionSteps.map((step, index) => (
        <StepHeaderNumber
          key={step.id}
          {...shared}
          step={step}
          stepIndex={index}
          isVisible={index === currentVisibleStepIndex}
          totalDurationInSeconds={timers?.[step.id]?.totalDurationInSeconds}
          onPress={() => {
            scrollToIndex(index);
            onPress(index);
          }}
        />
      ))}
    </Numbers>
  );
}

type StepHeaderNumberProps = {
  step: AppRecipe['instructionSteps'][number];
  stepIndex: number;
  currentStepIndex: number;
  isVisible: boolean;
  totalDurationInSeconds: number | undefined;
  onPress: () => void;
  showStepTimerModal: (stepIndex: number) => void;
};

function StepHeaderNumber({
  step,
  stepIndex,
  currentStepIndex,
  isVisible,
  totalDurationInSeconds,
  onPress,
  showStepTimerModal,
}: StepHeaderNumberProps) {
  const { status: timerStatus } = useCountdownTimer(step.id);
  useEffect(() => {
    if (timerStatus === 'FINISHED') showStepTimerModal(stepIndex);
  }, [timerStatus, stepIndex, showStepTimerModal]);

  return (
    <Place
      accessibilityLabel={i18n._('Step {stepDisplayedNumber}', { stepDisplayedNumber: stepIndex + 1 })}
      aria-current={isVisible ? 'step' : undefined}
      onPress={onPress}
    >
      <Marker $isShown={isVisible} />
      {timerStatus === 'RUNNING' || timerStatus === 'PAUSED' ? (
        <TimerPie timerId={step.id} totalDurationInSeconds={totalDurationInSeconds} />
      ) : (
        <NumberedStepIcon stepNumber={stepIndex + 1} isDone={stepIndex < currentStepIndex} />
      )}
    </Place>
  );
}

/** Fills while the time runs. */
function TimerPie({ timerId, totalDurationInSeconds }: { timerId: string; totalDurationInSeconds?: number }) {
  const { NumberIconDone } = useTheme().colors.background.components;
  const seconds = useTimerSeconds({ timerId });
  const progress = seconds && totalDurationInSeconds ? 1 - seconds / totalDurationInSeconds : 0;
  return <ProgressPieIcon size={NUMBER_SIZE} progressInPortion={progress} color={NumberIconDone} />;
}

function NumberedStepIcon({ stepNumber, isDone }: { stepNumber: number; isDone: boolean }) {
  const { colors, fonts } = useTheme();
  const { NumberIconDone, NumberIconNotDone } = colors.background.components;
  return (
    <NumberIcon
      size={NUMBER_SIZE}
      number={stepNumber}
      style={isDone ? { backgroundColor: NumberIconDone } : { borderWidth: 1.5, borderColor: NumberIconNotDone }}
      textStyle={[
        fonts.title_L.textStyle,
        { color: isDone ? colors.text.components.NumberIconDone : colors.text.overPage },
      ]}
    />
  );
}

const centred = { flexGrow: 1, justifyContent: 'center' } as const;

const Numbers = styled.ScrollView.attrs({ ...horizontalScroll, bounces: false })`
  flex-grow: 0;
`;

const Place = styled(AppPressable)<AppPressableProps>`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
  width: ${PITCH}px;
  padding-bottom: ${({ theme }) => theme.margins.x2}px;
  outline-offset: -3px;
`;

const Marker = styled.View<{ $isShown: boolean }>`
  width: 0;
  height: 0;
  border: 6px solid transparent;
  border-bottom-width: 0;
  border-top-width: 8px;
  border-top-color: ${({ theme, $isShown }) => ($isShown ? theme.colors.text.overPage : 'transparent')};
`;
