import { lazily, pages } from '#/navigation/pages/pageTable';

export const budgetPages = pages({
  budgetPage: {
    name: 'ManageBudgetsRoute',
    address: { budget: {}, myBudgets: {} },
    page: lazily(() => import('./list/MyBudgetsPage'), 'MyBudgetsPage'),
  },
  budgetRequestsPage: {
    name: 'BudgetRequestsRoute',
    address: 'budget/pending-budget-request-list',
    page: lazily(() => import('./requests/BudgetRequestsPage'), 'BudgetRequestsPage'),
  },
  createBudgetPage: {
    name: 'CreateBudgetRoute',
    address: 'budget/create',
    page: lazily(() => import('./form/CreateBudgetPage'), 'CreateBudgetPage'),
  },
  editBudgetPage: {
    name: 'EditBudgetRoute',
    address: 'budget/:budgetId/edit',
    page: lazily(() => import('./form/EditBudgetPage'), 'EditBudgetPage'),
  },
  awardListPage: {
    name: 'AwardListRoute',
    page: lazily(() => import('./form/AwardPickerPage'), 'AwardPickerPage'),
  },
  budgetDetailsPage: {
    name: 'BudgetsDetailsRoute',
    address: 'budget/:budgetId',
    page: lazily(() => import('./details/BudgetDetailsPage'), 'BudgetDetailsPage'),
  },
  budgetCoOwnerPage: {
    name: 'BudgetCoOwnersRoute',
    address: 'budget/:budgetId/co-owners/:entityId',
    page: lazily(() => import('./coOwner/CoOwnerPage'), 'CoOwnerPage'),
  },
  addPointsPage: {
    name: 'AddPointsRoute',
    address: {
      'budget/:budgetId/add': { entityId: '', isAdd: true },
      'budget/:budgetId/co-owners/:entityId/add': { isAdd: true },
      'budget/:budgetId/co-owners/:entityId/deduct': { isAdd: false },
    },
    page: lazily(() => import('./points/AddPointsPage'), 'AddPointsPage'),
  },
  requestPointsPage: {
    name: 'RequestForPointsRoute',
    address: 'budget/:budgetId/request',
    page: lazily(() => import('./requests/RequestPointsPage'), 'RequestPointsPage'),
  },
  sharePointsUserListPage: {
    name: 'SharePointsUserListRoute',
    address: 'budget/:budgetId/share',
    page: lazily(() => import('./points/ShareRecipientsPage'), 'ShareRecipientsPage'),
  },
  sharePointsPage: {
    name: 'SharePointsRoute',
    page: lazily(() => import('./points/SharePointsPage'), 'SharePointsPage'),
  },
});
