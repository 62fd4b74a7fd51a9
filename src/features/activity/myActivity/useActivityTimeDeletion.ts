/*
 * Keeps which kind of activity is selected and deletes the time of that kind from a given start
 * date. A deletion goes to the server first; only its answer, which tells how many seconds are
 * gone, changes the cached figures and ends the selection. After a refusal both stay as they were.
 */
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { dateService } from '~/core/dates/dateService';
import { handleError } from '~/core/errors/handleError';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import type { ActivityKind } from '~/core/schemaEnums';
import { DELETE_ACTIVE_TIME } from '../documents';
import { showActiveTimeChanges } from '../showActiveTimeChanges';

/** The kind of activity that the card shows alone, whose time can be deleted day by day. */
export function useActivityTimeDeletion() {
  const client = useApolloClient();
  const [deleteActiveTime] = useChange(DELETE_ACTIVE_TIME);
  const [selectedActivityKind, setSelectedActivityKind] = useState<ActivityKind | null>(null);

  // Pressing the selected kind again deselects it. The updater reads the current value, so the
  // callback never has to change.
  const onPressActivityKind = useCallback(
    (kind: ActivityKind) => setSelectedActivityKind(selected => (selected === kind ? null : kind)),
    [],
  );

  const [onPressDeleteActivityKindTime, isDeleting] = useLoadingCallback(
    async (startDate: string) => {
      if (!selectedActivityKind) return;
      // The kind is the one selected when the callback was made, also after the awaits below,
      // whatever is pressed meanwhile.
      const input = { startDate, activityKind: selectedActivityKind };
      const { data, error } = await deleteActiveTime({ input });
      // Only reports the error. Whether to go on depends on `data`, below.
      if (error) {
        handleError({ record: { error, context: 'When deleting active time' }, errorMessageAlreadyShown: true });
      }
      if (!data) return;

      const { deletedActiveTimeInSeconds: activeTimeInSeconds } = data.deleteActiveTime;
      // The server's figure is subtracted by adding its negative: 3900 deleted seconds become
      // -3900. With 0 there is nothing to correct.
      if (activeTimeInSeconds !== 0) {
        const date = dateService.parseDate(startDate);
        await showActiveTimeChanges(client.cache, [
          { addedTime: -activeTimeInSeconds, date, activityKind: selectedActivityKind },
        ]);
      }
      // Not awaited, so the selection ends without waiting for analytics.
      void analytics.logDeleteActiveTime({ activeTimeInSeconds, kind: selectedActivityKind });
      setSelectedActivityKind(null);
    },
    [client, deleteActiveTime, selectedActivityKind],
  );

  return { selectedActivityKind, onPressActivityKind, onPressDeleteActivityKindTime, isDeleting };
}
