import { lazily, pages } from '#/navigation/pages/pageTable';

/** These pages are closed to users without access to budgets. */
const closed = { needs: 'budgets', title: 'budgets' } as const;

export const budgetPages = pages({
  budgetPage: {
    ...closed,
    name: 'ManageBudgetsRoute',
    address: { budget: {}, myBudgets: {} },
    page: lazily(() => import('./list/MyBudgetsPage'), 'MyBudgetsPage'),
  },
  budgetRequestsPage: {
    ...closed,
    name: 'BudgetRequestsRoute',
    address: 'budget/pending-budget-request-list',
    page: lazily(() => import('./requests/BudgetRequestsPage'), 'BudgetRequestsPage'),
  },
  createBudgetPage: {
    ...closed,
    name: 'CreateBudgetRoute',
    address: 'budget/create',
    page: lazily(() => import('./form/CreateBudgetPage'), 'CreateBudgetPage'),
  },
  editBudgetPage: {
    ...closed,
    name: 'EditBudgetRoute',
    address: 'budget/:budgetId/edit',
    page: lazily(() => import('./form/EditBudgetPage'), 'EditBudgetPage'),
  },
  awardListPage: {
    ...closed,
    name: 'AwardListRoute',
    page: lazily(() => import('./form/AwardPickerPage'), 'AwardPickerPage'),
  },
  budgetDetailsPage: {
    ...closed,
    name: 'BudgetsDetailsRoute',
    address: 'budget/:budgetId',
    page: lazily(() => import('./details/BudgetDetailsPage'), 'BudgetDetailsPage'),
  },
  budgetCoOwnerPage: {
    ...closed,
    name: 'BudgetCoOwnersRoute',
    address: 'budget/:budgetId/co-owners/:entityId',
    page: lazily(() => import('./coOwner/CoOwnerPage'), 'CoOwnerPage'),
  },
  addPointsPage: {
    ...closed,
    name: 'AddPointsRoute',
    address: {
      'budget/:budgetId/add': { entityId: '', isAdd: true },
      'budget/:budgetId/co-owners/:entityId/add': { isAdd: true },
      'budget/:budgetId/co-owners/:entityId/deduct': { isAdd: false },
    },
    page: lazily(() => import('./points/AddPointsPage'), 'AddPointsPage'),
  },
  requestPointsPage: {
    ...closed,
    name: 'RequestForPointsRoute',
    address: 'budget/:budgetId/request',
    page: lazily(() => import('./requests/RequestPointsPage'), 'RequestPointsPage'),
  },
  sharePointsUserListPage: {
    ...closed,
    name: 'SharePointsUserListRoute',
    address: 'budget/:budgetId/share',
    page: lazily(() => import('./points/ShareRecipientsPage'), 'ShareRecipientsPage'),
  },
  sharePointsPage: {
    ...closed,
    name: 'SharePointsRoute',
    page: lazily(() => import('./points/SharePointsPage'), 'SharePointsPage'),
  },
});
