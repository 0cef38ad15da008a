import type { LastFetch } from './lastFetch';
import { momentOfLastChange, nextMoment } from './moments';
import { onReturn } from './useReconnect';

/** What covers a page: another page, or only a sheet or a dialog. */
export type Cover = 'page' | 'popup';

/** How long an answer counts as current, in milliseconds, unless the user has been away. */
const FRESH = 30_000;

interface Absence {
  /** What was asked for before it is out of date. */
  readonly since: number;
  /** Only a sheet was open: nothing is out of date unless something was changed in it. */
  readonly isBrief: boolean;
}

const openPages = new Set<Freshness>();

/** Loads everything on all open pages again, on covered ones once the user comes back to them. */
export function refetchEverywhere(): void {
  for (const page of [...openPages]) page.expire();
}

/**
 * Keeps a page up to date. It knows everything that the page loads (`useRefetch`), and loads it again in
 * the background when the page is back on top, the app back in sight, or the network back. A page out of
 * sight only notes that it is out of date.
 */
export class Freshness {
  /** Ends when the pages and sheets are in their places: nothing is asked for while they move. */
  settled: () => Promise<unknown> = async () => {};
  readonly #fetches = new Map<LastFetch, () => unknown>();
  #cover: Cover | undefined;
  #absence: Absence | undefined;

  /** Adds something that the page loads, and how to load it again. Returns a function that takes it out. */
  add(lastFetch: LastFetch, refetch: () => unknown): () => void {
    this.#fetches.set(lastFetch, refetch);
    return () => this.#fetches.delete(lastFetch);
  }

  /** The page is open from now on, until the returned function is called. */
  open(): () => void {
    openPages.add(this);
    const stop = onReturn(() => this.expire());
    return () => {
      openPages.delete(this);
      stop();
    };
  }

  /** What has opened above the page, or that it is on top again. */
  coverWith(cover: Cover | undefined): void {
    if (cover === this.#cover) return;
    this.#cover = cover;
    if (cover) this.#leave(cover === 'popup');
    else void this.#comeBack();
  }

  /** All that it shows may be out of date. */
  expire(): void {
    this.#absence = { since: nextMoment(), isBrief: false };
    void this.#comeBack();
  }

  async #comeBack(): Promise<void> {
    await this.settled();
    const absence = this.#absence;
    if (!absence || this.#cover || document.hidden) return;
    this.#absence = undefined;
    const outdated = [...this.#fetches].filter(([lastFetch]) => !isCurrent(lastFetch, absence));
    for (const [, refetch] of outdated) refetch();
  }

  /** From the first moment on: a sheet may have opened before the page above it. */
  #leave(isBrief: boolean): void {
    const { since = nextMoment(), isBrief: wasBrief = true } = this.#absence ?? {};
    this.#absence = { since, isBrief: isBrief && wasBrief };
  }
}

/** An answer that is on its way, or has only just come, is not asked for again. */
function isCurrent(lastFetch: LastFetch, { since, isBrief }: Absence): boolean {
  const changed = momentOfLastChange();
  if (lastFetch.isUnderWay) return lastFetch.sentAt > changed;
  if (lastFetch.age > FRESH) return false;
  if (isBrief) return changed < since || lastFetch.sentAt > changed;
  return lastFetch.sentAt > Math.max(since, changed);
}
