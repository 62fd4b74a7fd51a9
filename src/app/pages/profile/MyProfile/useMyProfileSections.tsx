import { useApolloClient } from '@apollo/client/react';
import type { ListSection } from '~/app/atoms/ListViewability/useFlatListItemsViewability';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { usePersistedState } from '~/core/persistence/usePersistedState';
import { promiseAllSettled } from '~/core/utils/promises';
import { GET_GLOBAL_ACTIVITY } from '~/features/activity/documents';
import { MyActivitySection } from '~/features/activity/myActivity/MyActivitySection';
import { useMyActivitySection } from '~/features/activity/useMyActivitySection';
import { MyEvolutionSection } from '~/features/body/MyEvolutionSection';
import { refetchMyEvolution } from '~/features/body/useMyEvolutionData';
import { MyTransformationSection } from '~/features/photos/MyTransformationSection';
import { refetchMyTransformationPhotos } from '~/features/photos/useMyTransformationPhotos';
import { GET_ME } from '~/features/profile/documents';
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

  // The client tells of what fails.
  const [onRefresh, refreshing] = useLoadingCallback(() =>
    promiseAllSettled<unknown>([
      refetchActivityData(),
      refetchMyEvolution(client),
      refetchMyTransformationPhotos(client),
      // The queries on screen themselves: one that has failed would not notice an answer to another.
      client.refetchQueries({ include: [GET_ME, GET_GLOBAL_ACTIVITY] }),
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
    {
      key: 'MyEvolutionSection',
      render: isOnScreen => <MyEvolutionSection isViewableOnScreen={isOnScreen} />,
    },
    {
      key: 'MyTransformationSection',
      render: isOnScreen => <MyTransformationSection isViewableOnScreen={isOnScreen} />,
    },
  ];
  return { sections, onRefresh, refreshing };
}
