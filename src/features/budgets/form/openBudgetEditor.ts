import { drafts } from '#/core/outbox/unsentData';
import type { Edit } from '#/core/records/edit';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { BudgetFormValues } from './budgetForm';
import { budgetEdit } from './submissions';

/** Opens a budget that exists already, with what the user has changed since they had sent it. */
export function openBudgetEditor(id: number, changes: Edit<BudgetFormValues>): void {
  const budgetId = String(id);
  drafts().create(budgetEdit.draftKey(budgetId), changes);
  void appNavigator().push(AppRouteInfo.editBudgetPage({ budgetId }));
}
