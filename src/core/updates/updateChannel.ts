import {
  applyPatch,
  type Patch,
  recordOptimisticUpdate,
  recordUpdate,
  withNewerUpdates,
} from './inFlightRequest';

/** A view that shows things of one kind: a list, a page, a figure. It handles the news that concern it. */
export interface Subscriber {
  /** The thing with this id has new values in these fields (`applyPatch`). */
  change?(id: string, patch: object): void;
  /** The thing with this id is gone. */
  remove?(id: string): void;
  /**
   * Something is new, or has changed in a way that only the backend knows. `changedId` is the id of what it
   * happened to or in; without it, everything may be concerned.
   */
  reload?(changedId?: string): unknown;
}

export interface Channel {
  subscribe(subscriber: Subscriber): () => void;
}

/** The channel that a list or a page of such things follows. */
export interface ItemChannel<T> extends Channel {
  idOf(thing: T): string;
}

/**
 * How news of one kind of thing travels. Posts, groups and people show in many places at once; a change
 * that one place learns of is told here, and all others follow without loading again:
 *
 *     export const postUpdates = new UpdateChannel<PostDetailsEntity, 'postId'>('postId');
 *
 *     usePagedQuery(getFeeds, groupId, { updatedBy: postUpdates });
 *     postUpdates.change(postId, { isReported: true });
 *
 * Mostly that isn't needed: an operation says itself what is known once it has been answered (`publishUpdates`).
 */
export class UpdateChannel<T, Id extends keyof T = never> {
  readonly #subscribers = new Set<Subscriber>();
  readonly #id: Id | undefined;

  /** The field with a thing's id. It is left out where there is only one thing, such as the user's points. */
  constructor(id?: Id) {
    this.#id = id;
  }

  idOf(thing: Readonly<Record<Id, unknown>>): string {
    return this.#id === undefined ? '' : String(thing[this.#id]);
  }

  /** Returns a function that stops this. Views follow with `useSubscription`. */
  subscribe(subscriber: Subscriber): () => void {
    this.#subscribers.add(subscriber);
    return () => this.#subscribers.delete(subscriber);
  }

  /** A count follows from the one that is known, since others change it too: `({ claps }) => …`. */
  change(id: string, patch: Patch<T>): void {
    const now = withNewerUpdates(patch, id, this);
    if (!now) return;
    recordUpdate(this.#update(id, now));
    this.#notifySubscribers(id, now);
  }

  /**
   * Shows a change before the service has made it. No answer takes it back until the returned function is
   * called: once the service has made it, or just before it is told that it hasn't.
   */
  changeOptimistically(id: string, patch: Patch<T>): () => void {
    const end = recordOptimisticUpdate(this.#update(id, patch));
    this.#notifySubscribers(id, patch);
    return end;
  }

  remove(id: string): void {
    recordUpdate({ source: this, id, apply: undefined });
    for (const subscriber of this.#subscribers) subscriber.remove?.(id);
  }

  reload(changedId?: string): void {
    for (const subscriber of this.#subscribers) subscriber.reload?.(changedId);
  }

  #update(id: string, patch: Patch<T>) {
    return { source: this, id, apply: (item: T) => applyPatch(item, patch) };
  }

  #notifySubscribers(id: string, patch: Patch<T>): void {
    for (const subscriber of this.#subscribers) subscriber.change?.(id, patch);
  }
}
