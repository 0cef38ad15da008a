import type { AppException } from '#/core/failures/appException';
import type { PagePosition } from '#/core/operations/operation';
import { equals } from '#/core/records/equality';
import { type InFlightRequest, trackRequest } from '#/core/updates/inFlightRequest';
import { isAroundLastMutation, nextTimestamp } from '#/core/updates/logicalClock';
import type { PageSource } from './pageSource';
import { removeDuplicates } from './removeDuplicates';

/** From where on pages are loaded, and what lies above that. */
export interface PagesStart<T> {
  readonly position: PagePosition;
  readonly itemsAbove: readonly T[];
}

/** What was loaded of a list, page by page, with all that has changed in it since. */
export class LoadedPages<T> {
  items: readonly T[] = [];
  /** Where the next page begins; a new object whenever that moves. */
  nextPosition: PagePosition = { page: 0, offset: 0 };
  isComplete = false;
  /** Why the next page hasn't come. */
  failure: AppException | undefined;
  /** The next page, while it is on its way. */
  pendingPage: Promise<void> | undefined;
  /** Others have taken their place: what still comes is of no use. */
  isDiscarded = false;
  /** The first items may be out of date: only those around the user's place were loaded again. */
  isStartStale = false;
  /** Something may be missing between the pages. */
  mayHaveGaps = false;
  #arrivedAt = 0;
  #itemsAbove: readonly T[] = [];

  constructor(
    private readonly source: PageSource<T>,
    start?: PagesStart<T>,
  ) {
    if (!start) return;
    this.nextPosition = start.position;
    this.#itemsAbove = start.itemsAbove;
  }

  /** Whether they don't begin at the start of the list. */
  get isPartial(): boolean {
    return this.#itemsAbove.length > 0;
  }

  /** Loads until there is more to show, or nothing more comes. */
  loadMore(): Promise<void> {
    this.pendingPage ??= this.#loadMore().finally(() => {
      this.pendingPage = undefined;
    });
    return this.pendingPage;
  }

  async #loadMore(): Promise<void> {
    for (let tries = 0; !this.isComplete && !this.isDiscarded; ) {
      const hasMore = await trackRequest((inFlight) => this.#loadPage(inFlight));
      if (hasMore) return;
      if (hasMore === false) tries++;
      if (tries === this.source.maxEmptyPages) this.isComplete = true;
    }
  }

  /** Says whether the page has brought something to show; nothing if it has to be asked for again. */
  async #loadPage(inFlight: InFlightRequest): Promise<boolean | undefined> {
    const { load, idOf, isIncluded, applyUpdates, outlineOldItems } = this.source;
    const { nextPosition } = this;
    const data = await load(nextPosition);
    this.#arrivedAt = nextTimestamp();
    // Something above has gone meanwhile. Whether the service knew that, nobody can say: the page may begin
    // one item too late.
    if (this.nextPosition !== nextPosition) return undefined;
    const items = data.flatMap((item) => applyUpdates(item, inFlight) ?? []);
    // What has gone doesn't count: all that follows it has moved up in the backend's list.
    this.nextPosition = {
      page: nextPosition.page + Math.sign(data.length),
      offset: nextPosition.offset + items.length,
      latest: data,
    };
    this.isComplete = data.length === 0;
    const previousItems = this.items;
    this.items = removeDuplicates(
      [...outlineOldItems(previousItems), ...items.filter(isIncluded)],
      idOf,
    );
    return this.items.length > previousItems.length;
  }

  /** Says whether they have the item. With `mayMove`, what follows it may have moved up in the backend's list. */
  change(id: unknown, change: (item: T) => T, mayMove = false): boolean {
    const isMatch = this.#matchesId(id);
    if (!this.items.some(isMatch)) return false;
    this.items = this.items.map((item) => (isMatch(item) ? change(item) : item));
    if (mayMove) this.#shiftPosition(1);
    return true;
  }

  /** The backend's list has lost the item too: what follows moves up there. Says whether they had it. */
  remove(id: unknown): boolean {
    const isMatch = this.#matchesId(id);
    const removedCount = [...this.#itemsAbove, ...this.items].filter(isMatch).length;
    if (removedCount === 0) return false;
    this.#itemsAbove = this.#itemsAbove.filter((item) => !isMatch(item));
    this.items = this.items.filter((item) => !isMatch(item));
    this.#shiftPosition(removedCount);
    return true;
  }

  /** What lies above them comes from the list whose place they take. */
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
    // A page that came while the service was making this change may have begun one item too late.
    this.mayHaveGaps ||= isAroundLastMutation(this.#arrivedAt);
  }
}
