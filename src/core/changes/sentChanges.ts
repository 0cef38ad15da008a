import { OutcomeUnknown, Unsettled } from '#/core/failures/outcomeUnknown';
import { Overtaken } from '#/core/failures/overtaken';
import type { RemoteException } from '#/core/failures/remoteException';
import { WORK } from '#/core/preferences/appPreferences';
import type { AnyChange, Done } from './change';
import { type Kept, type Place, Shelf } from './shelf';
import { isSame, LONGEST_DOUBT, unlessEmpty } from './waiting';

/** After this time, a tab that was killed counts as closed. */
const TAB_TIMEOUT_MS = 10 * 60_000;
/** What has shown for less than that, before its page was loaded again, nobody has read. */
const TIME_TO_READ = 1000;

/** A change that was sent, perhaps more than once. */
export interface Sent extends Kept {
  readonly kind: string;
  readonly thing: string;
  /** The draft that it was made of. */
  readonly draft?: string;
  readonly given: unknown;
  readonly before?: unknown;
  /** How many calls may still arrive: of several, the arrival of one proves nothing of the others. */
  readonly calls: number;
  /** What came of it, for others who wait for that. */
  readonly result?: Done;
  /** The user has yet to learn of this result. */
  readonly isUnread?: boolean;
  /** The user knows that its outcome is unknown. */
  readonly isTold?: boolean;
  /** Others have changed the same since, and the user knows that this stays. */
  readonly isOvertaken?: boolean;
  /** The user has allowed to send it once more. */
  readonly isAllowedAgain?: boolean;
}

export interface Made<Given = unknown, Result = Done> {
  readonly id: string;
  readonly result: Result;
  /** What has been made: after a lost answer it may differ from what was given now. */
  readonly given: Given;
}

/** What was sent, and what is known of it. */
export class SentChanges extends Shelf<Sent> {
  constructor(
    place: Place,
    private readonly hasDraft: (id: string) => boolean,
  ) {
    super(`${WORK}sent.`, place, TAB_TIMEOUT_MS);
  }

  /** What this tab has sent before it was loaded again, or another one that has closed. */
  get left(): readonly Sent[] {
    this.tidy();
    return this.all.filter((one) => this.isUntold(one));
  }

  /** Its page has closed before the user knew what came of it. */
  isUntold(one: Sent): boolean {
    return this.isLeft(one) && (one.result ? one.isUnread === true : !one.isTold);
  }

  /** This page shows now what came of it. */
  tell(id: string): void {
    this.hold(id);
    setTimeout(() => this.change(id, { isUnread: undefined }), TIME_TO_READ);
  }

  latest(thing: string): Sent | undefined {
    return this.all.findLast((one) => one.thing === thing);
  }

  /** After a reload, a form still shows what is on its way. What is made of it now is something else. */
  partFrom(draft: string | undefined, thing: string): void {
    for (const one of this.all) {
      const isAnother = one.draft === draft && one.thing !== thing && !one.isTold;
      if (isAnother) this.change(one.id, { draft: undefined });
    }
  }

  /** @param earlier what is sent again, or grows by this */
  async send(
    change: AnyChange,
    next: Pick<Sent, 'thing' | 'draft' | 'given' | 'before'>,
    earlier: Sent | undefined,
  ): Promise<Made> {
    const calls = (earlier?.calls ?? 0) + 1;
    const sent = this.add({ ...next, kind: change.kind, calls }, earlier?.id);
    try {
      const note = (before: unknown) => this.change(sent.id, { before });
      return this.#end(sent, await change.send(next.given, next.before, note));
    } catch (failure) {
      // A page that closes breaks off what is on its way. Whoever comes next finds out about it.
      if (this.find(sent.id)?.tab !== this.place.tab) throw failure;
      if (failure instanceof OutcomeUnknown) {
        throw this.unsettled(change, sent, next.given, failure);
      }
      const isOvertaken = earlier?.isOvertaken || failure instanceof Overtaken;
      if (earlier) this.replace({ ...earlier, isOvertaken });
      else this.remove(sent.id);
      throw failure;
    }
  }

  async prove({ verify }: AnyChange, sent: Sent): Promise<Made | undefined> {
    const found = await unlessEmpty(verify?.(sent.given, sent.before));
    return found && this.#end(sent, found);
  }

  #end(sent: Sent, result: Done): Made {
    const calls = sent.calls > 1 ? sent.calls : 0;
    this.change(sent.id, { result, isUnread: true, calls, before: undefined, at: Date.now() });
    return madeOf(sent, result);
  }

  unsettled(
    { verify, isSameTwice, mayDisappear, name, hint }: AnyChange,
    sent: Sent,
    now: unknown,
    failure: RemoteException,
  ): Unsettled {
    // The question is asked on this page now.
    this.hold(sent.id);
    const note = (changes: Partial<Sent>) => {
      // Another tab may have sent it again since.
      if (this.find(sent.id)?.at === sent.at) this.change(sent.id, changes);
    };
    const mayFindOut = isSameTwice || (verify && failure instanceof OutcomeUnknown);
    const decision = mayFindOut
      ? undefined
      : {
          isBeyondProof: !verify || mayDisappear === true,
          hint: hint && (() => hint(now).catch(() => '')),
          next: isSame(sent.given, now) ? '' : name(now),
          allow: () => note({ isAllowedAgain: true }),
        };
    const unsettled = new Unsettled(failure, name(sent.given), sent.id, decision);
    unsettled.onRead = () => note({ isTold: true });
    return unsettled;
  }

  /** Deletes what is no longer needed to recognize a second attempt. */
  tidy(): void {
    const mine = this.place.owner();
    this.forget((one) => {
      if (mine && one.owner !== mine) return true;
      const isReported = one.result ? !one.isUnread : one.isTold;
      // The form still offers to send its draft.
      if (!isReported || (one.draft && this.hasDraft(one.draft))) return false;
      return Date.now() - one.at > LONGEST_DOUBT;
    });
  }
}

export const madeOf = ({ id, given }: Sent, result: Done): Made => ({ id, result, given });
