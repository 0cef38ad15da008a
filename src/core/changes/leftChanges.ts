import { carryOut, noting, type Press } from './carryOut';
import type { AnyChange } from './change';
import { drafts, outbox, sentChanges } from './home';
import { lateOutcomes } from './lateOutcomes';

/**
 * Work for each change that was left without its outcome, as when the page was loaded again: it finds out
 * what has become of it. Tried again, it makes the change.
 * @param declarations all that can be changed
 */
export function leftChanges(declarations: readonly unknown[]): readonly (() => Promise<void>)[] {
  return sentChanges().left.map((sent) => {
    const isIt = (one: unknown): one is AnyChange => (one as AnyChange).kind === sent.kind;
    const change = declarations.find(isIt);
    const press: Press = { isOpen: () => false };
    return async () => {
      if (!change) return;
      if (press.unsettled) return carryOut(change, sent.given, {}, press);
      const made = await noting(press, change.name(sent.given), outbox().recall(change, sent));
      if (!made) return;
      const isTold = sent.draft && drafts().end(sent.draft, made);
      const message = `${change.name(made.given)}: ${made.result.message}`;
      if (isTold) sentChanges().tell(made.id);
      else lateOutcomes().set({ id: made.id, message });
    };
  });
}
