import { heldList, text, truth } from '#/core/records/fields';
import { answers } from '#/models/answers';
import type { AwardFilterItem } from '#/models/awards/records';
import { given } from '#/models/given';
import type { PointsShareSelection } from '#/models/points/records';
import type { BudgetDomain, ShareBudgetCoOwnerDomain } from './records';

export const budgetRoutes = {
  budgetPage: {},
  /** Without a budget it makes a new one. */
  createBudgetPage: { budgetDomain: given<BudgetDomain>().optional() },
  budgetDetailsPage: { isAdmin: truth(), gpbBalance: text(), budgetDomain: given<BudgetDomain>() },
  budgetCoOwnerPage: {
    shareBudgetCoOwnerDomain: given<ShareBudgetCoOwnerDomain>(),
    budgetDomain: given<BudgetDomain>(),
  },
  budgetRequestsPage: {},
  addPointsPage: {
    budgetDomain: given<BudgetDomain>(),
    isAdd: truth(),
    shareBudgetCoOwner: given<ShareBudgetCoOwnerDomain>(),
    comingKey: text(),
  },
  requestPointsPage: {
    selectedEmployeeModel: given<PointsShareSelection>(),
    isRequestingFromOwner: truth(),
  },
  sharePointsPage: { selectedEmployeeModel: given<PointsShareSelection>() },
  sharePointsUserListPage: { selectedEmployeeModel: given<PointsShareSelection>() },
  /** Answers with the awards that the budget is for. */
  awardListPage: {
    awardList: heldList<AwardFilterItem>(),
    selectedAwardList: heldList<AwardFilterItem>(),
    ...answers<readonly AwardFilterItem[]>(),
  },
};
