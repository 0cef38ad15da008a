import { drafts } from '#/core/changes/home';
import type { Edit } from '#/core/records/edit';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { BudgetEntries } from './budgetForm';
import { budgetEdit } from './changes';

/** Opens a budget that exists already, with what the user has changed since they had sent it. */
export function goOnEditing(id: number, changes: Edit<BudgetEntries>): void {
  const budgetId = String(id);
  drafts().begin(budgetEdit.placeOf(budgetId), changes);
  void appNavigator().push(AppRouteInfo.editBudgetPage({ budgetId }));
}
