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

/** Up to this item the list begins anew when nothing on the screen is found again. */
const MAX_ITEMS_FROM_START = 20;

type PageLoader<T, I> = (request: PageRequest<I>) => Promise<readonly T[]>;

const initialRange: VisibleRange = { first: 0, last: 0, isAtStart: true, isCovered: false };

/**
 * A list that loads page by page. `usePagedQuery` makes it for a page and opens it.
 *
 * A view draws `list`. It calls `loadMore` when the last items come near, as often as it likes, and
 * `retry` from what it shows in the two error states.
 */
export class PaginationHelper<T, I = void> {
  readonly list = new Observable<PagedItems<T>>(pagedItems<T>([], false));
  readonly #source: PageSource<T>;
  readonly #includesPlace: (place: string, input: I) => boolean;
  #request: { readonly input: I } | undefined;
  #pages: LoadedPages<T>;
  /** The same loaded again, which takes the place of `#pages` once it has all that is on the screen. */
  #refetchedPages: LoadedPages<T> | undefined;
  #pendingRefetch: Promise<boolean> | undefined;
  /** Tells which items are on the screen; set by the view that draws the list. */
  #getVisibleRange: () => VisibleRange | undefined = () => undefined;

  constructor(load: PageLoader<T, I>, options: PagingOptions<T, I> = {}) {
    this.#includesPlace = options.includesPlace ?? (() => true);
    this.#source = pageSource((position) => this.#load(load, position), options, this);
    this.#pages = new LoadedPages(this.#source);
  }

  get items(): readonly T[] {
    return this.list.value.items;
  }

  /** What tells the items apart. */
  idOf(item: T): unknown {
    return this.#source.idOf(item);
  }

  /** Loads what is wanted from now on. If that is the same as before, what is there stays until then. */
  async open(input: I): Promise<void> {
    if (this.#request && equals(input, this.#request.input)) {
      const { status } = this.list.value;
      if (status === 'loadingFirstPage') await this.waitForPendingPage();
      else if (status === 'firstPageError') await this.retry();
      else await this.refetch();
      return;
    }
    this.#request = { input };
    this.#pendingRefetch = undefined;
    this.#replacePages(new LoadedPages(this.#source));
    await this.#loadNext();
  }

  /**
   * Brings up to date what is on the screen and above it, while the items on the screen keep their place;
   * what follows is loaded anew when the user gets there. Should it fail, all stays as it was. With a place,
   * only if what is new there belongs into the list.
   *
   * Says whether it could be done: a list that another page has covered can't keep its place.
   */
  refetch(place?: string): Promise<boolean> {
    const isMatch = (input: I) => place === undefined || this.#includesPlace(place, input);
    if (!this.#request || !isMatch(this.#request.input)) return Promise.resolve(true);
    const refetchedPages = new LoadedPages(
      this.#source,
      refetchStart(this.#pages, this.#visibleRange),
    );
    this.#setRefetchedPages(refetchedPages);
    this.#pendingRefetch = this.#loadVisiblePages(refetchedPages);
    return this.#pendingRefetch;
  }

  /** Lets the list know which of its items are on the screen. Returns a function that stops this. */
  trackVisibleRange(getRange: () => VisibleRange | undefined): () => void {
    this.#getVisibleRange = getRange;
    return () => {
      if (this.#getVisibleRange === getRange) this.#getVisibleRange = () => undefined;
    };
  }

  /** Loads the next page, unless one is on its way, has failed, or was the last. */
  async loadMore(): Promise<void> {
    const { status, hasChangedAbove } = this.list.value;
    if (status === 'ongoing' && !hasChangedAbove && !this.#pages.pendingPage)
      await this.#loadNext();
  }

  /** Asks again for the page that failed. */
  async retry(): Promise<void> {
    if (this.#pages.failure) await this.#loadNext();
  }

  /** Ends when what is on its way is there, or has failed. */
  async waitForPendingPage(): Promise<void> {
    await this.#pages.pendingPage?.catch(() => {});
    await this.#pendingRefetch?.catch(() => {});
  }

  /** With `mayMove` the backend's list may have the item further down by now. */
  change(id: unknown, apply: (item: T) => T, { mayMove = false } = {}): void {
    recordUpdate({ source: this, id, apply });
    this.#change(id, apply, mayMove);
  }

  /** Takes out an item that the backend's list has lost too. */
  remove(id: unknown): void {
    recordUpdate({ source: this, id, apply: undefined });
    this.#remove(id);
  }

  /** What the list does with news of its items. */
  readonly subscriber = {
    change: (id, patch) => this.#change(id, (item) => applyPatch(item, patch)),
    remove: (id) => this.#remove(id),
    reload: (place) => this.refetch(place),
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
    const line = `LoadMoreUseCase Input: ${print(input)}, page: ${page}, offset: ${offset}`;
    AppLogger.info(line, 'PaginationHelper');
    return load({ input, ...position });
  }

  async #loadNext(): Promise<void> {
    const pages = this.#pages;
    pages.failure = undefined;
    try {
      const arrival = pages.loadMore();
      this.#show();
      await arrival;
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
    // Whoever has asked earlier gets the latest answer too.
    if (refetchedPages.isDiscarded) return this.#pendingRefetch ?? true;
    this.#refetchedPages = undefined;
    return this.#showRefetchedPages(refetchedPages);
  }

  /** The page that the user waits for at the end of the list comes first. */
  async #waitForNextPage(): Promise<void> {
    const { items, pendingPage } = this.#pages;
    if (!pendingPage || items.length === 0 || !isEndNear(items, this.#visibleRange)) return;
    await pendingPage.catch(() => {});
    await this.#waitForNextPage();
  }

  /** A list that has nothing to show says itself why. */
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
    if (!anchor && range.first > MAX_ITEMS_FROM_START && !refetchedPages.isComplete) {
      this.#pages.isStartStale = true;
      this.#show();
      return true;
    }
    const isMoved = anchor !== undefined && anchor.before !== anchor.now;
    if (isMoved && range.isCovered) return false;
    refetchedPages.setMergedItems(mergedItems);
    this.#replacePages(refetchedPages);
    if (isMoved) {
      // The view can keep its place only if nothing changes below it at the same time.
      const above = [...mergedItems.slice(0, anchor.now + 1), ...items.slice(anchor.before + 1)];
      this.list.set({
        ...this.list.value,
        items: removeDuplicates(above, idOf),
        hasChangedAbove: true,
      });
      await sleep(0);
    }
    this.#show();
    return true;
  }

  /** What is still on its way for the old ones is of no use. */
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
    const isOld = isStartStale && items.length > 0;
    this.list.set({ ...pagedItems(items, isComplete, failure), ...(isOld && { isStartStale }) });
    // Should none be left to show, those that follow come by themselves.
    if (this.list.value.status === 'loadingFirstPage' && !this.#pages.pendingPage)
      void this.#loadNext();
  }
}
