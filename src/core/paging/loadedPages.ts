import type { AppException } from '#/core/failures/appException';
import type { PagePosition } from '#/core/operations/operation';
import { equals } from '#/core/records/equality';
import { isAroundLastChange, nextMoment } from '#/core/state/moments';
import { asking, type Told } from '#/core/state/told';
import type { PageSource } from './pageSource';
import { withoutDoubles } from './withoutDoubles';

/** From where on pages are loaded, and what lies above that. */
export interface Beginning<T> {
  readonly end: PagePosition;
  readonly above: readonly T[];
}

/** What was loaded of a list, page by page, with all that has changed in it since. */
export class LoadedPages<T> {
  items: readonly T[] = [];
  /** Where the next page begins; a new object whenever that moves. */
  end: PagePosition = { page: 0, offset: 0 };
  isComplete = false;
  /** Why the next page hasn't come. */
  failure: AppException | undefined;
  /** The next page, while it is on its way. */
  arrival: Promise<void> | undefined;
  /** Others have taken their place: what still comes is of no use. */
  isDropped = false;
  /** The first items may be out of date: only those around the user's place were loaded again. */
  isStartOld = false;
  /** Something may be missing between the pages. */
  isDoubtful = false;
  #arrivedAt = 0;
  #above: readonly T[] = [];

  constructor(
    private readonly source: PageSource<T>,
    beginning?: Beginning<T>,
  ) {
    if (!beginning) return;
    this.end = beginning.end;
    this.#above = beginning.above;
  }

  /** Whether they don't begin at the start of the list. */
  get isPart(): boolean {
    return this.#above.length > 0;
  }

  /** Loads until there is more to show, or nothing more comes. */
  loadMore(): Promise<void> {
    this.arrival ??= this.#loadMore().finally(() => {
      this.arrival = undefined;
    });
    return this.arrival;
  }

  async #loadMore(): Promise<void> {
    for (let tries = 0; !this.isComplete && !this.isDropped; ) {
      const hasMore = await asking((told) => this.#loadPage(told));
      if (hasMore) return;
      if (hasMore === false) tries++;
      if (tries === this.source.patience) this.isComplete = true;
    }
  }

  /** Says whether the page has brought something to show; nothing if it has to be asked for again. */
  async #loadPage(told: Told): Promise<boolean | undefined> {
    const { load, idOf, accepts, upToDate, outline } = this.source;
    const { end } = this;
    const data = await load(end);
    this.#arrivedAt = nextMoment();
    // Something above has gone meanwhile. Whether the service knew that, nobody can say: the page may begin
    // one item too late.
    if (this.end !== end) return undefined;
    const items = data.flatMap((item) => upToDate(item, told) ?? []);
    // What has gone doesn't count: all that follows it has moved up in the backend's list.
    this.end = {
      page: end.page + Math.sign(data.length),
      offset: end.offset + items.length,
      latest: data,
    };
    this.isComplete = data.length === 0;
    const before = this.items;
    this.items = withoutDoubles([...outline(before), ...items.filter(accepts)], idOf);
    return this.items.length > before.length;
  }

  /** Says whether they have the item. With `mayMove`, what follows it may have moved up in the backend's list. */
  change(id: unknown, change: (item: T) => T, mayMove = false): boolean {
    const isIt = this.#is(id);
    if (!this.items.some(isIt)) return false;
    this.items = this.items.map((item) => (isIt(item) ? change(item) : item));
    if (mayMove) this.#moveUp(1);
    return true;
  }

  /** The backend's list has lost the item too: what follows moves up there. Says whether they had it. */
  remove(id: unknown): boolean {
    const isIt = this.#is(id);
    const gone = [...this.#above, ...this.items].filter(isIt).length;
    if (gone === 0) return false;
    this.#above = this.#above.filter((item) => !isIt(item));
    this.items = this.items.filter((item) => !isIt(item));
    this.#moveUp(gone);
    return true;
  }

  /** What lies above them comes from the list whose place they take. */
  completeWith(items: readonly T[]): void {
    this.items = items;
    this.isStartOld = this.isPart;
    this.#above = [];
  }

  readonly #is = (id: unknown) => (item: T) => equals(this.source.idOf(item), id);

  #moveUp(count: number): void {
    this.end = { ...this.end, offset: Math.max(0, this.end.offset - count) };
    // A page that came while the service was making this change may have begun one item too late.
    this.isDoubtful ||= isAroundLastChange(this.#arrivedAt);
  }
}
