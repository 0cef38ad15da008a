/*
 * Stores the changes as a draft and then opens the edit page of that budget.
 */
import { createEditDraft } from '#/core/outbox/useDraft';
import type { Edit } from '#/core/records/edit';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { BudgetFormValues } from './budgetForm';
import { budgetEdit } from './submissions';

/** Opens the form of an existing budget with unsaved changes. */
export function openBudgetEditor(id: number, changes: Edit<BudgetFormValues>): void {
  const budgetId = String(id);
  // Comes before the navigation, so that the draft is there when the form opens.
  createEditDraft(budgetEdit, budgetId, changes);
  void appNavigator().push(AppRouteInfo.editBudgetPage({ budgetId }));
}
