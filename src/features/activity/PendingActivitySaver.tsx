import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { onAnswer } from '~/core/client/outbox';
import { ActivityKind } from '~/core/schemaEnums';
import { userSelector } from '~/features/user/userSlice';
import { identity } from '~/platform/identity';
import { LOG_ACTIVE_TIME } from './documents';
import { MyManualActivityTimeModal } from './manualEntry/MyManualActivityTimeModal';
import { useSavePendingActivity } from './useSavePendingActivity';

/** Sends what the server doesn't know yet. */
export function PendingActivitySaver() {
  useSavePendingActivity();
  return <RefusedSessionTime />;
}

/**
 * The server refuses a session's time that was sent later: the user is asked for it, as the session's own button does. The
 * refusal may come before the app knows them.
 */
function RefusedSessionTime() {
  const user = useSelector(userSelector);
  const [refused, setRefused] = useState<{ seconds: number; uid?: string }>();
  useEffect(
    () =>
      onAnswer(LOG_ACTIVE_TIME, ({ variables, error, isRepeated }) => {
        if (!error || !isRepeated) return;
        setRefused({ seconds: variables.activeTimeInSeconds, uid: identity.currentUser?.uid });
      }),
    [],
  );
  if (!refused || !user || refused.uid !== identity.currentUser?.uid) return null;
  return (
    <MyManualActivityTimeModal
      isVisible
      initialActiveTimeInSeconds={refused.seconds}
      forcedActivityKind={ActivityKind.Qrn}
      onClose={() => setRefused(undefined)}
    />
  );
}
