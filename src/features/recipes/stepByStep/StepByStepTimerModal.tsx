import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ModalWithKeyboard } from '~/app/atoms/ModalWithKeyboard/ModalWithKeyboard';
import { TimeInput } from '~/app/atoms/TimeInput/TimeInput';
import { TimeRow } from '~/app/atoms/TimeInput/TimeRow';
import type { PartialTimeValues, SetTimeValues } from '~/app/atoms/TimeInput/useTimeInput';
import { getTimeValuesFromSeconds, getTimeValuesInSecond } from '~/core/dates/timeValues';
import { useStateForKey } from '~/core/hooks/useStateForKey';
import { useHasJustChanged } from '~/core/hooks/useValueAtRest';
import { useMultipleTimersContext } from '~/core/timers/MultipleTimersContext';
import { useTimerSeconds } from '~/core/timers/useTimerSeconds';
import { BatterySaverModal } from '~/notifications/BatterySaverModal/BatterySaverModal';
import { useBatterySaverModal } from '~/notifications/BatterySaverModal/useBatterySaverModal';
import { useRecipeStepByStepNotification } from '~/notifications/useRecipeStepByStepNotification';
import type { AppRecipe } from '../documents';
import { useRecipeContext } from '../RecipeContext';
import { type RecipeStepByStepTimer, useRecipeStepByStepTimer } from './useRecipeStepByStepTimer';

const ADDED_SECONDS = 60;
const NARROW_WINDOW = 450;

type StepByStepTimerModalProps = {
  isVisible: boolean;
  onClose: () => void;
  recipeId: string;
  step: AppRecipe['instructionSteps'][number];
  stepIndex: number;
  /** Shows the step on the page. */
  goToStep: () => void;
};

/**
 * Sets the timer of a step, drives it, and tells when it is over. One for all steps: iOS opens no dialog while another one
 * closes, so the next step takes over the open one.
 */
export function StepByStepTimerModal({
  isVisible,
  onClose,
  recipeId,
  step: { id: timerId, title },
  stepIndex,
  goToStep,
}: StepByStepTimerModalProps) {
  const { i18n } = useLingui();
  const { alarm } = useMultipleTimersContext();
  const { servingsNumber } = useRecipeContext();
  const stepTitle = title?.localized;
  const { getExpiryNotification, requestNotificationPermission } = useRecipeStepByStepNotification({
    recipeId,
    currentServings: servingsNumber,
    stepIndex,
    stepTitle,
  });
  const timer = useRecipeStepByStepTimer({
    recipeId,
    timerId,
    beforeCreate: requestNotificationPermission,
    getExpiryNotification,
  });
  const [timeValues, setStepTimeValues] = useStateForKey<string, PartialTimeValues | undefined>(timerId, undefined);
  const setTimeValues: SetTimeValues = update => setStepTimeValues(timerId, update);
  const seconds = getTimeValuesInSecond(timeValues ?? {});
  const { timerStatus, createTimer, cancelTimer } = timer;
  const isFinished = timerStatus === 'FINISHED';
  // The end opens it by itself, under a finger that was busy on the page.
  const hasJustComeUp = useHasJustChanged(isVisible && isFinished);

  function stopAlarm() {
    if (isFinished) alarm.stop();
  }

  function launch() {
    stopAlarm();
    void analytics.logCreateRecipeTimer();
    void createTimer(seconds);
    setTimeValues(undefined);
    onClose();
  }

  function seeStep() {
    stopAlarm();
    goToStep();
    onClose();
    cancelTimer();
  }

  function close() {
    stopAlarm();
    if (!timerStatus || isFinished) setTimeValues(undefined);
    onClose();
    if (isFinished) cancelTimer();
  }

  const timeInput = (
    <TimeInput format="HH:mm:ss" timeValues={timeValues} setTimeValues={setTimeValues} onInputPress={stopAlarm} />
  );
  return (
    <ModalWithKeyboard
      isVisible={isVisible}
      title={
        timerStatus
          ? i18n._('Step {stepDisplayedNumber}', { stepDisplayedNumber: stepIndex + 1 })
          : i18n._('Create a timer')
      }
      contentKey={timerId}
      onClose={close}
      ignoresTouches={hasJustComeUp}
      onPressInContainer={stopAlarm}
    >
      {!timerStatus && (
        <>
          {timeInput}
          <AppButton title={i18n._('Start up')} disabled={seconds === 0} onPress={launch} />
          <BatterySaverQuestion />
        </>
      )}
      {(timerStatus === 'RUNNING' || timerStatus === 'PAUSED') && <RunningTimer timer={timer} stepTitle={stepTitle} />}
      {isFinished && (
        <>
          {timeInput}
          <FinishedTimerButtons>
            <AppButton title={i18n._('Launch')} disabled={seconds === 0} onPress={launch} />
            <AppButton outline title={i18n._('See Step')} onPress={seeStep} />
          </FinishedTimerButtons>
        </>
      )}
    </ModalWithKeyboard>
  );
}

