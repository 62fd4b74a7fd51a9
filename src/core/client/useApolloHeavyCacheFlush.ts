import type { ApolloClient } from '@apollo/client';
import { differenceInDays } from 'date-fns';
import { useEffect } from 'react';
import { recordSilently } from '~/core/errors/recordSilently';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { usePersistedRef } from '~/core/persistence/usePersistedRef';
import { env } from '~/platform/env';

/** Search results pile up in the cache, one list for each search: every few days they go. */
export function useApolloHeavyCacheFlush(client?: ApolloClient) {
  const lastFlush = usePersistedRef<string | null>(AsyncStorageKey.lastApolloCachePartialFlush, null);

  // At each render: an app may stay open for days.
  useEffect(() => {
    const flushedAt = lastFlush.readOnlyRef.current;
    if (!client || lastFlush.isPersistedValueLoading) return;
    if (flushedAt && differenceInDays(new Date(), flushedAt) < env.APOLLO_HEAVY_CACHE_FLUSH_AFTER_X_DAYS) return;

    const recordError = recordSilently('useApolloHeavyCacheFlush');
    try {
      client.cache.evict({ id: 'ROOT_QUERY', fieldName: 'contentsWithCountAndRank', broadcast: false });
      client.cache.gc();
      lastFlush.setRefValue(new Date().toISOString()).catch(recordError);
    } catch (error) {
      recordError(error);
    }
  });
}
