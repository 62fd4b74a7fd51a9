import { ObservableQuery, type OperationVariables } from '@apollo/client';
import { type Cache, InMemoryCache, type NormalizedCacheObject } from '@apollo/client/cache';
import { getBaseCacheConfig } from './cacheConfig';
import { requireTypenames } from './requireTypenames';

const DOUBT = 'Doubt';

const readsCache = ({ options: { fetchPolicy } }: ObservableQuery) =>
  fetchPolicy === 'cache-first' || fetchPolicy === 'cache-only';

/** The normalised cache of the server's answers. It tells when it has changed, so that its stored copy can follow. */
export class ObservedCache extends InMemoryCache {
  private listener?: () => void;
  private ask?: (query: ObservableQuery) => Promise<unknown>;
  /** The queries that were asked again since there is a doubt. Without one, all that is stored counts. */
  private confirmed?: Set<string>;
  /** What shows before the server has answered: each change is a layer over the answers, the newest one the last. */
  private layers: { id: string; update: (cache: InMemoryCache) => unknown }[] = [];
  private isRelaying = false;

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

  /**
   * When a layer goes, the client library draws those above it anew, but keeps what was read of their old copies: what the
   * server has changed meanwhile would stay hidden. So all are taken off, from the top, and the others laid again: those
   * below, too, as their copies of a list may still hold the row that has just gone.
   */
  override batch<Result>(options: Cache.BatchOptions<InMemoryCache, Result>) {
    const { update, optimistic, removeOptimistic } = options;
    if (typeof optimistic === 'string') this.layers.push({ id: optimistic, update });
    if (!removeOptimistic) return super.batch(options);

    this.isRelaying = true;
    try {
      const result = super.batch({ update, optimistic });
      for (const { id } of [...this.layers].reverse()) super.removeOptimistic(id);
      this.layers = this.layers.filter(({ id }) => id !== removeOptimistic);
      for (const layer of this.layers) super.batch({ update: layer.update, optimistic: layer.id });
      return result;
    } finally {
      this.isRelaying = false;
      this.broadcastWatches(options);
    }
  }

  override removeOptimistic(id: string) {
    if (this.layers.some(layer => layer.id === id)) this.batch({ update() {}, removeOptimistic: id });
  }

  /**
   * What is stored may differ from what the server has by now, or is in another language. It stays to be shown; where a
   * screen would take it without asking, the server is asked once.
   */
  doubt() {
    this.confirmed = new Set();
    this.listener?.();
  }

  onDoubtfulShown(ask: (query: ObservableQuery) => Promise<unknown>) {
    this.ask = ask;
  }

  override watch<Data, Variables extends OperationVariables>(options: Cache.WatchOptions<Data, Variables>) {
    const stop = super.watch(options);
    if (options.watcher instanceof ObservableQuery) void this.confirm(options.watcher);
    return stop;
  }

  private async confirm(query: ObservableQuery) {
    const { confirmed } = this;
    const name = JSON.stringify([query.queryName, query.variables]);
    if (!confirmed || confirmed.has(name) || !readsCache(query)) return;
    // What is missing, the query asks for itself.
    if (!this.diff({ query: query.query, variables: query.variables, optimistic: true }).complete) return;
    if (await this.ask?.(query)) confirmed.add(name);
  }

  /** The stored copy tells of the doubt, too. */
  override extract(optimistic?: boolean): NormalizedCacheObject {
    const entities = super.extract(optimistic);
    return this.confirmed ? { ...entities, [DOUBT]: { confirmed: [...this.confirmed] } } : entities;
  }

  override restore({ [DOUBT]: doubt, ...entities }: NormalizedCacheObject) {
    this.confirmed = doubt && new Set(Array.isArray(doubt.confirmed) ? doubt.confirmed : []);
    this.layers = [];
    return super.restore(entities);
  }

  override reset(options?: Cache.ResetOptions) {
    this.confirmed = undefined;
    this.layers = [];
    return super.reset(options);
  }

  // Every change ends here, also while nothing watches the cache.
  protected override broadcastWatches(...options: Parameters<InMemoryCache['broadcastWatches']>) {
    if (this.isRelaying) return;
    super.broadcastWatches(...options);
    this.listener?.();
  }
}
