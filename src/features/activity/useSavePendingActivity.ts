import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useStore } from 'react-redux';
import { recordSilently } from '~/core/errors/recordSilently';
import { isAuthenticatedSelector } from '~/features/user/userSlice';
import { myActivityCopy } from './myActivityCopy';
import { type PendingActivitiesState, saveActiveTimes, saveSeenVideos } from './savePendingActivities';

/** Sends what waits in the queue, at once and whenever the app comes back to the foreground. */
export function useSavePendingActivity() {
  const client = useApolloClient();
  const store = useStore<PendingActivitiesState>();

  useEffect(() => {
    const tasks = [saveSeenVideos, saveActiveTimes].map(save =>
      unlessRunning(() => save(client, store).catch(recordSilently('useSavePendingActivity'))),
    );
    const run = () => tasks.forEach(task => void task());

    run();
    const subscription = AppState.addEventListener('change', state => state === 'active' && run());
    return () => subscription.remove();
  }, [client, store]);

  // What was being written when the user left may have brought their statistics back.
  useEffect(
    () => () => {
      if (!isAuthenticatedSelector(store.getState())) {
        myActivityCopy.remove().catch(recordSilently('Removing the activity of a user who left'));
      }
    },
    [store],
  );
}

/** A call during another does nothing. */
function unlessRunning(task: () => Promise<void>) {
  let isRunning = false;
  return async () => {
    if (isRunning) return;
    isRunning = true;
    await task();
    isRunning = false;
  };
}
