import { useQuery } from '@apollo/client/react';
import { useState } from 'react';
import { GET_MY_PROFILE_PICTURE } from './documents';

/**
 * The user's picture. Give `onLoadError` to the image that shows it: its address may have expired, so the first error
 * asks for a new one. After the second the reader gets no picture any more, and shows its own.
 */
export function useMyProfilePicture({ skip = false } = {}) {
  const [errorCount, setErrorCount] = useState(0);
  const { data, loading, refetch } = useQuery(GET_MY_PROFILE_PICTURE, {
    fetchPolicy: 'cache-first',
    context: { ignoreExpiredSession: true },
    skip,
  });

  function onLoadError() {
    setErrorCount(count => count + 1);
    // The client reports a failure.
    if (errorCount === 0) refetch().catch(() => undefined);
  }

  return { profilePicture: errorCount < 2 ? data?.me?.profilePicture : undefined, loading, refetch, onLoadError };
}
