import { single } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';

/**
 * What the user was writing when the backend ended their session, or refused it after they had left the
 * page. It waits in memory until the same user opens that page again. Signing out, or in as another user,
 * deletes it.
 */
class UnfinishedWork {
  #owner = '';
  readonly #byPlace = new Map<string, unknown>();
  readonly #sent = new Map<string, Promise<boolean>>();

  keep(place: string, work: unknown): void {
    this.forgetOthers();
    this.#owner = preferences().get('user_id');
    this.#byPlace.set(place, work);
  }

  find<T>(place: string): T | undefined {
    this.forgetOthers();
    return this.#byPlace.get(place) as T | undefined;
  }

  /** The user has the page with it open again. */
  forget(place: string): void {
    this.#byPlace.delete(place);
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
