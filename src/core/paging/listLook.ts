import type { PagePosition } from '#/core/operations/operation';
import { equals } from '#/core/records/equality';
import type { Sight } from './pagedItems';

/** How far a list has come. */
interface Reached extends PagePosition {
  readonly isLastPage: boolean;
}

export const nowhere: Reached = { page: 0, offset: 0, isLastPage: false };

export const after = ({ page, offset }: PagePosition, data: readonly unknown[]): Reached => ({
  page: page + Math.sign(data.length),
  offset: offset + data.length,
  latest: data,
  isLastPage: data.length === 0,
});

/** The end of a list is in sight when so few items follow what is on the screen. */
const NEAR_END = 3;

/** While the last item on the screen is within so many pages, the look begins at the top of the list. */
const NEAR = 5;

/** Loads the pages around what is on the screen once more, and works out what has become of the list. */
export class ListLook<T> {
  reached = nowhere;
  /** The page with which it begins. */
  readonly #first: number = 0;
  #fresh: readonly T[] = [];
  #pagesLeft: number;

  constructor(
    private readonly idOf: (item: T) => unknown,
    items: readonly T[],
    private readonly before: PagePosition,
    { first, last }: Sight,
  ) {
    const { page, offset } = before;
    // On average, since a list may leave out a part of each page.
    const pageOf = (place: number) => Math.floor((place * page) / items.length) || 0;
    this.#pagesLeft = pageOf(last) + 1 + NEAR;
    if (pageOf(last) < NEAR) return;
    this.#first = pageOf(first);
    this.#pagesLeft -= this.#first;
    const above = (count: number) => Math.round((count * this.#first) / page);
    const latest = items.slice(0, above(items.length));
    this.reached = { page: this.#first, offset: above(offset), latest, isLastPage: false };
  }

  /** Whether the list was looked at from its first item on. */
  get isWhole(): boolean {
    return this.#first === 0;
  }

  /** Adds what has come of a page, of which the list may leave out a part. */
  add(data: readonly T[], accepted: readonly T[]): void {
    this.#fresh = withoutDoubles([...this.#fresh, ...accepted], this.idOf);
    this.reached = after(this.reached, data);
    this.#pagesLeft -= 1;
  }

  /** Whether all that is on the screen was found again and something follows it, or nothing more comes. */
  isDone(items: readonly T[], sight: Sight, isComplete: boolean): boolean {
    const { first, last } = sight;
    // Where most is left out, the first item may come late.
    const isBehind = this.#fresh.length === 0 && this.reached.page < this.before.page;
    if (this.reached.isLastPage || (this.#pagesLeft <= 0 && !isBehind)) return true;
    // The end of a list that shows must not make way for a spinner.
    if (isComplete && last + NEAR_END >= items.length) return false;
    const [, place] = this.placeIn(this.#fresh, items, sight) ?? [];
    return place !== undefined && this.#fresh.length > place + last - first;
  }

  /** Where the first item on the screen that is still there was before, and is now. */
  placeIn(
    now: readonly T[],
    items: readonly T[],
    { first, last, isAtStart }: Sight,
  ): readonly [before: number, now: number] | undefined {
    if (isAtStart) return now.length > 0 ? [0, 0] : undefined;
    const places = new Map(now.map((item, place) => [this.idOf(item), place]));
    for (let before = first; before <= Math.min(last, items.length - 1); before++) {
      const place = places.get(this.idOf(items[before] as T));
      if (place !== undefined) return [before, place];
    }
    return undefined;
  }

  /** The list as it is by now. What has `changed` since it was asked for is known better already. */
  renew(items: readonly T[], changed: ReadonlySet<unknown>): readonly T[] {
    const places = new Map(items.map((item, place) => [this.idOf(item), place]));
    const fresh = this.#fresh.map((item) => {
      const id = this.idOf(item);
      const known = items[places.get(id) ?? -1];
      return known !== undefined && (changed.has(id) || equals(known, item)) ? known : item;
    });
    if (this.isWhole) return fresh;
    const joint = fresh.findIndex((item) => places.has(this.idOf(item)));
    if (joint < 0) return items;
    const above = items.slice(0, places.get(this.idOf(fresh[joint] as T)));
    return withoutDoubles([...above, ...fresh.slice(joint)], this.idOf);
  }
}

export function withoutDoubles<T>(items: readonly T[], idOf: (item: T) => unknown): readonly T[] {
  const known = new Set<unknown>();
  return items.filter((item) => {
    const isNew = !known.has(idOf(item));
    known.add(idOf(item));
    return isNew;
  });
}
