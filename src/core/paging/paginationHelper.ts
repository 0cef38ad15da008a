import { toAppException, UncaughtException } from '#/core/failures/uncaughtException';
import { AppLogger } from '#/core/logging/appLogger';
import { reportBug } from '#/core/logging/reportBug';
import { Observable } from '#/core/observable';
import type { PagePosition, PageRequest } from '#/core/operations/operation';
import { equals } from '#/core/records/equality';
import { print } from '#/core/records/printing';
import { sleep } from '#/core/sleep';
import { applyPatch, recordUpdate } from '#/core/updates/inFlightRequest';
import type { Subscriber } from '#/core/updates/updateChannel';
import { LoadedPages } from './loadedPages';
import { type PagedItems, pagedItems, type VisibleRange } from './pagedItems';
import { type PageSource, type PagingOptions, pageSource } from './pageSource';
import { removeDuplicates } from './removeDuplicates';
import {
  includesVisibleItems,
  isEndNear,
  mergeRefetchedItems,
  refetchStart,
  scrollAnchor,
} from './visibleRange';

/**
 * If none of the visible items exists any more, a list that is scrolled no further than this
 * returns to its start.
 */
const MAX_INDEX_FOR_RESTART = 20;

type PageLoader<T, I> = (request: PageRequest<I>) => Promise<readonly T[]>;

const initialRange: VisibleRange = { first: 0, last: 0, isAtStart: true, isCovered: false };

/**
 * A list that loads page by page. Pages create it with `usePagedQuery`.
 *
 * A view renders `list`. It calls `loadMore` when the user scrolls near the end, and `retry` when
 * the user presses the retry button. Repeated calls do no harm.
 */
export class PaginationHelper<T, I = void> {
  readonly list = new Observable<PagedItems<T>>(pagedItems<T>([], false));
  readonly #source: PageSource<T>;
  #isAffectedBy: PagingOptions<T, I>['isAffectedBy'];
  #request: { readonly input: I } | undefined;
  #pages: LoadedPages<T>;
  /** The pages of a refetch. They replace `#pages` once they include all visible items. */
  #refetchedPages: LoadedPages<T> | undefined;
  #pendingRefetch: Promise<boolean> | undefined;
  /** Returns which items are visible. The view sets it with `trackVisibleRange`. */
  #getVisibleRange: () => VisibleRange | undefined = () => undefined;

  constructor(load: PageLoader<T, I>, options: PagingOptions<T, I> = {}) {
    this.#source = this.#createSource(load, options);
    this.#pages = new LoadedPages(this.#source);
  }

