import { lastMutationAt, nextTimestamp } from '../updates/logicalClock';
import type { LastFetch } from './lastFetch';
import { onResume } from './useResume';

/** What covers a page: another page, or only a sheet or a dialog. */
export type CoverKind = 'page' | 'popup';

/** How long an answer counts as current, in milliseconds, unless the user has been away. */
const FRESH_MS = 30_000;

interface CoveredPeriod {
  /** What was asked for before it is out of date. */
  readonly since: number;
  /** Only a sheet was open: nothing is out of date unless something was changed in it. */
  readonly isPopupOnly: boolean;
}

const openPageRefetchers = new Set<PageRefetcher>();

/** Loads everything on all open pages again, on covered ones once the user comes back to them. */
export function refetchAllPages(): void {
  for (const page of [...openPageRefetchers]) page.markStale();
}

/**
 * Keeps a page up to date. It knows everything that the page loads (`useRefetch`), and loads it again in
 * the background when the page is back on top, the app back in sight, or the network back. A page out of
 * sight only notes that it is out of date.
 */
export class PageRefetcher {
  /** Ends when the pages and sheets are in their places: nothing is asked for while they move. */
  waitForTransitions: () => Promise<unknown> = async () => {};
  readonly #fetches = new Map<LastFetch, () => unknown>();
  #cover: CoverKind | undefined;
  #coveredPeriod: CoveredPeriod | undefined;

  /** Adds something that the page loads, and how to load it again. Returns a function that takes it out. */
  add(lastFetch: LastFetch, refetch: () => unknown): () => void {
    this.#fetches.set(lastFetch, refetch);
    return () => this.#fetches.delete(lastFetch);
  }

  /** The page is open from now on, until the returned function is called. */
  open(): () => void {
    openPageRefetchers.add(this);
    const stop = onResume(() => this.markStale());
    return () => {
      openPageRefetchers.delete(this);
      stop();
    };
  }

  /** What has opened above the page, or that it is on top again. */
  setCover(cover: CoverKind | undefined): void {
    if (cover === this.#cover) return;
    this.#cover = cover;
    if (cover) this.#startCoveredPeriod(cover === 'popup');
    else void this.#refetchStale();
  }

  /** All that it shows may be out of date. */
  markStale(): void {
    this.#coveredPeriod = { since: nextTimestamp(), isPopupOnly: false };
    void this.#refetchStale();
  }

  async #refetchStale(): Promise<void> {
    await this.waitForTransitions();
    const absence = this.#coveredPeriod;
    if (!absence || this.#cover || document.hidden) return;
    this.#coveredPeriod = undefined;
    const outdated = [...this.#fetches].filter(([lastFetch]) => !isFresh(lastFetch, absence));
    for (const [, refetch] of outdated) refetch();
  }

  /** From the first moment on: a sheet may have opened before the page above it. */
  #startCoveredPeriod(isBrief: boolean): void {
    const { since = nextTimestamp(), isPopupOnly: wasBrief = true } = this.#coveredPeriod ?? {};
    this.#coveredPeriod = { since, isPopupOnly: isBrief && wasBrief };
  }
}

/** An answer that is on its way, or has only just come, is not asked for again. */
function isFresh(lastFetch: LastFetch, { since, isPopupOnly }: CoveredPeriod): boolean {
  const lastMutation = lastMutationAt();
  if (lastFetch.isInFlight) return lastFetch.sentAt > lastMutation;
  if (lastFetch.age > FRESH_MS) return false;
  if (isPopupOnly) return lastMutation < since || lastFetch.sentAt > lastMutation;
  return lastFetch.sentAt > Math.max(since, lastMutation);
}
