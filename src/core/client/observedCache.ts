import type { OperationVariables } from '@apollo/client';
import { type Cache, InMemoryCache } from '@apollo/client/cache';
import { getBaseCacheConfig } from './cacheConfig';
import { requireTypenames } from './requireTypenames';

/** The normalised cache of the server's answers. It tells when it has changed, so that its stored copy can follow. */
export class ObservedCache extends InMemoryCache {
  private listener?: () => void;

  constructor() {
    super(getBaseCacheConfig());
  }

  onChange(listener: () => void) {
    this.listener = listener;
  }

  /** Answers are empty while the user is being logged out: there is nothing to write, and nothing missing. */
  override write<Data, Variables extends OperationVariables>(options: Cache.WriteOptions<Data, Variables>) {
    if (!options.result) return undefined;
    if (__DEV__) requireTypenames(options.query, options.result);
    return super.write(options);
  }

  // Every change ends here, also while nothing watches the cache.
  protected override broadcastWatches(...options: Parameters<InMemoryCache['broadcastWatches']>) {
    super.broadcastWatches(...options);
    this.listener?.();
  }
}
