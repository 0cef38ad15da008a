import { notBuiltYet, pages } from '#/navigation/pages/pageTable';

export const budgetPages = pages({
  budgetPage: {
    name: 'ManageBudgetsRoute',
    address: { budget: {}, myBudgets: {} },
    page: notBuiltYet,
  },
  budgetRequestsPage: {
    name: 'BudgetRequestsRoute',
    address: 'budget/pending-budget-request-list',
    page: notBuiltYet,
  },
  createBudgetPage: {
    name: 'CreateBudgetRoute',
    address: { 'budget/create': { budgetDomain: undefined } },
    page: notBuiltYet,
  },
  budgetDetailsPage: { name: 'BudgetsDetailsRoute', page: notBuiltYet },
  budgetCoOwnerPage: { name: 'BudgetCoOwnersRoute', page: notBuiltYet },
  addPointsPage: { name: 'AddPointsRoute', page: notBuiltYet },
  awardListPage: { name: 'AwardListRoute', page: notBuiltYet },
  requestPointsPage: { name: 'RequestForPointsRoute', page: notBuiltYet },
  sharePointsPage: { name: 'SharePointsRoute', page: notBuiltYet },
  sharePointsUserListPage: { name: 'SharePointsUserListRoute', page: notBuiltYet },
});
