import { heldList, text, truth } from '#/core/records/fields';
import { answers } from '#/models/answers';
import type { AwardFilterItem } from '#/models/awards/records';
import { given } from '#/models/given';
import type { SuperAdminEmployeeDomain } from '#/models/people/records';
import type { OpenBudget } from './openBudget';
import type { BudgetDomain } from './records';

/** Which budget a page is about. What is known of it already shows at once. */
const budget = { budgetId: text(), known: given<OpenBudget>().optional() };

/** These answer whether it was done: the page below has nothing left to do then. */
const isDone = answers<true>();

export const budgetRoutes = {
  budgetPage: {},
  createBudgetPage: {},
  editBudgetPage: { budgetId: text(), ...isDone },
  budgetDetailsPage: { budgetId: text(), listed: given<BudgetDomain>().optional() },
  /** `entityId` is the co-owner's part of the budget. */
  budgetCoOwnerPage: { ...budget, entityId: text(), ...isDone },
  budgetRequestsPage: {},
  /** Fills the budget, or changes what a co-owner has of it. */
  addPointsPage: { ...budget, entityId: text(), isAdd: truth().or(true), ...isDone },
  requestPointsPage: { ...budget, ...isDone },
  sharePointsUserListPage: budget,
  sharePointsPage: { ...budget, receiver: given<SuperAdminEmployeeDomain>(), ...isDone },
  /** Answers with the awards that the budget is for. */
  awardListPage: {
    selectedAwardList: heldList<AwardFilterItem>(),
    ...answers<readonly AwardFilterItem[]>(),
  },
};
