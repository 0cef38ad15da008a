import { openSheet } from '#/navigation/openSheet';
import { PickList, type PickListProps } from './PickList';

/**
 * Lets the user select a colleague, a budget or the like. The sheet stays open, so `onPick` can be called
 * several times.
 *
 *     openPicker({ title: text('select_budget'), load, selected: budget, onPick: setBudget });
 */
export function openPicker({
  title,
  ...list
}: Omit<PickListProps, 'onClose'> & { readonly title: string }): Promise<undefined> {
  return openSheet((close) => <PickList {...list} onClose={close} />, { title });
}
