import type { ApolloClient } from '@apollo/client';
import { useEffect, useState } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import { recordSilently } from '~/core/errors/recordSilently';
import { storage } from '~/platform/storage';

const MARK_KEY = 'lastApolloCacheMigration';

/** A new mark empties the cache of every installed app once: change it when old cached data would harm. */
const CURRENT_MARK = '2021-06-17_1';

async function cleanCacheIfMigration(client: ApolloClient) {
  if ((await storage.getItem(MARK_KEY)) === CURRENT_MARK) return;
  const context = 'Apollo clean cache for migration';
  errorReporting.recordLog('Starting...', { context });
  await client.clearStore();
  await storage.setItem(MARK_KEY, CURRENT_MARK);
  errorReporting.recordLog('Finished...', { context });
}

export function useCacheMigration(client?: ApolloClient) {
  const [finished, setFinished] = useState(false);

  useEffect(() => {
    if (!client) return;
    cleanCacheIfMigration(client)
      .catch(recordSilently('While migrating Apollo Cache'))
      .finally(() => setFinished(true));
  }, [client]);

  return { finished };
}
