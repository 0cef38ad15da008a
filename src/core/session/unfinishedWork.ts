import { single } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';

/**
 * What somebody was writing when the backend ended their session. It waits in memory until the same
 * user is back where they wrote it; who signs out, or signs in as somebody else, leaves nothing here.
 */
class UnfinishedWork {
  #owner = '';
  readonly #byPlace = new Map<string, unknown>();

  keep(place: string, work: unknown): void {
    this.forgetOthers();
    this.#owner = preferences().get('user_id');
    this.#byPlace.set(place, work);
  }

  find<T>(place: string): T | undefined {
    this.forgetOthers();
    return this.#byPlace.get(place) as T | undefined;
  }

  /** Its user has it before them again. */
  forget(place: string): void {
    this.#byPlace.delete(place);
  }

  forgetOthers(): void {
    if (preferences().get('user_id') !== this.#owner) this.#byPlace.clear();
  }
}

export const unfinishedWork = single(() => new UnfinishedWork());
