import { AppException } from '#/core/failures/appException';
import { Unsettled } from '#/core/failures/outcomeUnknown';
import type { Change, Done } from './change';
import type { Draft } from './drafts';
import { outbox, sentChanges } from './home';
import { lateOutcomes } from './lateOutcomes';
import { isSame } from './waiting';

/** One press of a button, which may be tried more than once. */
export interface Press {
  /** Whether the page still shows. Afterwards the outcome is told by the name of the change. */
  readonly isOpen: () => boolean;
  /** The last attempt, if nobody knows what came of it. */
  unsettled?: string;
}

export interface Ending<Given, Result, Before = unknown> {
  /**
   * What follows on the page once it is known to be made: a message, a closing page.
   * @param made what has arrived
   * @param now what the user has entered since its answer got lost, if that is something else
   */
  readonly done?: (result: Result, made: Given, now?: Given) => unknown;
  /** What the change is made of. It waits there until it has arrived. */
  readonly draft?: Draft;
  /** What the page knows of how it was before, in place of `prepare`: nobody has to wait for that. */
  readonly before?: () => Before | undefined;
}

/** Makes a change once, and tells the person who has made it what came of it. */
export async function carryOut<Given, Result extends Done, Before>(
  change: Change<Given, Result, Before>,
  given: Given | Promise<Given>,
  { done, draft, before }: Ending<Given, Result, Before> = {},
  press: Press = { isOpen: () => true },
): Promise<void> {
  const { unsettled, isOpen } = press;
  const make = async () => {
    const now = await given;
    const about = { draft: draft?.id, unsettled, before };
    const made = await noting(press, change.name(now), outbox().make(change, now, about));
    return made && { ...made, now };
  };
  const work = make();
  // Whoever leaves while the last of it is put together has sent it all the same.
  void draft?.send(work);
  const outcome = await work;
  if (!outcome) return;
  const { result, given: made, now } = outcome;
  const message = `${change.name(made)}: ${result.message}`;
  sentChanges().tell(outcome.id);
  if (!isOpen()) return lateOutcomes().set({ message });
  if (isSame(made, now)) await done?.(result, made);
  else await done?.({ ...result, message }, made, now);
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
