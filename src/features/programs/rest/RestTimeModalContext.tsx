import { useLingui } from '@lingui/react';
import { addSeconds } from 'date-fns';
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { useAskBeforeLeaving } from '~/core/hooks/useAskBeforeLeaving';
import { useCountdownTimer } from '~/core/timers/useCountdownTimer';
import { askToNotifyOfRests, useRestTimeNotification } from '~/notifications/useRestTimeNotification';
import { RestTimeModal } from './RestTimeModal';

const TIMER_ID = 'REST_TIME_MODAL_TIMER_ID';

type Rest = {
  /** The series after which the user rests. */
  seriesItemId: string;
  restTimeSeconds: number;
  /** Runs once, when the time is over or the user finishes it. */
  onRestSuccess: () => void;
};

type RestTimeModalContextValue = {
  isRestTimeModalOpened: boolean;
  /** Px of the page that the sheet covers while it is open. */
  restSheetHeight: number;
  /** Whether the rest after this series is on, paused or not. */
  getTimerIsRunning: (seriesItemId: string) => boolean;
  /** Does nothing during another rest. */
  openRestTimeModal: (rest: Rest) => void;
  closeRestTimeModal: (options?: { withSuccess?: boolean }) => void;
};

const RestTimeModalContext = createContext<RestTimeModalContextValue>({
  isRestTimeModalOpened: false,
  restSheetHeight: 0,
  getTimerIsRunning: () => false,
  openRestTimeModal: () => {},
  closeRestTimeModal: () => {},
});

/** Nothing happens outside an exercise session. */
export const useRestTimeModalContext = () => useContext(RestTimeModalContext);

type RestTimeModalContextProviderProps = {
  /** Then the session's page asks before it is left. */
  isSessionActiveTimeRunning: boolean;
  children: ReactNode;
};

/** Counts the rests between the series of a session, one at a time, in a sheet over the page. */
export function RestTimeModalContextProvider({
  isSessionActiveTimeRunning,
  children,
}: RestTimeModalContextProviderProps) {
  const { i18n } = useLingui();
  const { create, cancel, ...timer } = useCountdownTimer(TIMER_ID, { silent: true, preventBackgroundKill: false });
  const [seriesItemId, setSeriesItemId] = useState<string>();
  const [restSheetHeight, setRestSheetHeight] = useState(0);
  /** Ends at once, so that nothing can end it twice. */
  const rest = useRef<Rest>(undefined);
  const isRestTimeModalOpened = seriesItemId !== undefined;

  const closeRestTimeModal = useCallback(
    ({ withSuccess = false } = {}) => {
      const ended = rest.current;
      if (!ended) return;
      rest.current = undefined;
      setSeriesItemId(undefined);
      cancel();
      if (withSuccess) ended.onRestSuccess();
    },
    [cancel],
  );

  const openRestTimeModal = useCallback(
    (started: Rest) => {
      if (rest.current) return;
      void analytics.logStartExerciseRestTime();
      void askToNotifyOfRests();
      rest.current = started;
      setSeriesItemId(started.seriesItemId);
      create({
        expiryDate: addSeconds(new Date(), started.restTimeSeconds),
        onExpire: () => closeRestTimeModal({ withSuccess: true }),
      });
    },
    [create, closeRestTimeModal],
  );

  useRestTimeNotification(TIMER_ID, timer.status);
  useEffect(() => cancel, [cancel]);
  useAskBeforeLeaving({
    isOn: isRestTimeModalOpened && !isSessionActiveTimeRunning,
    title: i18n._('Leave session?'),
    message: i18n._('If you leave the session, your rest time will be stopped and reset.'),
    stayLabel: i18n._('Cancel'),
    onLeave: cancel,
  });

  const value = useMemo(
    () => ({
      isRestTimeModalOpened,
      restSheetHeight,
      getTimerIsRunning: (id: string) => id === seriesItemId,
      openRestTimeModal,
      closeRestTimeModal,
    }),
    [isRestTimeModalOpened, restSheetHeight, seriesItemId, openRestTimeModal, closeRestTimeModal],
  );

  return (
    <RestTimeModalContext.Provider value={value}>
      {children}
      <RestTimeModal
        isOpened={isRestTimeModalOpened}
        close={closeRestTimeModal}
        onLayout={({ nativeEvent }) => setRestSheetHeight(nativeEvent.layout.height)}
        timerId={TIMER_ID}
        status={timer.status}
        pause={timer.pause}
        resume={timer.resume}
        addSecondsToTimer={timer.addSecondsToTimer}
      />
    </RestTimeModalContext.Provider>
  );
}
