import { boolean, referenceList, string } from '#/core/records/fields';
import type { AwardFilterItem } from '#/models/awards/records';
import type { SuperAdminEmployeeDomain } from '#/models/people/records';
import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';
import type { OpenBudget } from './openBudget';
import type { BudgetDomain } from './records';

/** Which budget a page is about. What is known of it already shows at once. */
const budget = { budgetId: string(), known: requiredRecord<OpenBudget>().optional() };

/** These answer whether it was done: the page below has nothing left to do then. */
const isDone = closesWith<true>();

export const budgetRoutes = {
  budgetPage: {},
  createBudgetPage: {},
  editBudgetPage: { budgetId: string(), ...isDone },
  budgetDetailsPage: { budgetId: string(), listed: requiredRecord<BudgetDomain>().optional() },
  /** `entityId` is the co-owner's part of the budget. */
  budgetCoOwnerPage: { ...budget, entityId: string(), ...isDone },
  budgetRequestsPage: {},
  /** Fills the budget, or changes what a co-owner has of it. */
  addPointsPage: { ...budget, entityId: string(), isAdd: boolean().withDefault(true), ...isDone },
  requestPointsPage: { ...budget, ...isDone },
  sharePointsUserListPage: budget,
  sharePointsPage: { ...budget, receiver: requiredRecord<SuperAdminEmployeeDomain>(), ...isDone },
  /** Answers with the awards that the budget is for. */
  awardListPage: {
    selectedAwardList: referenceList<AwardFilterItem>(),
    ...closesWith<readonly AwardFilterItem[]>(),
  },
};
