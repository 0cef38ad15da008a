import { carryOut, noting, type Press } from './carryOut';
import type { Change } from './change';
import type { Editing } from './edits';
import { drafts, edits, outbox } from './home';
import { lateOutcomes } from './lateOutcomes';

type Declared = Change<unknown> | Editing<object>;

/**
 * Work for each change that was left without its outcome, as when the page was loaded again: it finds out
 * what has become of it. Tried again, it makes the change.
 * @param declarations all that can be changed
 */
export function leftChanges(declarations: readonly unknown[]): readonly (() => Promise<void>)[] {
  const find = <T extends Declared>(kind: string, part: keyof T & string) =>
    declarations.find((one): one is T => isObject(one) && one.kind === kind && part in one);
  const tell = (name: string, message: string) =>
    lateOutcomes().announce({ message: `${name}: ${message}` });

  const changes = outbox().left.map((sent) => {
    const change = find<Change<unknown>>(sent.kind, 'send');
    const press: Press = { isOpen: () => false };
    return async () => {
      if (!change) return;
      if (press.unsettled) return carryOut(change, sent.given, {}, press);
      const made = await noting(press, '', outbox().recall(change, sent));
      if (!made) return;
      const isTold = sent.draft && drafts().end({ id: sent.draft }, made);
      if (!isTold) tell(change.name(made.given), made.result.message);
    };
  });
  const wishes = edits().left.map((wish) => {
    const editing = find<Editing<object>>(wish.kind, 'save');
    const press: Press = { isOpen: () => false };
    return async () => {
      if (!editing) return;
      const { thing } = wish;
      const work = press.unsettled ? edits().save(editing, thing) : edits().recall(editing, wish);
      const done = await noting(press, '', work);
      if (!done) return;
      const isTold = drafts().end({ where: `${wish.kind} ${thing}` }, { result: done });
      if (!isTold) tell(editing.name(wish.edit?.after ?? {}, thing), done.message);
    };
  });
  return [...changes, ...wishes];
}

const isObject = (one: unknown): one is Record<string, unknown> =>
  typeof one === 'object' && one !== null;
