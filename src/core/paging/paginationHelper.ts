import { asAppException, UncaughtException } from '#/core/failures/uncaughtException';
import { AppLogger } from '#/core/logging/appLogger';
import { Observable } from '#/core/observable';
import type { PagePosition, PageRequest } from '#/core/operations/operation';
import { pause } from '#/core/pause';
import { equals } from '#/core/records/equality';
import { print } from '#/core/records/printing';
import { reportBug } from '#/core/state/reportBug';
import { tell, withNews } from '#/core/state/told';
import type { Follower } from '#/core/state/updates';
import { beginningFor, hasCaughtUp, isEndInSight, readingPlace, renewed } from './inSight';
import { LoadedPages } from './loadedPages';
import { type PagedItems, pagedItems, type Sight } from './pagedItems';
import { type PageSource, type PagingOptions, pageSource } from './pageSource';
import { withoutDoubles } from './withoutDoubles';

/** Up to this item the list begins anew when nothing on the screen is found again. */
const NEAR_START = 20;

type PageLoader<T, I> = (request: PageRequest<I>) => Promise<readonly T[]>;

const unseen: Sight = { first: 0, last: 0, isAtStart: true, isCovered: false };

/**
 * A list that loads page by page. `usePagedQuery` makes it for a page and opens it.
 *
 * A view draws `list`. It calls `loadMore` when the last items come near, as often as it likes, and
 * `retry` from what it shows in the two error states.
 */
export class PaginationHelper<T, I = void> {
  readonly list = new Observable<PagedItems<T>>(pagedItems<T>([], false));
  readonly #source: PageSource<T>;
  readonly #shows: (place: string, input: I) => boolean;
  #question: { readonly input: I } | undefined;
  #pages: LoadedPages<T>;
  /** The same loaded again, which takes the place of `#pages` once it has all that is on the screen. */
  #fresh: LoadedPages<T> | undefined;
  #refetching: Promise<boolean> | undefined;
  /** Tells which items are on the screen; set by the view that draws the list. */
  #sight: () => Sight | undefined = () => undefined;

