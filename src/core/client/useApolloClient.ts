import type { ApolloClient } from '@apollo/client';
import { useEffect, useState } from 'react';
import { handleError } from '~/core/errors/handleError';
import { cachePersistence, client } from './client';

/** The client, once its cache holds what the last run knew. For the app's start only. */
export function useApolloClient() {
  const [readyClient, setReadyClient] = useState<ApolloClient>();

  useEffect(() => {
    cachePersistence
      .restore()
      .catch(error =>
        handleError({ record: { error, context: 'Persisting Apollo cache' }, errorMessageAlreadyShown: true }),
      )
      .finally(() => setReadyClient(client));
  }, []);

  return readyClient;
}
