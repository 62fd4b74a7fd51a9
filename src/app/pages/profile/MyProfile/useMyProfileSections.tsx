import { useApolloClient } from '@apollo/client/react';
import type { ListSection } from '~/app/atoms/ListViewability/useFlatListItemsViewability';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { usePersistedState } from '~/core/persistence/usePersistedState';
import { promiseAllSettled } from '~/core/utils/promises';
import { GET_GLOBAL_ACTIVITY } from '~/features/activity/documents';
import { MyActivitySection } from '~/features/activity/myActivity/MyActivitySection';
import { useMyActivitySection } from '~/features/activity/useMyActivitySection';
import { MyActivityTipCard } from './MyActivityTipCard';
import { ProfilePictureWithInfos } from './ProfilePictureWithInfos';

/** What the page shows, from the top down, and how all of it is fetched again. */
export function useMyProfileSections() {
  const client = useApolloClient();
  const [lastRefreshDate, setLastRefreshDate, { isPersistedValueLoading }] = usePersistedState<string | null>(
    AsyncStorageKey.myProfileLastRefreshDate,
    null,
  );
  const { refetchActivityData, ...myActivity } = useMyActivitySection({
    onActivityDataRefetch: () => void setLastRefreshDate(new Date().toISOString()),
  });

  const refetchTotals = (input?: { year: number }) =>
    client.query({ query: GET_GLOBAL_ACTIVITY, variables: input && { input }, fetchPolicy: 'network-only' });

  // The client tells of what fails.
  const [onRefresh, refreshing] = useLoadingCallback(() =>
    promiseAllSettled<unknown>([
      refetchActivityData(),
      refetchTotals(),
      refetchTotals({ year: new Date().getFullYear() }),
    ]),
  );

  const sections: ListSection[] = [
    { key: 'ProfilePictureWithInfos', render: () => <ProfilePictureWithInfos /> },
    {
      key: 'MyActivityTipCard',
      render: () => (
        <MyActivityTipCard
          myProfileLastRefreshDate={lastRefreshDate}
          isLoading={isPersistedValueLoading}
          onRefresh={onRefresh}
        />
      ),
    },
    { key: 'MyActivitySection', render: () => <MyActivitySection {...myActivity} /> },
  ];
  return { sections, onRefresh, refreshing };
}
