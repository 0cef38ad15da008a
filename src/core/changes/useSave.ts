import { useEffect, useEffectEvent } from 'react';
import type { Edit } from '#/core/records/edit';
import type { GuardOptions } from '#/core/state/runGuarded';
import { useMounted } from '#/core/state/useMounted';
import { useWork } from '#/core/state/useWork';
import { noting, type Press } from './carryOut';
import type { Done } from './change';
import type { Draft } from './drafts';
import type { Editing } from './edits';
import { edits } from './home';
import { lateOutcomes } from './lateOutcomes';

export interface SaveOptions extends GuardOptions {
  /** What follows on the page once it is saved. */
  readonly done: (result: Done) => unknown;
  readonly draft?: Draft;
}

/** Saves what the user has changed in one thing. Forms have it with `useEditForm`. */
export function useSave<T extends object>(
  editing: Editing<T>,
  id: string,
  { done, draft, ...options }: SaveOptions,
): [save: (edit: Edit<T> | Promise<Edit<T>>) => Promise<void>, isSaving: boolean] {
  const isOpen = useMounted();
  const onDone = useEffectEvent(done);
  useEffect(() => draft?.onArrival(({ result }) => onDone(result)), [draft]);
  const [start, isSaving] = useWork(async (given: Edit<T> | Promise<Edit<T>>, press: Press) => {
    const save = async () => {
      const edit = await given;
      const name = editing.name(edit.after, id);
      // Tried again, it saves all that is still unsaved by then.
      const work = edits().save(editing, id, press.unsettled ? undefined : edit);
      return { name, result: await noting(press, name, work) };
    };
    const work = save();
    void draft?.send(work);
    const { name, result } = await work;
    // A later press has taken this one along, and tells of both.
    if (!result) return;
    if (isOpen()) await onDone(result);
    else lateOutcomes().announce({ message: `${name}: ${result.message}` });
  }, options);
  return [(edit) => start(edit, { isOpen }), isSaving];
}
