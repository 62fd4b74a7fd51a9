import { useLingui } from '@lingui/react';
import { randomUUID } from 'expo-crypto';
import { useRef, useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { useInlineCalendar } from '~/app/atoms/InlineCalendar/useInlineCalendar';
import type { PartialTimeValues } from '~/app/atoms/TimeInput/useTimeInput';
import { isWithoutAnswer } from '~/core/client/storedRequests';
import { dateService } from '~/core/dates/dateService';
import { getIsTimeMoreThanAllowed, getTimeValuesFromSeconds, getTimeValuesInSecond } from '~/core/dates/timeValues';
import {
  adaptGraphQLError,
  getGraphQLError,
  getStringError,
  MAX_TIME_VALUE_ALLOWED_IN_HOURS,
} from '~/core/errors/errorCatalogue';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { ActivityKind, ActivitySource } from '~/core/schemaEnums';
import { useLogActiveTime } from '../useLogActiveTime';

const DAY_COUNT = 21;

export type AddActivityTimeOptions = {
  onClose: () => void;
  /** Comes after `onClose`. */
  onSuccess?: (activeTimeInSeconds: number) => void;
  /** Filled in for the user, who can change it. */
  initialActiveTimeInSeconds?: number;
  /** The user can't choose another one. */
  forcedActivityKind?: ActivityKind;
  /** What the time was spent on. */
  analyticsLogActiveTimeOptionalParams?: Partial<
    Record<'programId' | 'programName' | 'sessionId' | 'sessionName', string | null>
  >;
};

/** The form that adds active time by hand. It keeps what was entered until it is closed or has succeeded. */
export function useAddActivityTime({
  onClose,
  onSuccess,
  initialActiveTimeInSeconds = 0,
  forcedActivityKind,
  analyticsLogActiveTimeOptionalParams,
}: AddActivityTimeOptions) {
  const { i18n } = useLingui();
  const { logActiveTime } = useLogActiveTime();
  const initialKind = forcedActivityKind ?? ActivityKind.Qrn;
  const today = dateService.getToday();
  const calendar = useInlineCalendar(today, DAY_COUNT);
  const [activeTimeValues, setActiveTimeValues] = useState<PartialTimeValues | undefined>(() => {
    if (initialActiveTimeInSeconds < 60) return undefined;
    const { hours, minutes } = getTimeValuesFromSeconds(initialActiveTimeInSeconds);
    return { hours, minutes };
  });
  const [selectedActivityKind, setSelectedActivityKind] = useState<ActivityKind>(initialKind);
  /** Holds for the time that was refused. */
  const [refusal, setRefusal] = useState<{ message: string; timeValues?: PartialTimeValues }>();
  const [offlineMessage, setOfflineMessage] = useState('');
  const closeCount = useRef(0);
  /** An entry that got no answer may have arrived: as long as it is the same, it is sent as it was. */
  const unanswered = useRef<{ entry: string; date: Date; idempotencyKey: string }>(undefined);

  const activeTimeInSeconds = getTimeValuesInSecond(activeTimeValues ?? {});
  const isTooLong = getIsTimeMoreThanAllowed(activeTimeValues ?? {}, MAX_TIME_VALUE_ALLOWED_IN_HOURS);
  const refusalMessage = refusal?.timeValues === activeTimeValues ? refusal?.message : undefined;
  const limitMessage = isTooLong ? getStringError('TOO_LARGE_ACTIVE_TIME') : refusalMessage;

  function onClearAndClose() {
    closeCount.current += 1;
    unanswered.current = undefined;
    calendar.setInlineCalendarSelectedDate(today);
    setActiveTimeValues(undefined);
    setSelectedActivityKind(initialKind);
    setRefusal(undefined);
    setOfflineMessage('');
    onClose();
  }

  const [onActivityTimeSubmit, isSubmiting] = useLoadingCallback(async () => {
    const calendarDate = calendar.inlineCalendarSelectedDate;
    const closeCountBefore = closeCount.current;
    const isStillOpen = () => closeCount.current === closeCountBefore;
    setOfflineMessage('');
    const entry = JSON.stringify([activeTimeInSeconds, selectedActivityKind, calendarDate]);
    const { date, idempotencyKey } =
      unanswered.current?.entry === entry
        ? unanswered.current
        : { date: dateService.setNowTime(calendarDate), idempotencyKey: randomUUID() };
    unanswered.current = { entry, date, idempotencyKey };

    try {
      await logActiveTime({
        activeTimeInSeconds,
        activitySource: ActivitySource.ManualInput,
        activityKind: selectedActivityKind,
        date,
        idempotencyKey,
      });
    } catch (error) {
      if (!isWithoutAnswer(error)) unanswered.current = undefined;
      const { key, message } = adaptGraphQLError(error);
      const isUnknown = key === 'UNKNOWN';
      // The server has answered, and the client has told the user.
      if (isUnknown && getGraphQLError(error)) return;
      const offline = i18n._('You seem to be offline, check your Internet connection and try again.');
      // The user believes that the time was added.
      if (!isStillOpen()) toast.showError(isUnknown ? offline : message);
      else if (isUnknown) setOfflineMessage(offline);
      else setRefusal({ message, timeValues: activeTimeValues });
      return;
    }
    void analytics.logAddManualActiveTime({
      kind: selectedActivityKind,
      activeTimeInSeconds,
      calendarDate,
      ...analyticsLogActiveTimeOptionalParams,
    });
    if (isStillOpen()) onClearAndClose();
    onSuccess?.(activeTimeInSeconds);
  });

  return {
    ...calendar,
    activeTimeValues,
    setActiveTimeValues,
    selectedActivityKind,
    setSelectedActivityKind,
    onActivityTimeSubmit,
    onClearAndClose,
    isSubmiting,
    errorLabel: limitMessage || offlineMessage,
    canSubmit: !limitMessage && activeTimeInSeconds > 0,
  };
}