  constructor(load: PageLoader<T, I>, options: PagingOptions<T, I> = {}) {
    this.#shows = options.shows ?? (() => true);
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
    if (this.#question && equals(input, this.#question.input)) {
      const { status } = this.list.value;
      if (status === 'loadingFirstPage') await this.arrival();
      else if (status === 'firstPageError') await this.retry();
      else await this.refetch();
      return;
    }
    this.#question = { input };
    this.#refetching = undefined;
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
    const isMeant = (input: I) => place === undefined || this.#shows(place, input);
    if (!this.#question || !isMeant(this.#question.input)) return Promise.resolve(true);
    const fresh = new LoadedPages(this.#source, beginningFor(this.#pages, this.#sightNow));
    this.#replaceFresh(fresh);
    this.#refetching = this.#catchUp(fresh);
    return this.#refetching;
  }

  /** Lets the list know which of its items are on the screen. Returns a function that stops this. */
  followReader(sight: () => Sight | undefined): () => void {
    this.#sight = sight;
    return () => {
      if (this.#sight === sight) this.#sight = () => undefined;
    };
  }

  /** Loads the next page, unless one is on its way, has failed, or was the last. */
  async loadMore(): Promise<void> {
    const { status, isFromAbove } = this.list.value;
    if (status === 'ongoing' && !isFromAbove && !this.#pages.arrival) await this.#loadNext();
  }

  /** Asks again for the page that failed. */
  async retry(): Promise<void> {
    if (this.#pages.failure) await this.#loadNext();
  }

  /** Ends when what is on its way is there, or has failed. */
  async arrival(): Promise<void> {
    await this.#pages.arrival?.catch(() => {});
    await this.#refetching?.catch(() => {});
  }

  /** With `mayMove` the backend's list may have the item further down by now. */
  change(id: unknown, change: (item: T) => T, { mayMove = false } = {}): void {
    tell({ by: this, id, change });
    this.#change(id, change, mayMove);
  }

  /** Takes out an item that the backend's list has lost too. */
  remove(id: unknown): void {
    tell({ by: this, id, change: undefined });
    this.#remove(id);
  }

  /** What the list does with news of its items. */
  readonly follower = {
    change: (id, news) => this.#change(id, (item) => withNews(item, news)),
    remove: (id) => this.#remove(id),
    reload: (place) => this.refetch(place),
  } satisfies Follower;

  #change(id: unknown, change: (item: T) => T, mayMove = false): void {
    this.#fresh?.change(id, change, mayMove);
    if (this.#pages.change(id, change, mayMove)) this.#show();
    this.#mendGaps();
  }

  #remove(id: unknown): void {
    this.#fresh?.remove(id);
    if (this.#pages.remove(id)) this.#show();
    this.#mendGaps();
  }

  #mendGaps(): void {
    const { isDoubtful } = this.#fresh ?? this.#pages;
    if (isDoubtful) void this.refetch().catch(() => {});
  }

  async #load(load: PageLoader<T, I>, position: PagePosition): Promise<readonly T[]> {
    const { input } = this.#question as { readonly input: I };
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
    pages.failure = asAppException(error);
    if (pages.failure instanceof UncaughtException) reportBug(pages.failure.rootError);
  }

  async #catchUp(fresh: LoadedPages<T>): Promise<boolean> {
    const { idOf } = this.#source;
    try {
      while (!fresh.isDropped && !hasCaughtUp(fresh, this.#pages, this.#sightNow, idOf)) {
        await fresh.loadMore();
        await this.#awaitedPage();
      }
    } catch (error) {
      if (!fresh.isDropped) return this.#keepOld(error);
    }
    // Whoever has asked earlier gets the latest answer too.
    if (fresh.isDropped) return this.#refetching ?? true;
    this.#fresh = undefined;
    return this.#bringIn(fresh);
  }

  /** The page that the user waits for at the end of the list comes first. */
  async #awaitedPage(): Promise<void> {
    const { items, arrival } = this.#pages;
    if (!arrival || items.length === 0 || !isEndInSight(items, this.#sightNow)) return;
    await arrival.catch(() => {});
    await this.#awaitedPage();
  }

  /** A list that has nothing to show says itself why. */
  #keepOld(error: unknown): boolean {
    this.#fresh = undefined;
    const pages = this.#pages;
    if (pages.items.length > 0 || pages.isComplete) throw asAppException(error);
    if (!pages.arrival) this.#fail(pages, error);
    this.#show();
    return false;
  }

  get #sightNow(): Sight {
    return this.#sight() ?? unseen;
  }

  async #bringIn(fresh: LoadedPages<T>): Promise<boolean> {
    const { idOf } = this.#source;
    const { items } = this.#pages;
    const sight = this.#sightNow;
    const now = renewed(items, fresh, idOf);
    const place = readingPlace(items, now, sight, idOf);
    if (!place && sight.first > NEAR_START && !fresh.isComplete) {
      this.#pages.isStartOld = true;
      this.#show();
      return true;
    }
    const isMoved = place !== undefined && place.before !== place.now;
    if (isMoved && sight.isCovered) return false;
    fresh.completeWith(now);
    this.#replacePages(fresh);
    if (isMoved) {
      // The view can keep its place only if nothing changes below it at the same time.
      const above = [...now.slice(0, place.now + 1), ...items.slice(place.before + 1)];
      this.list.set({ ...this.list.value, items: withoutDoubles(above, idOf), isFromAbove: true });
      await pause(0);
    }
    this.#show();
    return true;
  }

  /** What is still on its way for the old ones is of no use. */
  #replacePages(pages: LoadedPages<T>): void {
    this.#pages.isDropped = true;
    this.#pages = pages;
    this.#replaceFresh(undefined);
  }

  #replaceFresh(fresh?: LoadedPages<T>): void {
    if (this.#fresh) this.#fresh.isDropped = true;
    this.#fresh = fresh;
  }

  #show(): void {
    const { items, isComplete, failure, isStartOld } = this.#pages;
    const isOld = isStartOld && items.length > 0;
    this.list.set({ ...pagedItems(items, isComplete, failure), ...(isOld && { isStartOld }) });
    // Should none be left to show, those that follow come by themselves.
    if (this.list.value.status === 'loadingFirstPage' && !this.#pages.arrival)
      void this.#loadNext();
  }
}
