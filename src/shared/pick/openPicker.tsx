import { openSheet } from '#/navigation/openSheet';
import { PickList, type PickListProps } from './PickList';

/**
 * Lets the user choose one of several colleagues, budgets or the like. They may choose anew until they
 * put the sheet away, so each choice is told at once:
 *
 *     openPicker({ title: text('select_budget'), load, chosen: budget, onPick: setBudget });
 */
export function openPicker({
  title,
  ...list
}: Omit<PickListProps, 'onClose'> & { readonly title: string }): Promise<undefined> {
  return openSheet((close) => <PickList {...list} onClose={close} />, { title });
}
