/*
 * Registers the pages of the budgets feature with their names, paths and loaders. The entries
 * spread the same access settings, so the permission and title are set in one place. The imports
 * sit inside functions, so a page's module isn't loaded until its loader runs.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

/** Only users with access to budgets can open these pages. */
const budgetAccess = { needs: 'budgets', title: 'budgets' } as const;

/**
 * The keys double as type names: RequestPointsPage takes its props from
 * PageProps<'requestPointsPage'>, so renaming a key affects the page too. The second argument of
 * lazyView must be the name under which the module exports the page. Where a path is an object,
 * its keys are alternative patterns and its values the parameters that the pattern itself doesn't
 * contain. Adding points without a co-owner, for example, sets entityId to '' and isAdd to true,
 * while the deduct path takes entityId from the address and sets isAdd to false. Entries without a
 * path, such as sharePointsPage, declare none.
 */
export const budgetPages = pages({
  budgetPage: {
    ...budgetAccess,
    name: 'ManageBudgetsRoute',
    path: { budget: {}, myBudgets: {} },
    page: lazyView(() => import('./list/MyBudgetsPage'), 'MyBudgetsPage'),
  },
  budgetRequestsPage: {
    ...budgetAccess,
    name: 'BudgetRequestsRoute',
    path: 'budget/pending-budget-request-list',
    page: lazyView(() => import('./requests/BudgetRequestsPage'), 'BudgetRequestsPage'),
  },
  createBudgetPage: {
    ...budgetAccess,
    name: 'CreateBudgetRoute',
    path: 'budget/create',
    page: lazyView(() => import('./form/CreateBudgetPage'), 'CreateBudgetPage'),
  },
  editBudgetPage: {
    ...budgetAccess,
    name: 'EditBudgetRoute',
    path: 'budget/:budgetId/edit',
    page: lazyView(() => import('./form/EditBudgetPage'), 'EditBudgetPage'),
  },
  awardListPage: {
    ...budgetAccess,
    name: 'AwardListRoute',
    page: lazyView(() => import('./form/AwardPickerPage'), 'AwardPickerPage'),
  },
  budgetDetailsPage: {
    ...budgetAccess,
    name: 'BudgetsDetailsRoute',
    path: 'budget/:budgetId',
    page: lazyView(() => import('./details/BudgetDetailsPage'), 'BudgetDetailsPage'),
  },
  budgetCoOwnerPage: {
    ...budgetAccess,
    name: 'BudgetCoOwnersRoute',
    path: 'budget/:budgetId/co-owners/:entityId',
    page: lazyView(() => import('./coOwner/CoOwnerPage'), 'CoOwnerPage'),
  },
  addPointsPage: {
    ...budgetAccess,
    name: 'AddPointsRoute',
    path: {
      'budget/:budgetId/add': { entityId: '', isAdd: true },
      'budget/:budgetId/co-owners/:entityId/add': { isAdd: true },
      'budget/:budgetId/co-owners/:entityId/deduct': { isAdd: false },
    },
    page: lazyView(() => import('./points/AddPointsPage'), 'AddPointsPage'),
  },
  requestPointsPage: {
    ...budgetAccess,
    name: 'RequestForPointsRoute',
    path: 'budget/:budgetId/request',
    page: lazyView(() => import('./requests/RequestPointsPage'), 'RequestPointsPage'),
  },
  sharePointsUserListPage: {
    ...budgetAccess,
    name: 'SharePointsUserListRoute',
    path: 'budget/:budgetId/share',
    page: lazyView(() => import('./points/ShareRecipientsPage'), 'ShareRecipientsPage'),
  },
  sharePointsPage: {
    ...budgetAccess,
    name: 'SharePointsRoute',
    page: lazyView(() => import('./points/SharePointsPage'), 'SharePointsPage'),
  },
});
