import {
  applyPatch,
  type Patch,
  recordOptimisticUpdate,
  recordUpdate,
  withNewerUpdates,
} from './inFlightRequest';

/** The callbacks of a view that subscribes to a channel. */
export interface Subscriber {
  /** Some fields of the item with this id have changed. Use `applyPatch`. */
  change?(id: string, patch: object): void;
  remove?(id: string): void;
  /**
   * Something was added or changed, and the new data must be fetched. `changedId` is the id of the
   * changed item, or of the group that contains it. Without it, anything may have changed.
   */
  reload?(changedId?: string): unknown;
}

export interface Channel {
  subscribe(subscriber: Subscriber): () => void;
}

export interface ItemChannel<T> extends Channel {
  idOf(item: T): string;
}

/**
 * Publishes updates of one kind of item, such as posts. The same post is visible in several lists
 * and pages. Each of them subscribes, and shows the update without refetching:
 *
 *     export const postUpdates = new UpdateChannel<PostDetailsEntity, 'postId'>('postId');
 *
 *     usePagedQuery(getFeeds, groupId, { updatedBy: postUpdates });
 *     postUpdates.change(postId, { isReported: true });
 *
 * Pages rarely call `change` themselves, since operations publish their results (`publishUpdates`).
 */
export class UpdateChannel<T, Id extends keyof T = never> {
  readonly #subscribers = new Set<Subscriber>();
  readonly #id: Id | undefined;
  /** Resolves when all subscribers have refetched their data after the last `reload`, or failed. */
  lastReload: Promise<unknown> = Promise.resolve();

  /**
   * @param id the name of the id field. Without it, there is only one item, such as the user's
   * points.
   */
  constructor(id?: Id) {
    this.#id = id;
  }

  idOf(item: Readonly<Record<Id, unknown>>): string {
    return this.#id === undefined ? '' : String(item[this.#id]);
  }

  /** Returns a function that unsubscribes. Components use `useSubscription` instead. */
  subscribe(subscriber: Subscriber): () => void {
    this.#subscribers.add(subscriber);
    return () => this.#subscribers.delete(subscriber);
  }

  /**
   * Publishes new values. For counters, pass a function such as `({ claps }) => …`, since others
   * change them too.
   */
  change(id: string, patch: Patch<T>): void {
    const newPatch = withNewerUpdates(patch, id, this);
    if (!newPatch) return;
    recordUpdate(this.#update(id, newPatch));
    this.#notifySubscribers(id, newPatch);
  }

  /**
   * Shows a change before the backend has confirmed it, and applies it on top of all responses.
   * Call the returned function when the mutation ends. If it has failed, publish the old values
   * afterwards.
   */
  changeOptimistically(id: string, patch: Patch<T>): () => void {
    const stop = recordOptimisticUpdate(this.#update(id, patch));
    this.#notifySubscribers(id, patch);
    return stop;
  }

  remove(id: string): void {
    recordUpdate({ source: this, id, apply: undefined });
    for (const subscriber of this.#subscribers) subscriber.remove?.(id);
  }

  reload(changedId?: string): void {
    this.lastReload = Promise.all(
      Array.from(this.#subscribers, (subscriber) => subscriber.reload?.(changedId)),
    );
  }

  #update(id: string, patch: Patch<T>) {
    return { source: this, id, apply: (item: T) => applyPatch(item, patch) };
  }

  #notifySubscribers(id: string, patch: Patch<T>): void {
    for (const subscriber of this.#subscribers) subscriber.change?.(id, patch);
  }
}
