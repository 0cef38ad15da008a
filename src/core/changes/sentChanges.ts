import { WORK } from '#/core/preferences/appPreferences';
import type { Edit } from '#/core/records/edit';
import type { Done } from './change';
import { type Kept, type Place, Shelf } from './shelf';
import { LONGEST_DOUBT } from './waiting';

/** After this time, a tab that was killed counts as closed. */
const TAB_TIMEOUT_MS = 10 * 60_000;
/** An outcome that was visible for a shorter time before a reload counts as unread. */
const TIME_TO_READ = 1000;

/** A request that saves an edit, with the whole record before and after it. */
export interface SaveRequest extends Edit<unknown> {
  readonly at: number;
}

/** What was saved of a record before its latest edit. */
export interface EarlierEdits {
  /** All saved edits, merged. */
  readonly given?: unknown;
  /** Requests without a response, which may still arrive and overwrite newer edits. */
  readonly openRequests: readonly SaveRequest[];
}

/** A submission that was sent, perhaps more than once. */
export interface Sent extends Kept {
  readonly kind: string;
  readonly thing: string;
  /** The draft that it was made of. */
  readonly draft?: string;
  readonly given: unknown;
  readonly before?: unknown;
  /** For edits: it hasn't been sent yet. */
  readonly isPending?: boolean;
  /** For edits: its own requests without a response. */
  readonly openRequests?: readonly SaveRequest[];
  readonly earlier?: EarlierEdits;
  /** The result, also for other tabs that wait for it. */
  readonly result?: Done;
  /** The user hasn't seen the result yet. */
  readonly isUnread?: boolean;
  /** The user knows that its outcome is unknown. */
  readonly isTold?: boolean;
  /** Others have edited the same field since, and the user knows that their version stays. */
  readonly isOvertaken?: boolean;
  /** The user has agreed to send it again. */
  readonly isAllowedAgain?: boolean;
}

export interface Made<Given = unknown, Result = Done> {
  readonly id: string;
  readonly result: Result;
  /** The input that was sent. After a lost response, it may differ from the current input. */
  readonly given: Given;
}

/** Stores submissions until their outcome is known and no second attempt has to be recognized. */
export class SentChanges extends Shelf<Sent> {
  constructor(
    place: Place,
    private readonly hasDraft: (id: string) => boolean,
  ) {
    super(`${WORK}sent.`, place, TAB_TIMEOUT_MS);
  }

  /** Submissions of closed pages that aren't finished. */
  get left(): readonly Sent[] {
    this.tidy();
    return this.all.filter((one) => this.isUntold(one) || (this.isLeft(one) && mayBeUndone(one)));
  }

  /** Whether its page has closed before the user saw the outcome. */
  isUntold(one: Sent): boolean {
    return this.isLeft(one) && !isReported(one);
  }

  /** Marks the result as read once it has been visible for a moment. */
  tell(id: string): void {
    this.hold(id);
    setTimeout(() => this.change(id, { isUnread: undefined }), TIME_TO_READ);
  }

  /** The latest submission with this key that was sent. */
  latest(thing: string): Sent | undefined {
    return this.all.findLast((one) => one.thing === thing && !one.isPending);
  }

  /** Edits of this record that wait for earlier ones, oldest first. */
  pendingEdits(thing: string): readonly Sent[] {
    return this.all.filter((one) => one.thing === thing && one.isPending);
  }

  /**
   * After a reload, a form still shows the draft of a submission in flight. If its key changes, it is a new
   * submission.
   */
  partFrom(draft: string | undefined, thing: string): void {
    for (const one of this.all) {
      const isAnother = one.draft === draft && one.thing !== thing && !one.isTold;
      if (isAnother) this.change(one.id, { draft: undefined });
    }
  }

  /** Deletes submissions that no longer help to recognize a second attempt. */
  tidy(): void {
    const mine = this.place.owner();
    this.forget((one) => {
      if (mine && one.owner !== mine) return true;
      // The form still offers to send its draft.
      const isInForm = one.draft !== undefined && this.hasDraft(one.draft);
      if (!isReported(one) || isInForm || mayBeUndone(one)) return false;
      return Date.now() - one.at > LONGEST_DOUBT;
    });
  }
}

const isReported = ({ result, isUnread, isTold }: Sent) => (result ? !isUnread : isTold === true);

/** Whether an older request may still overwrite a saved edit. */
const mayBeUndone = ({ result, openRequests, earlier }: Sent) =>
  Boolean(earlier?.openRequests.length || (result && openRequests?.length));

export const madeOf = ({ id, given }: Sent, result: Done): Made => ({ id, result, given });
