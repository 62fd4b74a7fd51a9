import { InMemoryCache } from '@apollo/client/cache';
import { getBaseCacheConfig } from './cacheConfig';

/** The normalised cache of the server's answers. It tells when it has changed, so that its stored copy can follow. */
export class ObservedCache extends InMemoryCache {
  private listener?: () => void;

  constructor() {
    super(getBaseCacheConfig());
  }

  onChange(listener: () => void) {
    this.listener = listener;
  }

  // Every change ends here, also while nothing watches the cache.
  protected override broadcastWatches(...options: Parameters<InMemoryCache['broadcastWatches']>) {
    super.broadcastWatches(...options);
    this.listener?.();
  }
}
