import type { ApolloClient } from '@apollo/client';
import { useEffect, useState } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { cachePersistence, client } from './client';

/** The client, once its cache holds what the last run knew. For the app's start only. */
export function useApolloClient() {
  const [readyClient, setReadyClient] = useState<ApolloClient>();

  useEffect(() => {
    cachePersistence
      .restore()
      .catch(recordSilently('Persisting Apollo cache'))
      .finally(() => setReadyClient(client));
  }, []);

  return readyClient;
}
