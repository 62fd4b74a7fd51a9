import { useQuery } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import { onNextChance } from '~/core/client/onNextChance';
import { GET_MY_PROFILE_PICTURE } from './documents';

/** For a moment, each new attempt shows neither picture. */
const TIME_BETWEEN_ATTEMPTS = 600_000;

/**
 * The user's picture. Give `onLoadError` to the image that shows it: its address may have expired, so the first error
 * asks for a new one. After the second the reader gets no picture, and shows its own, until the next chance.
 */
export function useMyProfilePicture({ skip = false } = {}) {
  const [errorCount, setErrorCount] = useState(0);
  const { data, loading, refetch } = useQuery(GET_MY_PROFILE_PICTURE, {
    fetchPolicy: 'cache-first',
    context: { ignoreExpiredSession: true },
    skip,
  });

  const hasGivenUp = errorCount > 1;
  useEffect(() => (hasGivenUp ? onNextChance(() => setErrorCount(1), TIME_BETWEEN_ATTEMPTS) : undefined), [hasGivenUp]);

  const address = data?.me?.profilePicture?.url;
  // A new one may come after the old one has failed twice.
  useEffect(() => {
    if (address) setErrorCount(count => Math.min(count, 1));
  }, [address]);

  function onLoadError() {
    setErrorCount(count => count + 1);
    // The client reports a failure.
    if (errorCount === 0) refetch().catch(() => undefined);
  }

  return { profilePicture: hasGivenUp ? undefined : data?.me?.profilePicture, loading, refetch, onLoadError };
}
