import { lastMutationAt, nextTimestamp } from '#/core/updates/logicalClock';
import type { LastFetch } from './lastFetch';
import { onResume } from './useResume';

/** The kind of view that covers a page. Sheets and dialogs are popups. */
export type CoverKind = 'page' | 'popup';

/** Milliseconds for which data counts as fresh after a popup has closed. */
const FRESH_MS = 30_000;

/** The time during which a page was covered, or the app was in the background. */
interface CoveredPeriod {
  /** Data that was requested before this time is stale. */
  readonly since: number;
  /** Whether the page was covered only by popups. Then its data is only stale after a mutation. */
  readonly isPopupOnly: boolean;
}

const openPageRefetchers = new Set<PageRefetcher>();

/** Refetches the data of all open pages. Covered pages do this when they are shown again. */
export function refetchAllPages(): void {
  for (const page of [...openPageRefetchers]) page.markStale();
}

/**
 * Refetches the stale data of a page in the background when the page is shown again, and when the
 * app resumes or reconnects. All queries of the page register with `add`.
 */
export class PageRefetcher {
  /** Waits for the end of page transitions. Data is refetched only afterwards. */
  waitForTransitions: () => Promise<unknown> = async () => {};
  readonly #fetches = new Map<LastFetch, () => unknown>();
  #cover: CoverKind | undefined;
  #coveredPeriod: CoveredPeriod | undefined;

  add(lastFetch: LastFetch, refetch: () => unknown): () => void {
    this.#fetches.set(lastFetch, refetch);
    return () => this.#fetches.delete(lastFetch);
  }

  /** Must be called when the page opens. The returned function must be called when it closes. */
  open(): () => void {
    openPageRefetchers.add(this);
    const stop = onResume(() => this.markStale());
    return () => {
      openPageRefetchers.delete(this);
      stop();
    };
  }

  /**
   * Must be called when a page or popup covers this page, and with `undefined` when it is visible
   * again.
   */
  setCover(cover: CoverKind | undefined): void {
    if (cover === this.#cover) return;
    this.#cover = cover;
    if (cover) this.#startCoveredPeriod(cover === 'popup');
    else void this.#refetchStale();
  }

  /** Refetches all data of the page, once it is visible. */
  markStale(): void {
    this.#coveredPeriod = { since: nextTimestamp(), isPopupOnly: false };
    void this.#refetchStale();
  }

  async #refetchStale(): Promise<void> {
    await this.waitForTransitions();
    const coveredPeriod = this.#coveredPeriod;
    if (!coveredPeriod || this.#cover || document.hidden) return;
    this.#coveredPeriod = undefined;
    const staleFetches = [...this.#fetches].filter(
      ([lastFetch]) => !isFresh(lastFetch, coveredPeriod),
    );
    for (const [, refetch] of staleFetches) refetch();
  }

  /**
   * Starts a period, or extends the current one: a popup may open first, and then a page above it.
   */
  #startCoveredPeriod(isPopup: boolean): void {
    const { since = nextTimestamp(), isPopupOnly = true } = this.#coveredPeriod ?? {};
    this.#coveredPeriod = { since, isPopupOnly: isPopupOnly && isPopup };
  }
}

/** Whether the data is fresh, or is already being fetched. */
function isFresh(lastFetch: LastFetch, { since, isPopupOnly }: CoveredPeriod): boolean {
  const lastMutation = lastMutationAt();
  if (lastFetch.isInFlight) return lastFetch.sentAt > lastMutation;
  if (lastFetch.age > FRESH_MS) return false;
  if (isPopupOnly) return lastMutation < since || lastFetch.sentAt > lastMutation;
  return lastFetch.sentAt > Math.max(since, lastMutation);
}
