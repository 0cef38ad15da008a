import type { AppException } from '#/core/failures/appException';
import { asAppException, UncaughtException } from '#/core/failures/uncaughtException';
import { AppLogger } from '#/core/logging/appLogger';
import { Observable } from '#/core/observable';
import type { PagePosition, PageRequest } from '#/core/operations/operation';
import { pause } from '#/core/pause';
import { equals } from '#/core/records/equality';
import { print } from '#/core/records/printing';
import { reportBug } from '#/core/state/reportBug';
import type { Followed, Follower } from '#/core/state/updates';
import { after, ListLook, nowhere, withoutDoubles } from './listLook';
import { type PagedItems, pagedItems, type Sight } from './pagedItems';

type PageLoader<T, I> = (request: PageRequest<I>) => Promise<readonly T[]>;

export interface PagingOptions<T, I = unknown> {
  /** What tells items apart. An item that the list already has is not added again. */
  readonly idOf?: (item: T) => unknown;
  /**
   * The channel whose news change these items, while the list is on the screen. It also tells the items
   * apart where `idOf` doesn't.
   */
  readonly follows?: Followed<T>;
  /** Whether something new in this place belongs into the list; it does unless told otherwise. */
  readonly shows?: (place: string, input: I) => boolean;
  /** Leaves items out; they count for the position all the same. */
  readonly accepts?: (item: T) => boolean;
  /** How many pages in a row may bring nothing to show before the list counts as complete. */
  readonly patience?: number;
  /**
   * What stays of an item far back in the list, so that a list of any length fits into the memory. Its view
   * fetches the whole item again should the user scroll back that far.
   */
  readonly outlineOf?: (item: T) => T;
}

/** How many items at the end of the list stay whole. */
const whole = 300;

/** Up to this item the list begins anew when nothing on the screen is found again. */
const nearStart = 20;

/**
 * A list that loads page by page. `usePagedQuery` makes it for a page and starts it.
 *
 * A view draws `list`. It calls `loadMore` when the last items come near, as often as it likes, and
 * `retry` from what it shows in the two error states.
 */
export class PaginationHelper<T, I = void> {
  readonly list = new Observable<PagedItems<T>>(pagedItems<T>([], false));
  #input: I | undefined;
  #isOpen = false;
  /** How far the pages in the list go. Only an answer moves it. */
  #reached = nowhere;
  /** A new one with each refresh, which overrules a look that began before it. */
  #start = {};
  /** The load under way; late answers of older ones are dropped. */
  #run: object | undefined;
  #arrival: Promise<void> | undefined;
  /** The look at what is loaded already; the next pages don't wait for it. */
  #look: Promise<boolean> | undefined;
  #isLooking = false;
  /** Ids of items removed while a load or a look was under way: its answer may still have them. */
  readonly #gone = new Set<unknown>();
  /** Ids of items changed during a look: its answer may have their old state. */
  readonly #changed = new Set<unknown>();
  /** Tells which items are on the screen; set by the view that draws the list. */
  #sight: () => Sight | undefined = () => undefined;

  /** What the list does with news of its items. */
  readonly follower = {
    change: (id, news) =>
      this.change(id, (item) => (item as { copyWith(news: object): T }).copyWith(news)),
    remove: (id) => this.remove(id),
    reload: (place) => this.refetch(place),
  } satisfies Follower;

  readonly #load: PageLoader<T, I>;
  readonly #idOf: (item: T) => unknown;
  readonly #shows: (place: string, input: I) => boolean;
  readonly #accepts: (item: T) => boolean;
  readonly #patience: number;
  readonly #outlineOf: ((item: T) => T) | undefined;

  constructor(load: PageLoader<T, I>, options: PagingOptions<T, I> = {}) {
    const {
      follows,
      idOf,
      shows = () => true,
      accepts = () => true,
      outlineOf,
      patience = 5,
    } = options;
    this.#load = load;
    this.#idOf = idOf ?? (follows ? (item) => follows.idOf(item) : (item) => item);
    this.#shows = shows;
    this.#accepts = accepts;
    this.#patience = patience;
    this.#outlineOf = outlineOf;
  }

