import { useLingui } from '@lingui/react';
import type { ViewProps } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { BottomSheet } from '~/app/atoms/BottomSheet/BottomSheet';
import { CrossIcon } from '~/app/atoms/icons/interfaceIcons';
import type { Countdown } from '~/core/timers/timer';
import { TimeLeftLabel } from './TimeLeftLabel';

type RestTimeModalProps = {
  isOpened: boolean;
  close: (options?: { withSuccess?: boolean }) => void;
  onLayout: ViewProps['onLayout'];
  timerId: string;
  status?: Countdown['status'];
  pause: () => void;
  resume: () => void;
  addSecondsToTimer: (seconds: number) => void;
};

/** The sheet of a running rest. The page behind it can still be scrolled. */
export function RestTimeModal({
  isOpened,
  close,
  onLayout,
  timerId,
  status,
  pause,
  resume,
  addSecondsToTimer,
}: RestTimeModalProps) {
  const { i18n } = useLingui();
  const { hitSlops } = useTheme();

  function pauseOrResume() {
    if (status === 'PAUSED') {
      resume();
    } else {
      void analytics.logPauseExerciseRestTime();
      pause();
    }
  }

  return (
    <BottomSheet animated isOpened={isOpened} onLayout={onLayout}>
      <Rows>
        <Header>
          <Title accessibilityRole="header">{i18n._('Rest time')}</Title>
          <AppPressable
            accessibilityLabel={i18n._('Close')}
            hitSlop={hitSlops.s4}
            onPress={() => {
              void analytics.logAbortExerciseRestTime();
              close();
            }}
          >
            <CrossIcon size={20} />
          </AppPressable>
        </Header>
        <TimeLeftLabel timerId={timerId} />
        <Buttons>
          <Half>
            <AppButton
              outline
              title={status === 'PAUSED' ? i18n._('Start up') : i18n._('Pause')}
              onPress={pauseOrResume}
            />
          </Half>
          <Half>
            <AppButton
              outline
              title={i18n._('+ 10 sec')}
              onPress={() => {
                void analytics.logAddExerciseRestTime();
                addSecondsToTimer(10);
              }}
            />
          </Half>
        </Buttons>
        <AppButton
          title={i18n._('Finish')}
          testID="rest_time_modal.finish_button"
          onPress={() => {
            void analytics.logEndExerciseRestTime();
            close({ withSuccess: true });
          }}
        />
      </Rows>
    </BottomSheet>
  );
}

const Rows = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  width: 100%;
  max-width: 560px;
  align-self: center;
`;

const Header = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: space-between;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Buttons = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Half = styled.View`
  flex: 1;
`;
