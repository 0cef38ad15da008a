import type { AppException } from '#/core/failures/appException';
import type { PagePosition } from '#/core/operations/operation';
import { equals } from '#/core/records/equality';
import { type InFlightRequest, trackRequest } from '#/core/updates/inFlightRequest';
import { isAroundLastMutation, nextTimestamp } from '#/core/updates/logicalClock';
import type { PageSource } from './pageSource';
import { removeDuplicates } from './removeDuplicates';

/** Where a partial refetch begins. */
export interface PagesStart<T> {
  readonly position: PagePosition;
  /** The items before the first refetched page. */
  readonly itemsAbove: readonly T[];
}

export class LoadedPages<T> {
  items: readonly T[] = [];
  /**
   * The position of the next page. Always replaced, never mutated, so that `#loadPage` notices a
   * change.
   */
  nextPosition: PagePosition = { page: 0, offset: 0 };
  isComplete = false;
  failure: AppException | undefined;
  pendingPage: Promise<void> | undefined;
  /** Whether other pages have replaced these. Pending responses are then ignored. */
  isDiscarded = false;
  /**
   * Whether the first items may be stale, because only those around the visible items were
   * refetched.
   */
  isStartStale = false;
  /** Whether an item between two pages may be missing, so that the list must be refetched. */
  mayHaveGaps = false;
  /** The loaded items that `isIncluded` hides. */
  #hiddenItems: readonly T[] = [];
  #lastResponseAt = 0;
  #itemsAbove: readonly T[] = [];

  constructor(
    private readonly source: PageSource<T>,
    start?: PagesStart<T>,
  ) {
    if (!start) return;
    this.nextPosition = start.position;
    this.#itemsAbove = start.itemsAbove;
  }

  /** Whether the pages don't begin at the start of the list. */
  get isPartial(): boolean {
    return this.#itemsAbove.length > 0;
  }

  /** Whether `isIncluded` now returns other results than when the items were loaded. */
  get isFilterStale(): boolean {
    const { isIncluded } = this.source;
    return !this.items.every(isIncluded) || this.#hiddenItems.some(isIncluded);
  }

  /** Loads pages until one has new items, or the list is complete. */
  loadMore(): Promise<void> {
    this.pendingPage ??= this.#loadMore().finally(() => {
      this.pendingPage = undefined;
    });
    return this.pendingPage;
  }

  async #loadMore(): Promise<void> {
    for (let emptyPages = 0; !this.isComplete && !this.isDiscarded; ) {
      const hasNewItems = await trackRequest((inFlight) => this.#loadPage(inFlight));
      if (hasNewItems) return;
      if (hasNewItems === false) emptyPages++;
      if (emptyPages === this.source.maxEmptyPages) this.isComplete = true;
    }
  }

  /** Returns whether the page has new items, or `undefined` if it must be loaded again. */
  async #loadPage(inFlight: InFlightRequest): Promise<boolean | undefined> {
    const { nextPosition } = this;
    const data = await this.source.load(nextPosition);
    const { idOf, isIncluded, applyUpdates, outlineOldItems } = this.source;
    this.#lastResponseAt = nextTimestamp();
    // An item above was removed during the request. The page may begin one item too late, depending
    // on which of the two the backend has processed first.
    if (this.nextPosition !== nextPosition) return undefined;
    const items = data.flatMap((item) => applyUpdates(item, inFlight) ?? []);
    // Removed items don't count for the offset, since the following items have moved up in the
    // backend.
    this.nextPosition = {
      page: nextPosition.page + Math.sign(data.length),
      offset: nextPosition.offset + items.length,
      previousItems: data,
    };
    this.isComplete = data.length === 0;
    this.#hiddenItems = [...this.#hiddenItems, ...items.filter((item) => !isIncluded(item))];
    const previousItems = this.items;
    this.items = removeDuplicates(
      [...outlineOldItems(previousItems), ...items.filter(isIncluded)],
      idOf,
    );
    return this.items.length > previousItems.length;
  }

  /**
   * Returns whether the item was found. `mayMove` says that the backend may now sort it further
   * down.
   */
  change(id: unknown, change: (item: T) => T, mayMove = false): boolean {
    const isMatch = this.#matchesId(id);
    if (!this.items.some(isMatch)) return false;
    this.items = this.items.map((item) => (isMatch(item) ? change(item) : item));
    if (mayMove) this.#shiftPosition(1);
    return true;
  }

  /** Removes an item that the backend has removed too. Returns whether it was found. */
  remove(id: unknown): boolean {
    const isMatch = this.#matchesId(id);
    const removedCount = [...this.#itemsAbove, ...this.items].filter(isMatch).length;
    if (removedCount === 0) return false;
    this.#itemsAbove = this.#itemsAbove.filter((item) => !isMatch(item));
    this.items = this.items.filter((item) => !isMatch(item));
    this.#shiftPosition(removedCount);
    return true;
  }

  /**
   * Sets the items of the whole list, after a partial refetch was merged with the current items.
   */
  setMergedItems(items: readonly T[]): void {
    this.items = items;
    this.isStartStale = this.isPartial;
    this.#itemsAbove = [];
  }

  readonly #matchesId = (id: unknown) => (item: T) => equals(this.source.idOf(item), id);

  #shiftPosition(count: number): void {
    this.nextPosition = {
      ...this.nextPosition,
      offset: Math.max(0, this.nextPosition.offset - count),
    };
    // If a page was loaded while the backend was removing the item, it may have begun one item too
    // late.
    this.mayHaveGaps ||= isAroundLastMutation(this.#lastResponseAt);
  }
}
