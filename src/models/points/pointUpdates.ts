import { Updates } from '#/core/state/updates';
import { budgetUpdates } from '#/models/budgets/budgetUpdates';

/** The user may have given, got or spent points: whoever shows how many there are asks again. */
export const pointUpdates = new Updates<object>();

/** Points went from one budget to another, or to a colleague. */
export function pointsMoved(): void {
  budgetUpdates.reload();
  pointUpdates.reload();
}
