import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { onAnswer } from '~/core/client/outbox';
import { ActivityKind } from '~/core/schemaEnums';
import { userSelector } from '~/features/user/userSlice';
import { LOG_ACTIVE_TIME } from './documents';
import { MyManualActivityTimeModal } from './manualEntry/MyManualActivityTimeModal';
import { useSavePendingActivity } from './useSavePendingActivity';

/** Sends what the server doesn't know yet. */
export function PendingActivitySaver() {
  useSavePendingActivity();
  return <RefusedSessionTime key={useSelector(userSelector)?.id} />;
}

/** The server refuses a session's time that was sent later: the user is asked for it, as the session's own button does. */
function RefusedSessionTime() {
  const [refusedSeconds, setRefusedSeconds] = useState<number>();
  useEffect(
    () =>
      onAnswer(LOG_ACTIVE_TIME, ({ variables, error, isRepeated }) => {
        if (error && isRepeated) setRefusedSeconds(variables.activeTimeInSeconds);
      }),
    [],
  );
  if (refusedSeconds === undefined) return null;
  return (
    <MyManualActivityTimeModal
      isVisible
      initialActiveTimeInSeconds={refusedSeconds}
      forcedActivityKind={ActivityKind.Qrn}
      onClose={() => setRefusedSeconds(undefined)}
    />
  );
}