  /** Replaces the functions. Responses to earlier requests are processed with the new ones. */
  setFunctions(load: PageLoader<T, I>, options: PagingOptions<T, I>): void {
    Object.assign(this.#source, this.#createSource(load, options));
  }

  #createSource(load: PageLoader<T, I>, options: PagingOptions<T, I>): PageSource<T> {
    this.#isAffectedBy = options.isAffectedBy;
    return pageSource((position) => this.#load(load, position), options, this);
  }

  get items(): readonly T[] {
    return this.list.value.items;
  }

  idOf(item: T): unknown {
    return this.#source.idOf(item);
  }

  /**
   * Loads the list for this input. If the input is the same as before, the current items stay until
   * then.
   */
  async open(input: I): Promise<void> {
    if (this.#request && equals(input, this.#request.input)) {
      const { status } = this.list.value;
      if (status === 'loadingFirstPage') await this.waitForPendingPage();
      else if (status === 'firstPageError') await this.retry();
      else await this.refetch();
      return;
    }
    this.#request = { input };
    await this.#restart();
  }

  /** Loads the list from its start if `isIncluded` now returns other results. */
  async applyFilter(): Promise<void> {
    if (this.#pages.isFilterStale) await this.#restart();
  }

  async #restart(): Promise<void> {
    this.#pendingRefetch = undefined;
    this.#replacePages(new LoadedPages(this.#source));
    await this.#loadNext();
  }

  /**
   * Loads the visible items and those above again, and replaces the list once they have arrived.
   * The visible items keep their position on the screen. If it fails, the old items stay.
   * @param changedId the id of a changed item or group; the list is only refetched if
   * `isAffectedBy` it
   * @returns `false` if another page covers the list, so that it can't adjust its scroll position;
   * refetch it later
   */
  refetch(changedId?: string): Promise<boolean> {
    const isAffected = (input: I) =>
      changedId === undefined || (this.#isAffectedBy?.(changedId, input) ?? true);
    if (!this.#request || !isAffected(this.#request.input)) return Promise.resolve(true);
    const refetchedPages = new LoadedPages(
      this.#source,
      refetchStart(this.#pages, this.#visibleRange),
    );
    this.#setRefetchedPages(refetchedPages);
    this.#pendingRefetch = this.#loadVisiblePages(refetchedPages);
    return this.#pendingRefetch;
  }

  /** Sets the function that returns which items are visible. Returns a function that removes it. */
  trackVisibleRange(getRange: () => VisibleRange | undefined): () => void {
    this.#getVisibleRange = getRange;
    return () => {
      if (this.#getVisibleRange === getRange) this.#getVisibleRange = () => undefined;
    };
  }

  /** Loads the next page, unless one is in flight, has failed, or was the last. */
  async loadMore(): Promise<void> {
    const { status, hasChangedAbove } = this.list.value;
    if (status === 'ongoing' && !hasChangedAbove && !this.#pages.pendingPage)
      await this.#loadNext();
  }

  async retry(): Promise<void> {
    if (this.#pages.failure) await this.#loadNext();
  }

  /** Resolves when the requests in flight have succeeded or failed. */
  async waitForPendingPage(): Promise<void> {
    await this.#pages.pendingPage?.catch(() => {});
    await this.#pendingRefetch?.catch(() => {});
  }

  /** Changes an item. `mayMove` says that the backend may now sort it further down. */
  change(id: unknown, apply: (item: T) => T, { mayMove = false } = {}): void {
    recordUpdate({ source: this, id, apply });
    this.#change(id, apply, mayMove);
  }

  /** Removes an item that the backend has removed too. */
  remove(id: unknown): void {
    recordUpdate({ source: this, id, apply: undefined });
    this.#remove(id);
  }

  readonly subscriber = {
    change: (id, patch) => this.#change(id, (item) => applyPatch(item, patch)),
    remove: (id) => this.#remove(id),
    reload: (changedId) => this.refetch(changedId),
  } satisfies Subscriber;

  #change(id: unknown, change: (item: T) => T, mayMove = false): void {
    this.#refetchedPages?.change(id, change, mayMove);
    if (this.#pages.change(id, change, mayMove)) this.#show();
    this.#refetchGaps();
  }

  #remove(id: unknown): void {
    this.#refetchedPages?.remove(id);
    if (this.#pages.remove(id)) this.#show();
    this.#refetchGaps();
  }

  #refetchGaps(): void {
    const { mayHaveGaps } = this.#refetchedPages ?? this.#pages;
    if (mayHaveGaps) void this.refetch().catch(() => {});
  }

  async #load(load: PageLoader<T, I>, position: PagePosition): Promise<readonly T[]> {
    const { input } = this.#request as { readonly input: I };
    const { page, offset } = position;
    const message = `LoadMoreUseCase Input: ${print(input)}, page: ${page}, offset: ${offset}`;
    AppLogger.info(message, 'PaginationHelper');
    return load({ input, ...position });
  }

  async #loadNext(): Promise<void> {
    const pages = this.#pages;
    pages.failure = undefined;
    try {
      const pageLoaded = pages.loadMore();
      this.#show();
      await pageLoaded;
    } catch (error) {
      this.#fail(pages, error);
    }
    if (pages === this.#pages) this.#show();
  }

  #fail(pages: LoadedPages<T>, error: unknown): void {
    pages.failure = toAppException(error);
    if (pages.failure instanceof UncaughtException) reportBug(pages.failure.rootError);
  }

  async #loadVisiblePages(refetchedPages: LoadedPages<T>): Promise<boolean> {
    const { idOf } = this.#source;
    try {
      while (
        !refetchedPages.isDiscarded &&
        !includesVisibleItems(refetchedPages, this.#pages, this.#visibleRange, idOf)
      ) {
        await refetchedPages.loadMore();
        await this.#waitForNextPage();
      }
    } catch (error) {
      if (!refetchedPages.isDiscarded) return this.#keepCurrentPages(error);
    }
    // A later refetch has replaced this one. Return its result.
    if (refetchedPages.isDiscarded) return this.#pendingRefetch ?? true;
    this.#refetchedPages = undefined;
    return this.#showRefetchedPages(refetchedPages);
  }

  /**
   * Waits for the next page if the user has scrolled to the end of the list, so that it arrives
   * first.
   */
  async #waitForNextPage(): Promise<void> {
    const { items, pendingPage } = this.#pages;
    if (!pendingPage || items.length === 0 || !isEndNear(items, this.#visibleRange)) return;
    await pendingPage.catch(() => {});
    await this.#waitForNextPage();
  }

  /**
   * Ends a failed refetch. Only an empty list shows the error itself; otherwise the caller receives
   * it.
   */
  #keepCurrentPages(error: unknown): boolean {
    this.#refetchedPages = undefined;
    const pages = this.#pages;
    if (pages.items.length > 0 || pages.isComplete) throw toAppException(error);
    if (!pages.pendingPage) this.#fail(pages, error);
    this.#show();
    return false;
  }

  get #visibleRange(): VisibleRange {
    return this.#getVisibleRange() ?? initialRange;
  }

  async #showRefetchedPages(refetchedPages: LoadedPages<T>): Promise<boolean> {
    const { idOf } = this.#source;
    const { items } = this.#pages;
    const range = this.#visibleRange;
    const mergedItems = mergeRefetchedItems(items, refetchedPages, idOf);
    const anchor = scrollAnchor(items, mergedItems, range, idOf);
    if (!anchor && range.first > MAX_INDEX_FOR_RESTART && !refetchedPages.isComplete) {
      this.#pages.isStartStale = true;
      this.#show();
      return true;
    }
    const isMoved = anchor !== undefined && anchor.oldIndex !== anchor.newIndex;
    if (isMoved && range.isCovered) return false;
    refetchedPages.setMergedItems(mergedItems);
    this.#replacePages(refetchedPages);
    if (isMoved) {
      // First change only the items above the anchor, since the view can't keep its scroll position
      // otherwise.
      const withNewItemsAbove = [
        ...mergedItems.slice(0, anchor.newIndex + 1),
        ...items.slice(anchor.oldIndex + 1),
      ];
      this.list.set({
        ...this.list.value,
        items: removeDuplicates(withNewItemsAbove, idOf),
        hasChangedAbove: true,
      });
      await sleep(0);
    }
    this.#show();
    return true;
  }

  #replacePages(pages: LoadedPages<T>): void {
    this.#pages.isDiscarded = true;
    this.#pages = pages;
    this.#setRefetchedPages(undefined);
  }

  #setRefetchedPages(refetchedPages?: LoadedPages<T>): void {
    if (this.#refetchedPages) this.#refetchedPages.isDiscarded = true;
    this.#refetchedPages = refetchedPages;
  }

  #show(): void {
    const { items, isComplete, failure, isStartStale } = this.#pages;
    const showsStaleStart = isStartStale && items.length > 0;
    this.list.set({
      ...pagedItems(items, isComplete, failure),
      ...(showsStaleStart && { isStartStale }),
    });
    // If all items were removed, load the next page automatically.
    if (this.list.value.status === 'loadingFirstPage' && !this.#pages.pendingPage)
      void this.#loadNext();
  }
}
