import { ArrivedEarlier } from '#/core/failures/arrivedEarlier';
import { OutcomeUnknown, StillUnknown } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { equals } from '#/core/records/equality';

/** A change at the backend, in the steps that let it survive the loss of its answer. */
export interface Change<Given, Result, Before = void> {
  /** Asked right before sending, for what can be recognised only beside what was there before. */
  readonly lookBefore?: (given: Given) => Promise<Before>;
  readonly send: (given: Given, before: Before) => Promise<Result>;
  /**
   * Looks for what was sent, after its answer got lost. It gives a result only where something proves
   * that it was done; to find nothing proves nothing, since it may still be on its way.
   */
  readonly lookAfter: (given: Given, before: Before) => Promise<Result | undefined>;
  /** What follows once it is known to be done, whether the answer or a look has told: a message, a closing page. */
  readonly done: (result: Result, given: Given) => unknown;
  /** The same, where the user has changed something since. Otherwise they are told so. */
  readonly doneEarlier?: (result: Result, now: Given, sent: Given) => unknown;
  /** Doing it twice is the same as once, as with a deletion: it is simply sent again. */
  readonly isSameTwice?: boolean;
  /** What the user should know before they send it once more, such as the present balance. */
  readonly hint?: () => string;
}

/** What is known of a change that was sent and never answered. */
export interface Attempt<Given = unknown, Before = unknown> {
  lost?: {
    readonly given: Given;
    readonly before: Before;
    readonly failure: OutcomeUnknown;
    readonly at: number;
    /** The user knows that it may happen twice. */
    isAllowedAgain: boolean;
  };
}

/**
 * Sends a change. After a lost answer, the next start first looks whether the change was made, be it by
 * "Try Again" or by another press. Only the user decides to send it once more.
 */
export async function sendOnce<Given, Result, Before>(
  change: Change<Given, Result, Before>,
  attempt: Attempt<Given, Before>,
  given: Given,
): Promise<void> {
  const { lost } = attempt;
  if (lost) {
    if (await hasArrived(change, attempt, given)) return;
    const allow = () => {
      lost.isAllowedAgain = true;
    };
    if (!change.isSameTwice && !lost.isAllowedAgain) {
      throw new StillUnknown(lost.failure, allow, change.hint?.());
    }
    lost.isAllowedAgain = false;
  }
  const before = (await change.lookBefore?.(given)) as Before;
  let result: Result;
  try {
    result = await change.send(given, before);
  } catch (failure) {
    if (failure instanceof OutcomeUnknown) {
      attempt.lost = { given, before, failure, at: Date.now(), isAllowedAgain: false };
    }
    // An earlier attempt may have arrived meanwhile, and be the reason for the refusal.
    if (failure instanceof Refusal && (await hasArrived(change, attempt, given))) return;
    throw failure;
  }
  attempt.lost = undefined;
  await change.done(result, given);
}

/** Looks whether what was sent before has been done after all, and goes on from there. */
async function hasArrived<Given, Result, Before>(
  change: Change<Given, Result, Before>,
  attempt: Attempt<Given, Before>,
  given: Given,
): Promise<boolean> {
  const { lost } = attempt;
  const found = lost && (await change.lookAfter(lost.given, lost.before).catch(asNoProof));
  if (!lost || found === undefined) return false;
  attempt.lost = undefined;
  if (equals(lost.given, given)) await change.done(found, given);
  else if (change.doneEarlier) await change.doneEarlier(found, given, lost.given);
  else throw new ArrivedEarlier();
  return true;
}

/** A look whose answer says nothing has found nothing: the user can still decide to send it once more. */
function asNoProof(failure: unknown): undefined {
  const isEmpty =
    failure instanceof RemoteException && failure.kind === RemoteExceptionKind.decodeError;
  if (!isEmpty) throw failure;
}

/** The same as work that a page can guard, for a change that no hook keeps. */
export function sendingOnce<Result, Before>(change: Change<void, Result, Before>) {
  const attempt: Attempt<void, Before> = {};
  return () => sendOnce(change, attempt, undefined);
}
