import { AppException } from '#/core/failures/appException';
import { Unsettled } from '#/core/failures/outcomeUnknown';
import type { Change, Done } from './change';
import type { Draft } from './drafts';
import { outbox } from './home';
import { lateOutcomes } from './lateOutcomes';
import { isSame } from './waiting';

/** One press of a button, which may be tried more than once. */
export interface Press {
  /** Whether the page still shows. Afterwards the outcome is told by the name of the change. */
  readonly isOpen: () => boolean;
  /** The last attempt, if nobody knows what came of it. */
  unsettled?: string;
}

export interface Ending<Given, Result> {
  /**
   * What follows on the page once it is known to be made: a message, a closing page.
   * @param made what has arrived; after a lost answer, the user may have entered something else since
   * @param now what they have entered now
   */
  readonly done?: (result: Result, made: Given, now: Given) => unknown;
  /** What the change is made of. It waits there until it has arrived. */
  readonly draft?: Draft;
}

/** Makes a change once, and tells the person who has made it what came of it. */
export async function carryOut<Given, Result extends Done, Before>(
  change: Change<Given, Result, Before>,
  given: Given,
  { done, draft }: Ending<Given, Result> = {},
  press: Press = { isOpen: () => true },
): Promise<void> {
  const { unsettled, isOpen } = press;
  const work = outbox().make(change, given, { draft: draft?.id, unsettled });
  void draft?.send(work);
  const { result, given: made } = await noting(press, change.name(given), work);
  const message = `${change.name(made)}: ${result.message}`;
  if (!isOpen()) return lateOutcomes().announce({ message });
  await done?.(isSame(made, given) ? result : { ...result, message }, made, given);
}

/** What fails when the page has closed says what it speaks of, and trying it again is no new press. */
export async function noting<T>(press: Press, name: string, work: Promise<T>): Promise<T> {
  try {
    return await work;
  } catch (failure) {
    if (failure instanceof Unsettled) press.unsettled = failure.id;
    else if (failure instanceof AppException && !press.isOpen()) failure.subject = name;
    throw failure;
  }
}
