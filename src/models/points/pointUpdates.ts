import { Updates } from '#/core/state/updates';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';

/** The user's points may have changed: every place that shows them asks again. */
export const pointUpdates = new Updates<object>();

/** Points went from one budget to another, or to a colleague. */
export function pointsMoved(): void {
  budgetUpdates.reload();
  pointUpdates.reload();
}
