import { assume, type News, tell, upToDate, withNews } from './told';

/** A view that shows things of one kind: a list, a page, a figure. It handles the news that concern it. */
export interface Follower {
  /** The thing with this id has new values in these fields (`withNews`). */
  change?(id: string, news: object): void;
  /** The thing with this id is gone. */
  remove?(id: string): void;
  /**
   * Something is new, or has changed in a way that only the backend knows. `place` is the id of what it
   * happened to or in; without it, everything may be concerned.
   */
  reload?(place?: string): unknown;
}

export interface Channel {
  follow(follower: Follower): () => void;
}

/** The channel that a list or a page of such things follows. */
export interface Followed<T> extends Channel {
  idOf(thing: T): string;
}

/**
 * How news of one kind of thing travels. Posts, groups and people show in many places at once; a change
 * that one place learns of is told here, and all others follow without loading again:
 *
 *     export const postUpdates = new Updates<PostDetailsEntity, 'postId'>('postId');
 *
 *     usePagedQuery(getFeeds, groupId, { follows: postUpdates });
 *     postUpdates.change(postId, { isReported: true });
 *
 * Mostly that isn't needed: an operation says itself what is known once it has been answered (`news`).
 */
export class Updates<T, Id extends keyof T = never> {
  readonly #followers = new Set<Follower>();
  readonly #id: Id | undefined;

  /** The field with a thing's id. It is left out where there is only one thing, such as the user's points. */
  constructor(id?: Id) {
    this.#id = id;
  }

  idOf(thing: Readonly<Record<Id, unknown>>): string {
    return this.#id === undefined ? '' : String(thing[this.#id]);
  }

  /** Returns a function that stops this. Views follow with `useFollow`. */
  follow(follower: Follower): () => void {
    this.#followers.add(follower);
    return () => this.#followers.delete(follower);
  }

  /** A count follows from the one that is known, since others change it too: `({ claps }) => …`. */
  change(id: string, news: News<T>): void {
    const now = upToDate(news, id, this);
    if (!now) return;
    tell(this.#fact(id, now));
    this.#show(id, now);
  }

  /**
   * Shows a change before the service has made it. No answer takes it back until the returned function is
   * called: once the service has made it, or just before it is told that it hasn't.
   */
  assume(id: string, news: News<T>): () => void {
    const end = assume(this.#fact(id, news));
    this.#show(id, news);
    return end;
  }

  remove(id: string): void {
    tell({ by: this, id, change: undefined });
    for (const follower of this.#followers) follower.remove?.(id);
  }

  reload(place?: string): void {
    for (const follower of this.#followers) follower.reload?.(place);
  }

  #fact(id: string, news: News<T>) {
    return { by: this, id, change: (thing: T) => withNews(thing, news) };
  }

  #show(id: string, news: News<T>): void {
    for (const follower of this.#followers) follower.change?.(id, news);
  }
}
