import { singleton } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { lastMutationAt, nextTimestamp } from '#/core/updates/logicalClock';
import type { Operation } from './operation';

interface CachedQuery {
  readonly sentAt: number;
  readonly response: Promise<unknown>;
  readonly isPrefetch: boolean;
}

/**
 * Milliseconds during which equal queries share a response. A later query is a retry by the user,
 * which must not wait for an older request that hangs.
 */
const DEDUPE_WINDOW_MS = 100;

/** Milliseconds after which an unused prefetched response is dropped as stale. */
const PREFETCH_LIFETIME_MS = 10_000;

/**
 * Deduplicates equal queries that are sent at the same time. A prefetched response goes to the
 * first caller, unless another user has signed in.
 */
class QueryCache {
  readonly #queries = new Map<object, Map<string, CachedQuery>>();

  getOrFetch<I, R, T>(
    operation: Operation<I, R, T>,
    input: I,
    fetch: () => Promise<T>,
    isPrefetch = false,
  ): Promise<T> {
    const key = `${preferences().get('user_id')} ${JSON.stringify(operation.variables?.(input))}`;
    const queries = this.#queries.get(operation) ?? new Map<string, CachedQuery>();
    const cachedQuery = queries.get(key);
    if (cachedQuery?.isPrefetch) queries.delete(key);
    if (cachedQuery && (cachedQuery.isPrefetch || cachedQuery.sentAt > lastMutationAt())) {
      return cachedQuery.response as Promise<T>;
    }
    const query = { sentAt: nextTimestamp(), response: fetch(), isPrefetch };
    this.#queries.set(operation, queries.set(key, query));
    const dropEntry = () => {
      if (queries.get(key) === query) queries.delete(key);
    };
    const timer = setTimeout(dropEntry, isPrefetch ? PREFETCH_LIFETIME_MS : DEDUPE_WINDOW_MS);
    const end = () => {
      clearTimeout(timer);
      dropEntry();
    };
    // A failed prefetch is dropped at once, so that the page sends the query again.
    query.response.then(isPrefetch ? undefined : end, end);
    return query.response;
  }

  /** Drops all responses after the language has changed, since they contain translated texts. */
  clear(): void {
    this.#queries.clear();
  }
}

export const queryCache = singleton(() => new QueryCache());
