import { boolean, referenceList, string } from '#/core/records/fields';
import type { AwardFilterItem } from '#/models/awards/records';
import type { SuperAdminEmployeeDomain } from '#/models/people/records';
import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';
import type { OpenBudget } from './openBudget';
import type { BudgetDomain } from './records';

/** The budget of a page. `known` is shown until the current data is loaded. */
const budget = { budgetId: string(), known: requiredRecord<OpenBudget>().optional() };

/** The page closes with `true` after the action has succeeded, so that the page below can react. */
const closesWithTrue = closesWith<true>();

export const budgetRoutes = {
  budgetPage: {},
  createBudgetPage: {},
  editBudgetPage: { budgetId: string(), ...closesWithTrue },
  budgetDetailsPage: { budgetId: string(), listed: requiredRecord<BudgetDomain>().optional() },
  /** `entityId` identifies the share of the co-owner. */
  budgetCoOwnerPage: { ...budget, entityId: string(), ...closesWithTrue },
  budgetRequestsPage: {},
  /** Adds points to a budget, or changes the share of a co-owner. */
  addPointsPage: {
    ...budget,
    entityId: string(),
    isAdd: boolean().withDefault(true),
    ...closesWithTrue,
  },
  requestPointsPage: { ...budget, ...closesWithTrue },
  sharePointsUserListPage: budget,
  sharePointsPage: {
    ...budget,
    receiver: requiredRecord<SuperAdminEmployeeDomain>(),
    ...closesWithTrue,
  },
  /** The page closes with the awards that the user has selected for the budget. */
  awardListPage: {
    selectedAwardList: referenceList<AwardFilterItem>(),
    ...closesWith<readonly AwardFilterItem[]>(),
  },
};
