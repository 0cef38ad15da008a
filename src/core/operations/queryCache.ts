import { singleton } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';
import { lastMutationAt, nextTimestamp } from '#/core/updates/logicalClock';
import type { Operation } from './operation';

interface CachedQuery {
  readonly sentAt: number;
  readonly response: Promise<unknown>;
  readonly isPrefetch: boolean;
}

/** In milliseconds. What is asked later, the user has asked for: it must not wait for an older call that hangs. */
const DEDUPE_WINDOW = 100;

/** An answer that was asked for ahead and hasn't been fetched by then is dropped as outdated. */
const PREFETCH_LIFETIME = 10_000;

/**
 * Parts of a page that ask the same at the same time share the answer. What is asked ahead waits for the first
 * who wants to know it, unless another user has signed in by then.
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
    const drop = () => {
      if (queries.get(key) === query) queries.delete(key);
    };
    const timer = setTimeout(drop, isPrefetch ? PREFETCH_LIFETIME : DEDUPE_WINDOW);
    const end = () => {
      clearTimeout(timer);
      drop();
    };
    // After a failure the question is asked anew, as by "Try Again".
    query.response.then(isPrefetch ? undefined : end, end);
    return query.response;
  }

  /** They are in another language than the app by now. */
  clear(): void {
    this.#queries.clear();
  }
}

export const queryCache = singleton(() => new QueryCache());
