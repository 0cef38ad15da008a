import { OutcomeUnknown, Unsettled } from '#/core/failures/outcomeUnknown';
import { Overtaken } from '#/core/failures/overtaken';
import type { RemoteException } from '#/core/failures/remoteException';
import type { AnyChange, Done } from './change';
import { type Made, madeOf, type Sent, type SentChanges } from './sentChanges';
import { isSame, sameUserGuard, unlessEmpty } from './waiting';

/** Stores what is only known while sending. Throws if the user has signed out since. */
export type Note = (changes: Partial<Sent>) => void;

/** Sends submissions and verifies their outcome, and stores both. */
export class SubmissionSender {
  constructor(private readonly sent: SentChanges) {}

  /**
   * @param earlier the stored attempt that this one replaces
   * @param request sends it, unless `change.send` is enough
   */
  async send(
    change: AnyChange,
    next: Omit<Sent, 'id' | 'owner' | 'at' | 'kind'>,
    earlier: Sent | undefined,
    request = (_: Note) => change.send(next.given, next.before),
  ): Promise<Made> {
    const sent = this.sent.add({ ...next, kind: change.kind }, earlier?.id);
    const checkUser = sameUserGuard(this.sent.place);
    const note = (changes: Partial<Sent>) => {
      checkUser();
      this.sent.change(sent.id, changes);
    };
    try {
      const result = await request(note);
      return this.#end(sent, result, next.openRequests);
    } catch (failure) {
      // A closing page aborts its requests. The next one verifies the outcome.
      if (this.sent.find(sent.id)?.tab !== this.sent.place.tab) throw failure;
      if (failure instanceof OutcomeUnknown) {
        throw this.unresolved(change, sent, next.given, failure);
      }
      const isOvertaken = earlier?.isOvertaken || failure instanceof Overtaken;
      if (earlier)
        this.sent.replace({ ...earlier, isOvertaken, isTold: earlier.isTold || isOvertaken });
      else this.sent.remove(sent.id);
      throw failure;
    }
  }

  /** Returns the result if the backend has processed the submission. */
  async verify({ verify, join }: AnyChange, sent: Sent): Promise<Made | undefined> {
    const { openRequests = [] } = sent;
    const result = await unlessEmpty(verify?.(sent.given, join ? openRequests : sent.before));
    // If several requests are open, it isn't known which one has arrived.
    return result && this.#end(sent, result, openRequests.length > 1 ? openRequests : undefined);
  }

  #end(sent: Sent, result: Done, openRequests: Sent['openRequests']): Made {
    const at = Date.now();
    this.sent.change(sent.id, { result, isUnread: true, openRequests, before: undefined, at });
    return madeOf(sent, result);
  }

  /** The exception that asks the user what to do about an unknown outcome. */
  unresolved(
    { verify, isSameTwice, mayDisappear, name, hint }: AnyChange,
    sent: Sent,
    now: unknown,
    failure: RemoteException,
  ): Unsettled {
    this.sent.hold(sent.id);
    const note = (changes: Partial<Sent>) => {
      // Another tab may have sent it again since.
      if (this.sent.find(sent.id)?.at === sent.at) this.sent.change(sent.id, changes);
    };
    const canVerify = isSameTwice || (verify && failure instanceof OutcomeUnknown);
    const decision = canVerify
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
}
