import { WORK } from '#/core/preferences/appPreferences';
import { equals } from '#/core/records/equality';
import type { Done } from './change';
import { type Kept, type Place, Shelf } from './shelf';

interface Written extends Kept {
  /** Where it is written: "comment on 7". */
  readonly where: string;
  /** In JSON. */
  readonly value: string;
}

const DAY = 24 * 60 * 60_000;
/** A page that its user has left still moves away, on a busy phone for so long. */
const MOVING_AWAY = 2000;

/**
 * What people have begun to write. It waits for them through a reload, the end of the app's process and the
 * end of their session, and is gone once it has arrived, or when they leave it by their own will.
 */
export class Drafts extends Shelf<Written> {
  /** Those that show on a page. */
  readonly #open = new Set<Draft>();

  constructor(place: Place) {
    super(`${WORK}draft.`, place, DAY);
  }

  /** The oldest that waits there, or an empty one. Whatever another tab has open stays with it. */
  at(where: string): Draft {
    const waiting = this.all.find((one) => one.where === where && this.isLeft(one));
    return new Draft(where, this, this.#open, waiting);
  }

  /** Something to go on with, for the page that opens there next. */
  begin(where: string, value: unknown): void {
    this.letGo(this.add({ where, value: JSON.stringify(value) }).id);
  }

  /**
   * What had been sent before the page was loaded again has arrived. Says whether a page shows its draft, and
   * ends with that.
   */
  end(id: string, arrival: Arrival): boolean {
    const isTold = [...this.#open].some((one) => one.id === id && one.end(arrival));
    this.forget((one) => one.id === id && this.isLeft(one));
    return isTold;
  }

  /** Where the draft is written that speaks of this, such as the path of a file. */
  placeOf(part: string): string | undefined {
    return this.all.findLast(({ value }) => value.includes(part))?.where;
  }

  forgetOthers(): void {
    const owner = this.place.owner();
    this.forget((one) => one.owner !== owner);
  }
}

/** What came of a change that was made of a draft, for the page that shows it. */
export interface Arrival {
  readonly result: Done;
  readonly given: unknown;
}

/** What is written in one place, for as long as its page is open. */
export class Draft {
  #kept: Written | undefined;
  /** A form shows what was found only after it has drawn itself empty. */
  #isShown = false;
  #sending: Promise<unknown> | undefined;
  #failedAt = 0;
  #onArrival: ((arrival: Arrival) => void) | undefined;

  constructor(
    readonly where: string,
    private readonly shelf: Shelf<Written>,
    private readonly allOpen: Set<Draft>,
    waiting: Written | undefined,
  ) {
    this.#kept = waiting;
    this.found = waiting && JSON.parse(waiting.value);
  }

  /** What had been written there before. */
  readonly found: unknown;

  /** Names it among all that was ever written there. */
  get id(): string | undefined {
    return this.#kept?.id;
  }

  /** The page shows it. */
  open(): void {
    this.allOpen.add(this);
    if (this.#kept) this.shelf.hold(this.#kept.id);
  }

  /** In JSON. Without a value there is nothing new in it. */
  keep(value: string | undefined): void {
    const kept = this.#kept;
    if (value === undefined && this.found !== undefined && !this.#isShown) return;
    this.#isShown = true;
    if (value === undefined) this.#drop();
    // What had been sent before the page was loaded again may have arrived meanwhile.
    else if (!kept || !this.shelf.find(kept.id))
      this.#kept = this.shelf.add({ where: this.where, value });
    else this.shelf.change(kept.id, { value });
  }

  /** It is on its way. Should it not arrive, it is there again, also when its page has closed meanwhile. */
  async send(work: Promise<unknown>): Promise<void> {
    this.#sending = work;
    const hasArrived = await work.then(
      () => true,
      () => false,
    );
    if (this.#sending !== work) return;
    this.#sending = undefined;
    if (hasArrived) return this.#drop();
    this.#failedAt = Date.now();
    if (!this.allOpen.has(this) && this.#kept) this.shelf.letGo(this.#kept.id);
  }

  /** The page has closed. Whoever leaves it by their own will doesn't want it any more. */
  close(): void {
    this.allOpen.delete(this);
    const kept = this.#kept;
    if (!kept || this.#sending) return;
    // Whoever left while it was on its way didn't know yet that it would come back.
    const wasOnItsWay = Date.now() - this.#failedAt < MOVING_AWAY;
    if (this.shelf.place.owner() === kept.owner && !wasOnItsWay) this.#drop();
    else this.shelf.letGo(kept.id);
  }

  /** The page wants to know when what had been sent before it was loaded again has arrived. */
  onArrival(listener: (arrival: Arrival) => void): () => void {
    this.#onArrival = listener;
    return () => {
      this.#onArrival = undefined;
    };
  }

  /** What was changed since then stays on the page, and is still the same draft. */
  end(arrival: Arrival): boolean {
    const kept = this.#kept && this.shelf.find(this.#kept.id);
    // A form may give its fields in another order.
    const isUnchanged = kept && equals(JSON.parse(kept.value), this.found);
    if (!isUnchanged || !this.#onArrival) return false;
    this.#drop();
    this.#onArrival(arrival);
    return true;
  }

  #drop(): void {
    if (this.#kept) this.shelf.remove(this.#kept.id);
    this.#kept = undefined;
  }
}
