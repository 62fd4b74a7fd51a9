import type { OperationVariables, Unmasked } from '@apollo/client';
import { type Cache, InMemoryCache } from '@apollo/client/cache';
import { getBaseCacheConfig } from './cacheConfig';
import { wholeList } from './pagination';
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

  /**
   * While a query loads, the client library takes what an optimistic change has brought of it for all of its data, and
   * hands that to the screen. So a query sees optimistic changes only when nothing of it is missing.
   */
  override diff<Data, Variables extends OperationVariables>(
    options: Cache.DiffOptions<Data, Variables>,
  ): Cache.InternalDiffResultWithDataState<Data>;
  override diff(options: Cache.DiffOptions): Cache.DiffResult<unknown> {
    const diff = super.diff(options);
    const isOfFragment = options.id !== undefined;
    return diff.complete || !options.optimistic || isOfFragment ? diff : super.diff({ ...options, optimistic: false });
  }

  override updateQuery<Data = unknown, Variables extends OperationVariables = OperationVariables>(
    options: Cache.UpdateQueryOptions<Data, Variables>,
    update: (data: Unmasked<Data> | null) => Unmasked<Data> | null | undefined,
  ) {
    return super.updateQuery<Data, Variables>({ ...options, extensions: wholeList }, update);
  }

  // Every change ends here, also while nothing watches the cache.
  protected override broadcastWatches(...options: Parameters<InMemoryCache['broadcastWatches']>) {
    super.broadcastWatches(...options);
    this.listener?.();
  }
}