  get items(): readonly T[] {
    return this.list.value.items;
  }

  /**
   * Starts anew. For an equal input the items stay until the new ones arrive. Should that fail, they
   * stay for good and the failure is thrown, as the list has no place to show it.
   */
  async refresh(input: I): Promise<void> {
    if (!equals(input, this.#input)) {
      this.#reached = nowhere;
      this.#show([]);
    }
    this.#input = input;
    this.#isOpen = true;
    await this.#loadPages(true);
  }

  /** Starts anew with what the list has shown so far. */
  async reload(): Promise<void> {
    if (this.#isOpen) await this.refresh(this.#input as I);
  }

  /**
   * Brings up to date what is on the screen and above it, while the items on the screen keep their place.
   * What follows is loaded anew when the user gets there. Says whether it could be done: a list that
   * another page has covered can't keep its place. With a place, only if what is new there belongs into the
   * list.
   */
  refetch(place?: string): Promise<boolean> {
    const isMeant = this.#isOpen && (!place || this.#shows(place, this.#input as I));
    if (!isMeant) return Promise.resolve(true);
    const before = this.#look;
    this.#look = (async () => {
      await before?.catch(() => {});
      return this.#lookOnce();
    })();
    return this.#look;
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
    if (!this.#run && this.list.value.status === 'ongoing') await this.#loadPages(false);
  }

  /** Ends when what is on its way is there, or has failed. */
  async arrival(): Promise<void> {
    await this.#arrival?.catch(() => {});
    await this.#look?.catch(() => {});
  }

  /** Asks again for the page that failed. */
  async retry(): Promise<void> {
    if (this.list.value.failure) await this.#loadPages(this.#reached.page === 0);
  }

  /**
   * With `mayMove` the backend's list may have the item further down by now, and what followed it has
   * moved up: the next page begins one earlier.
   */
  change(id: unknown, change: (item: T) => T, { mayMove = false } = {}): void {
    const { items, failure } = this.list.value;
    const isIt = (item: T) => equals(this.#idOf(item), id);
    if (this.#isLooking) this.#changed.add(id);
    if (!items.some(isIt)) return;
    const { offset } = this.#reached;
    if (mayMove && offset > 0) this.#reached = { ...this.#reached, offset: offset - 1 };
    this.#show(
      items.map((item) => (isIt(item) ? change(item) : item)),
      failure,
    );
  }

  /** Takes out an item that the backend's list has lost too: what follows moves up by one there. */
  remove(id: unknown): void {
    if (this.#run || this.#isLooking) this.#gone.add(id);
    const { items, failure } = this.list.value;
    const left = items.filter((item) => !equals(this.#idOf(item), id));
    if (left.length === items.length) return;
    const offset = this.#reached.offset - (items.length - left.length);
    this.#reached = { ...this.#reached, offset };
    this.#show(left, failure);
    this.#refill();
  }

  /** Goes on to the items that follow, should none be left to show. */
  #refill(): void {
    if (this.list.value.status === 'loadingFirstPage' && !this.#run) void this.#loadPages(false);
  }

  #loadPages(isRefresh: boolean): Promise<void> {
    this.#arrival = this.#fetchPages(isRefresh);
    return this.#arrival;
  }

  async #fetchPages(isRefresh: boolean): Promise<void> {
    const run = {};
    this.#run = run;
    if (!this.#isLooking) this.#gone.clear();
    if (isRefresh) this.#start = {};
    this.#show(this.items);
    try {
      for (let tries = 1, isFirst = isRefresh; tries <= this.#patience; tries++, isFirst = false) {
        const data = await this.#loadPage(isFirst ? nowhere : this.#reached);
        if (this.#run !== run || this.#add(data, isFirst)) return;
      }
      this.#reached = { ...this.#reached, isLastPage: true };
      this.#show(this.items);
    } catch (error) {
      if (this.#run === run) this.#fail(error, isRefresh);
    } finally {
      if (this.#run === run) this.#run = undefined;
    }
  }

  async #loadPage({ page, offset, latest }: PagePosition): Promise<readonly T[]> {
    const input = this.#input as I;
    const line = `LoadMoreUseCase Input: ${print(input)}, page: ${page}, offset: ${offset}`;
    AppLogger.info(line, 'PaginationHelper');
    const data = await this.#load({ input, page, offset, latest });
    // What has gone meanwhile doesn't count: all that follows it has moved up in the backend's list.
    return this.#withoutGone(data);
  }

  /** Says whether the list has grown or ended; otherwise the next page is asked for at once. */
  #add(data: readonly T[], isRefresh: boolean): boolean {
    const before = isRefresh ? [] : this.items;
    const known = new Set(before.map(this.#idOf));
    const added = data.filter((item) => {
      const isNew = !known.has(this.#idOf(item)) && this.#accepts(item);
      known.add(this.#idOf(item));
      return isNew;
    });
    this.#reached = after(isRefresh ? nowhere : this.#reached, data);
    this.#show([...this.#outline(before), ...added]);
    return added.length > 0 || data.length === 0;
  }

  async #lookOnce(): Promise<boolean> {
    const start = this.#start;
    if (!this.#run) this.#gone.clear();
    this.#changed.clear();
    const look = new ListLook(this.#idOf, this.items, this.#reached, this.#sightNow);
    this.#isLooking = true;
    try {
      while (!look.isDone(this.items, this.#sightNow, this.#reached.isLastPage)) {
        const data = await this.#loadPage(look.reached);
        await this.#pagesAreHere();
        if (this.#start !== start) return true;
        look.add(data, data.filter(this.#accepts));
      }
      return await this.#bringIn(look);
    } finally {
      this.#isLooking = false;
    }
  }

  /** The pages that the user waits for come first. Once one is there, the view may ask for the next. */
  async #pagesAreHere(): Promise<void> {
    const arrival = this.#arrival;
    await arrival?.catch(() => {});
    if (this.#arrival !== arrival) await this.#pagesAreHere();
  }

  get #sightNow(): Sight {
    return this.#sight() ?? { first: 0, last: 0, isAtStart: true, isCovered: false };
  }

  async #bringIn(look: ListLook<T>): Promise<boolean> {
    const { items } = this;
    const sight = this.#sightNow;
    const renewed = () => this.#withoutGone(look.renew(this.items, this.#changed));
    let now = renewed();
    const read = look.placeIn(now, items, sight);
    if (!read && sight.first > nearStart && !look.reached.isLastPage) {
      this.list.set({ ...this.list.value, isStartOld: true });
      return true;
    }
    const [before, place] = read ?? [0, 0];
    if (before !== place) {
      if (sight.isCovered) return false;
      // The view can keep its place only if nothing changes below it at the same time.
      const run = {};
      this.#run = run;
      const above = [...now.slice(0, place + 1), ...items.slice(before + 1)];
      this.list.set({
        ...this.list.value,
        items: withoutDoubles(above, this.#idOf),
        isFromAbove: true,
      });
      await pause(0);
      if (this.#run !== run) return true;
      this.#run = undefined;
      // Something may have changed or gone in that moment, too.
      now = renewed();
    }
    this.#reached = look.reached;
    this.#show(now);
    this.#refill();
    if (!look.isWhole) this.list.set({ ...this.list.value, isStartOld: true });
    return true;
  }

  #withoutGone(items: readonly T[]): readonly T[] {
    return items.filter((item) => !this.#gone.has(this.#idOf(item)));
  }

  #outline(items: readonly T[]): readonly T[] {
    const far = items.length - whole;
    if (!this.#outlineOf || far <= 0) return items;
    return [...items.slice(0, far).map(this.#outlineOf), ...items.slice(far)];
  }

  #fail(error: unknown, isRefresh: boolean): void {
    const failure = asAppException(error);
    if (isRefresh && (this.items.length > 0 || this.#reached.isLastPage)) throw failure;
    if (failure instanceof UncaughtException) reportBug(failure.rootError);
    this.#show(this.items, failure);
  }

  #show(items: readonly T[], failure?: AppException): void {
    this.list.set(pagedItems(items, this.#reached.isLastPage, failure));
  }
}
