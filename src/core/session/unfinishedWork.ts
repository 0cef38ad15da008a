import { single } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';

/**
 * What the user was writing when the backend ended their session, or refused it after they had left the
 * page. It waits in memory until the same user opens that page again. Signing out, or in as another user,
 * deletes it.
 */
class UnfinishedWork {
  #owner = '';
  /** For each place in the order in which it was kept: of two drafts, both may have been refused. */
  readonly #byPlace = new Map<string, Map<object, unknown>>();
  readonly #sent = new Map<string, Promise<boolean>>();

  /** @param writer of whom only the latest work counts */
  keep(place: string, work: unknown, writer: object = {}): void {
    this.forgetOthers();
    this.#owner = preferences().get('user_id');
    const waiting = this.#byPlace.get(place) ?? new Map<object, unknown>();
    this.#byPlace.set(place, waiting.set(writer, work));
  }

  find<T>(place: string): T | undefined {
    this.forgetOthers();
    const [first] = this.#byPlace.get(place)?.values() ?? [];
    return first as T | undefined;
  }

  /** The user has the page with this work open again. */
  forget(place: string, found: unknown): void {
    const waiting = this.#byPlace.get(place);
    const [first] = waiting ?? [];
    if (first && first[1] === found) waiting?.delete(first[0]);
  }

  /** What was written there is on its way; the promise tells whether it has been done. */
  send(place: string, isDone: Promise<boolean>): void {
    this.#sent.set(place, isDone);
    void isDone.then(() => {
      if (this.#sent.get(place) === isDone) this.#sent.delete(place);
    });
  }

  /**
   * The outcome of what is being sent from there: true once it was done. Undefined when nothing is on its
   * way.
   */
  sentFrom(place: string): Promise<boolean> | undefined {
    return this.#sent.get(place);
  }

  forgetOthers(): void {
    if (preferences().get('user_id') !== this.#owner) this.#byPlace.clear();
  }
}

export const unfinishedWork = single(() => new UnfinishedWork());
