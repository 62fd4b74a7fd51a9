import { useState } from 'react';
import { analytics } from '~/analytics/analytics';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import type { ResultOf } from '~/core/graphql';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { CommunicationSubscriptionChannel } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { CHANGE_COMMUNICATION_SUBSCRIPTIONS, type GET_MY_COMMUNICATION_PREFERENCES } from './documents';

/** The mails that the user may choose, as the server has them and with what the user has changed since. */
export function useMyCommunicationSubscriptions(data: ResultOf<typeof GET_MY_COMMUNICATION_PREFERENCES> | undefined) {
  const [changeSubscriptions] = useChange(CHANGE_COMMUNICATION_SUBSCRIPTIONS);
  const [wanted, setWanted] = useState<ReadonlyMap<string, boolean>>(new Map());

  const offered = (data?.me?.communicationSubscriptions.availableSubscriptions ?? []).filter(
    ({ channel, isGlobal }) => channel === CommunicationSubscriptionChannel.Email && isGlobal,
  );
  const changes = [...wanted]
    .filter(([wantedId, value]) => offered.some(({ id, isSubscribed }) => id === wantedId && isSubscribed !== value))
    .map(([id, isSubscribed]) => ({ id, isSubscribed }));

  const [onSave, isSaving] = useLoadingCallback(async () => {
    if (changes.length === 0) return;
    const answer = await changeSubscriptions({ input: { subscriptions: changes } });
    if (!answer.data) return;
    const { changedSubscriptions } = answer.data.changeCommunicationSubscriptions;
    void analytics.logCommunicationSubscriptionsChange(
      changedSubscriptions.map(({ ref, isSubscribed }) => [ref, isSubscribed]),
    );
    // What was changed again in the meantime waits for the next save.
    const isSaved = (wantedId: string, value: boolean) =>
      changes.some(({ id, isSubscribed }) => id === wantedId && isSubscribed === value);
    setWanted(current => new Map([...current].filter(([id, value]) => !isSaved(id, value))));
    toast.showSuccess(i18n._('Preferences updated'));
  });

  return {
    communicationSubscriptions: offered.map(one => ({ ...one, isSubscribed: wanted.get(one.id) ?? one.isSubscribed })),
    changes,
    onChange: (id: string, isSubscribed: boolean) => setWanted(current => new Map(current).set(id, isSubscribed)),
    onSave,
    isSaving,
  };
}