function BatterySaverQuestion() {
  const { isModalOpened, onCancel, onSubmit } = useBatterySaverModal();
  return <BatterySaverModal opened={isModalOpened} onCancel={onCancel} onSubmit={onSubmit} />;
}

function RunningTimer({ timer, stepTitle }: { timer: RecipeStepByStepTimer; stepTitle?: string | null }) {
  const { i18n } = useLingui();
  const { timerId, timerStatus, pauseTimer, resumeTimer, addTimeToTimer, cancelTimer } = timer;
  return (
    <Rows>
      {!!stepTitle && <StepTitle>{stepTitle}</StepTitle>}
      <TimerInProgress timerId={timerId} />
      <Row>
        <Half>
          {timerStatus === 'PAUSED' ? (
            <AppButton title={i18n._('Start up')} onPress={resumeTimer} />
          ) : (
            <AppButton title={i18n._('Pause')} onPress={pauseTimer} />
          )}
        </Half>
        <Half>
          <AppButton title={i18n._('+ 1 min')} onPress={() => addTimeToTimer(ADDED_SECONDS)} />
        </Half>
      </Row>
      <AppButton outline title={i18n._('Remove')} onPress={cancelTimer} />
    </Rows>
  );
}

function TimerInProgress({ timerId }: { timerId: string }) {
  const { i18n } = useLingui();
  const { hours, minutes, seconds } = getTimeValuesFromSeconds(useTimerSeconds({ timerId }) ?? 0);
  const { modal } = useTheme().colors.text;
  const parts = [
    { value: hours, unit: i18n._('h') },
    { value: minutes, unit: i18n._('min') },
    { value: seconds, unit: i18n._('key.abbreviation.seconds') },
  ];
  return (
    <TimeRow
      accessible
      accessibilityRole="timer"
      unitStyle={{ color: modal }}
      parts={parts.map(({ value, unit }) => ({
        unit,
        digits: <Digits allowFontScaling={false}>{value.toString().padStart(2, '0')}</Digits>,
      }))}
    />
  );
}

function FinishedTimerButtons({ children }: { children: [ReactNode, ReactNode] }) {
  const isNarrow = useWindowDimensions().width < NARROW_WINDOW;
  if (isNarrow) return <Rows>{children}</Rows>;
  return (
    <Row>
      <Half>{children[0]}</Half>
      <Half>{children[1]}</Half>
    </Row>
  );
}

const Rows = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Row = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Half = styled.View`
  flex: 1;
`;

const StepTitle = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
  text-align: center;
`;

const Digits = styled(AppText)`
  ${({ theme }) => theme.fonts.digits_XXL.css}
  padding-top: ${({ theme }) => theme.fonts.digits_XXL.fontVerticalOffset ?? 0}px;
  color: ${({ theme }) => theme.colors.text.modal};
  font-variant: tabular-nums;
`;
