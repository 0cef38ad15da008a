/** A list or a page that shows things of one kind. */
export interface Follower<T> {
  /** Something is known anew of the thing with this id, if it shows here. */
  change(id: string, change: (thing: T) => T): void;
  /** The thing with this id is gone. */
  remove(id: string): void;
  /** There is something new, or something has moved: only the service knows where it belongs. */
  reload(): Promise<unknown>;
}

/**
 * How news of one kind of thing travels. Posts, groups and people show in many places at once; whoever
 * learns something new says so here, and every place that shows the thing follows without loading again:
 *
 *     export const postUpdates = new Updates<PostDetailsEntity>(({ postId }) => postId);
 *
 *     pagedList(getFeeds, { follows: postUpdates });
 *     postUpdates.change(postId, (post) => post.copyWith({ isReported: true }));
 */
export class Updates<T> {
  /** Nobody says goodbye: what no page holds any more has simply gone. */
  #followers: readonly WeakRef<Follower<T>>[] = [];

  constructor(readonly idOf: (thing: T) => string) {}

  follow(follower: Follower<T>): void {
    this.#followers = [...this.#followers, new WeakRef(follower)];
  }

  change(id: string, change: (thing: T) => T): void {
    for (const follower of this.#present()) follower.change(id, change);
  }

  remove(id: string): void {
    for (const follower of this.#present()) follower.remove(id);
  }

  /** Nobody has asked for it: a place that can't load anew keeps what it shows. */
  reload(): void {
    for (const follower of this.#present()) follower.reload().catch(() => {});
  }

  #present(): readonly Follower<T>[] {
    this.#followers = this.#followers.filter((reference) => reference.deref());
    return this.#followers.flatMap((reference) => reference.deref() ?? []);
  }
}
