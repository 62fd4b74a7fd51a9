import type { ApolloClient } from '@apollo/client';
import { asyncStorageKeysToClearWhenLoggingOut } from '~/core/persistence/AsyncStorageKey';
import { storage } from '~/platform/storage';
import { CREATEDAT_QUERY } from './documents';

/**
 * A start without an answer from the server lets nobody in, but keeps what it knows of the last user. Whoever signs in
 * or up next must not see it: to be called before the server tells who they are.
 */
export async function forgetLastUser(client: ApolloClient) {
  if (!client.readQuery({ query: CREATEDAT_QUERY })) return;
  await Promise.all([client.cache.reset(), storage.multiRemove(asyncStorageKeysToClearWhenLoggingOut)]);
}
