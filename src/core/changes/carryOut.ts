import { AppException } from '#/core/failures/appException';
import { EarlierArrivedException } from '#/core/failures/earlierArrivedException';
import { Unsettled } from '#/core/failures/outcomeUnknown';
import type { Change, Done } from './change';
import type { Draft } from './drafts';
import { outbox, sentChanges } from './home';
import { lateOutcomes } from './lateOutcomes';
import type { Made } from './sentChanges';
import { isSame } from './waiting';

/** One press of a button, which may be tried more than once. */
export interface Press {
  /** Whether the page still shows. Afterwards the outcome is told by the name of the change. */
  readonly isOpen: () => boolean;
  /** The last attempt, if nobody knows what came of it. */
  unsettled?: string;
}

export interface Ending<Given, Result, Before = unknown> {
  /** What follows on the page once it has arrived: a message, a closing page. */
  readonly done?: (result: Result, made: Given) => unknown;
  /**
   * For forms that create something editable. Runs instead of `done` if an earlier version has arrived, whose
   * response was lost: `entered` are the user's changes since then. Without it, the form stays open, and the
   * user decides whether to send these too.
   */
  readonly continueEditing?: (result: Result, arrived: Given, entered: Given) => unknown;
  /** What the change is made of. It waits there until it has arrived. */
  readonly draft?: Draft;
  /** What the page knows of how it was before, in place of `prepare`: nobody has to wait for that. */
  readonly before?: () => Before | undefined;
}

/** Makes a change once, and tells the person who has made it what came of it. */
export async function carryOut<Given, Result extends Done, Before>(
  change: Change<Given, Result, Before>,
  given: Given | Promise<Given>,
  { done, continueEditing, draft, before }: Ending<Given, Result, Before> = {},
  press: Press = { isOpen: () => true },
): Promise<void> {
  const make = async () => {
    const entered = await given;
    const about = { draft: draft?.id, unsettled: press.unsettled, before };
    const made = await noting(press, change.name(entered), outbox().make(change, entered, about));
    if (!made) return undefined;
    const isEarlier = !isSame(made.given, entered);
    const endsForm = continueEditing || change.isSameTwice || change.happensOnce;
    if (isEarlier && !endsForm) throw onlyEarlier(change, made, entered, press);
    return { ...made, entered, isEarlier };
  };
  const work = make();
  // Whoever leaves while the last of it is put together has sent it all the same.
  void draft?.send(work);
  const outcome = await work;
  if (!outcome) return;
  const { result, given: made, entered, isEarlier } = outcome;
  const message = `${change.name(made)}: ${result.message}`;
  if (!press.isOpen()) return lateOutcomes().set({ id: outcome.id, message });
  sentChanges().tell(outcome.id);
  if (!isEarlier) return void (await done?.(result, made));
  const named = { ...result, message };
  await (continueEditing ? continueEditing(named, made, entered) : done?.(named, made));
}

/** What was entered since keeps its draft, and can be sent as a submission of its own. */
function onlyEarlier<Given>(
  { name }: Pick<Change<Given>, 'name'>,
  { id, given, result }: Made<Given>,
  entered: Given,
  press: Press,
): EarlierArrivedException {
  sentChanges().change(id, { draft: undefined });
  sentChanges().tell(id);
  press.unsettled = undefined;
  return new EarlierArrivedException(result.message, name(given), id, name(entered));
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
