import type { Look } from './look';
import { momentOfLastChange, nextMoment } from './moments';
import { onReturn } from './useReconnect';

/** What lies between the user and a page: another page, or but a sheet or a dialog above it. */
export type Cover = 'page' | 'popup';

/** So long an answer counts as what is so now, in milliseconds, unless the user has been away. */
const FRESH = 30_000;

interface Absence {
  /** What was asked for before it is out of date. */
  readonly since: number;
  /** There was but a sheet: nothing is out of date unless something was changed in it. */
  readonly isBrief: boolean;
}

const openPages = new Set<Freshness>();

/** Loads everything on all open pages again, on covered ones once the user comes back to them. */
export function lookAgainEverywhere(): void {
  for (const page of [...openPages]) page.expire();
}

/**
 * Who comes back to a page sees what is so now. It knows all that the page asks for (`useLookAgain`), and
 * has it looked at again, together and quietly, once the page is on top, the app in sight, or the network
 * back. A page that can't be seen only notes that it is out of date.
 */
export class Freshness {
  /** Ends when the pages and sheets are in their places: nothing is asked for while they move. */
  settled: () => Promise<unknown> = async () => {};
  readonly #looks = new Map<Look, () => unknown>();
  #cover: Cover | undefined;
  #absence: Absence | undefined;

  /** Something that the page asks for, and how it does so again. Gives the way to take that back. */
  add(look: Look, askAgain: () => unknown): () => void {
    this.#looks.set(look, askAgain);
    return () => this.#looks.delete(look);
  }

  /** The page is open from now on. Gives the way to end that. */
  open(): () => void {
    openPages.add(this);
    const stop = onReturn(() => this.expire());
    return () => {
      openPages.delete(this);
      stop();
    };
  }

  /** What has opened above the page, or that it is on top again. */
  coverWith(cover: Cover | undefined): void {
    if (cover === this.#cover) return;
    this.#cover = cover;
    if (cover) this.#leave(cover === 'popup');
    else void this.#comeBack();
  }

  /** All that it shows may be out of date. */
  expire(): void {
    this.#absence = { since: nextMoment(), isBrief: false };
    void this.#comeBack();
  }

  async #comeBack(): Promise<void> {
    await this.settled();
    const absence = this.#absence;
    if (!absence || this.#cover || document.hidden) return;
    this.#absence = undefined;
    const outdated = [...this.#looks].filter(([look]) => !isCurrent(look, absence));
    for (const [, askAgain] of outdated) askAgain();
  }

  /** From the first moment on: a sheet may have opened before the page above it. */
  #leave(isBrief: boolean): void {
    const { since = nextMoment(), isBrief: wasBrief = true } = this.#absence ?? {};
    this.#absence = { since, isBrief: isBrief && wasBrief };
  }
}

/** An answer that is on its way, or has only just come, is not asked for again. */
function isCurrent(look: Look, { since, isBrief }: Absence): boolean {
  const changed = momentOfLastChange();
  if (look.isUnderWay) return look.sentAt > changed;
  if (look.age > FRESH) return false;
  if (isBrief) return changed < since || look.sentAt > changed;
  return look.sentAt > Math.max(since, changed);
}
