/*
 * Describes the requests to the backend about budgets and about requests for points, as objects
 * that `run` executes. Each one builds its variables, and its `result`, where there is one, picks
 * the payload out of the nested reply and converts it to the app's own classes. `publishUpdates`
 * then passes on what has changed: a loaded list sends fresh balances to `budgetUpdates`, while
 * mutations that change budgets or close requests remove or reload entries. Loading a page also
 * fills `budgetListOffsets`, which lets `findBudget` try the page where a budget was last seen.
 */
import { parseOutcome } from '#/core/operations/mutationOutcome';
import { mutation, query, required } from '#/core/operations/operation';
import { explicitRejectionIn } from '#/core/operations/rejection';
import { publishTransfer } from '#/models/points/pointUpdates';
import { budgetRequestUpdates, budgetUpdates } from './budgetUpdates';
import {
  BudgetDomain,
  BudgetListDataModel,
  toBudgetDefaultUsersModel,
  toBudgetDomain,
  toBudgetListDataModel,
  toGetBudgetRequestListDataModel,
  toSelectBudgetEntity,
  toShareBudgetCoOwnerDomain,
} from './records';
import {
  ApproveBudgetRequestResponse,
  BudgetCreateResponse,
  BudgetSelectedUsersResponse,
  DeclinedBudgetRequestResponse,
  GetBudgetListResponse,
  GetBudgetRequestListResponse,
  GetSpecificBudgetDetailResponse,
  RequestForPointResponse,
  SelectBudgetResponseData,
  ShareBudgetCoOwnerResponse,
} from './replies';

/** The backend expects budget ids as strings. */
const budgetIdVariables = (budgetId: number | string) => ({ budget_id: String(budgetId) });

/**
 * Shared by the paged list and the query for the general budget, so both return the same model and
 * publish balances in the same way.
 */
const budgetList = {
  tag: 'budget',
  reply: GetBudgetListResponse,
  result: (reply: GetBudgetListResponse | undefined) => {
    const list = reply?.data?.getBudgetList;
    // `checkAccess` is next to `data` in the reply, so the mapped model can't contain it yet and
    // it is added below. `isGeneralBudget` is set according to the array that a budget came in,
    // whatever the budget itself says. `fetchBudgetWithDetails` relies on this flag to skip the
    // details of a general budget.
    const { gen, spl, ...rest } = toBudgetListDataModel(list?.data);
    return new BudgetListDataModel({
      ...rest,
      gen: gen.map((budget) => budget.copyWith({ isGeneralBudget: true })),
      spl: spl.map((budget) => budget.copyWith({ isGeneralBudget: false })),
      checkAccess: list?.checkAccess,
    });
  },
  publishUpdates: (_: unknown, { gen, spl }: BudgetListDataModel) => {
    // The budgets of one reply all get the same `general`. If `gen` is empty, the spread adds
    // nothing, so the update carries the balance alone and not an undefined `general`.
    const [general] = gen;
    for (const { budgetId, balance } of [...gen, ...spl]) {
      budgetUpdates.change(String(budgetId), { balance, ...(general && { general }) });
    }
  },
};

/** The offset in the list at which each budget was last found. */
export const budgetListOffsets = new Map<string, number>();

/** Loads ten budgets from this offset. */
export const getBudgetList = query({
  ...budgetList,
  query: 'budget.query_mobile.budgetlist_query',
  // Offset 80 asks for the positions 80 to 89. `findBudget` advances by the number of budgets
  // received, so it doesn't depend on this limit.
  variables: (offset: number) => ({ offset, limit: 10 }),
  publishUpdates(offset, page) {
    // This method replaces the one from the spread, so the balances have to be published
    // explicitly. The latest load wins: a budget that moved from page 80 to page 70 gets the
    // offset 70 once that page is loaded. `gen` needs no offsets, since `findBudget` takes the
    // general budgets from the first page.
    budgetList.publishUpdates(offset, page);
    for (const { budgetId } of page.spl) budgetListOffsets.set(String(budgetId), offset);
  },
});

/** Loads only the general budget of the user. */
export const getGeneralBudget = query({
  ...budgetList,
  query: 'budget.query.budgetlist_query',
  variables: budgetIdVariables,
});

export const getSpecificBudget = query({
  tag: 'budget',
  query: 'budget.query.budget_query_edit_budget',
  variables: budgetIdVariables,
  reply: GetSpecificBudgetDetailResponse,
  result: (reply) => {
    // The reply is a list even for a single id. If it is empty or missing, the result has the id
    // 0, which tells `fetchBudgetWithDetails` to keep the fields from the list.
    const [budget] = reply?.data?.getSpecificBudget?.data ?? [];
    return budget ? toBudgetDomain(budget) : new BudgetDomain();
  },
});

/** Loads the shares of the owner and the co-owners. */
export const getBudgetCoOwners = query({
  tag: 'budget',
  query: 'budget.query.budget_query',
  // There is no paging here: one request asks for up to 1000 shares, and its result is published
  // as the `shares` of the budget.
  variables: (budgetId: number | string) => ({
    ...budgetIdVariables(budgetId),
    limit: 1000,
    offset: 0,
  }),
  reply: ShareBudgetCoOwnerResponse,
  result: (reply) => toShareBudgetCoOwnerDomain.list(reply?.data?.getBudgetUsers?.data),
  // The page of a co-owner covers that of the budget, and both show the shares.
  publishUpdates: (budgetId, shares) => budgetUpdates.change(String(budgetId), { shares }),
});

/** Loads the budgets that can pay for a request for points. */
export const getSelectedBudgets = query({
  tag: 'budget',
  query: 'budget.query.selected_budget_query',
  variables: budgetIdVariables,
  reply: BudgetSelectedUsersResponse,
  result: (reply) => toBudgetDefaultUsersModel.list(reply?.data?.getBudgetListWithDefault?.data),
});

interface Nomination {
  readonly awardId: string;
  readonly nominationId: string;
}

/** Loads the budgets that can pay for a nomination. */
export const fetchBudgetListByAwardId = query({
  tag: 'award',
  query: 'awards.query.budget_query_new',
  // The backend calls a nomination an appreciation, hence the different name of the id.
  variables: ({ awardId, nominationId }: Nomination) => ({
    award_id: awardId,
    appreciation_id: nominationId,
    offset: 0,
    limit: 1000,
  }),
  reply: SelectBudgetResponseData,
  result: (reply) => {
    // A missing reply or list counts as no budgets, so callers get an empty array.
    const budgets = reply?.data?.fetchBudgetListResponse?.suggestionComments;
    return (budgets ?? []).map(toSelectBudgetEntity);
  },
});

export interface BudgetForm {
  readonly name: string;
  readonly description: string;
  /** A date such as "2024/03/05", or an empty string. */
  readonly startDate: string;
  readonly endDate: string;
  /**
   * Sent as 1 or 0. Both dates are sent in either case.
   */
  readonly hasValidity: boolean;
  readonly awardIds: readonly string[];
}

const budgetFormVariables = (form: BudgetForm) => ({
  budget_name: form.name,
  description: form.description,
  start_date: form.startDate,
  end_date: form.endDate,
  is_date_validity: form.hasValidity ? 1 : 0,
  linked_awards: form.awardIds,
});

/**
 * Creating, updating and deleting share one response class, so they can share this base.
 * `createBudget` adds a `result`, because it needs more than the outcome.
 */
const budgetMutation = {
  tag: 'budget_mob',
  reply: BudgetCreateResponse,
  rejection: explicitRejectionIn,
};

export const createBudget = mutation({
  ...budgetMutation,
  query: 'budget.mutation.add_budget_query',
  variables: (form: BudgetForm) => ({
    add_data: { ...budgetFormVariables(form), is_company_budget: 0 },
  }),
  // The form has no id, so callers learn the id of the new budget from here. For the same reason,
  // `reload` is called without one below.
  result: (reply) => ({ ...parseOutcome(reply), budgetId: reply?.data?.addBudget?.budgetId }),
  publishUpdates: () => budgetUpdates.reload(),
});

export const updateBudget = mutation({
  ...budgetMutation,
  query: 'budget.mutation.update_budget_query',
  // Splits the id from the form, because `budgetFormVariables` covers only the fields that
  // creating and updating have in common.
  variables: ({ budgetId, ...form }: BudgetForm & { budgetId: number }) => ({
    update_data: { ...budgetFormVariables(form), budget_id: budgetId },
  }),
  publishUpdates: ({ budgetId }) => budgetUpdates.reload(String(budgetId)),
});

/**
 * Removes a budget from all views. Its balance returns to the general budget, so the balances are refetched.
 */
export function publishBudgetRemoval(budgetId: number | string): void {
  // Updates address a budget by its id as a string, so 12 and "12" have the same effect.
  budgetUpdates.remove(String(budgetId));
  publishTransfer();
}

export const deleteBudget = mutation({
  ...budgetMutation,
  query: 'budget.mutation.delete_budget_query',
  // The input is the bare id, so `publishBudgetRemoval` can be passed on directly as
  // `publishUpdates`.
  variables: (budgetId: number | string) => ({ delete_data: budgetIdVariables(budgetId) }),
  publishUpdates: publishBudgetRemoval,
});

const requestList = {
  // Asks for the first 100 requests, without further pages. The two queries below differ only in
  // `tag` and `query`.
  variables: () => ({ from_limit: 100, from_offset: 0, status: [0] }),
  reply: GetBudgetRequestListResponse,
  result: (reply: GetBudgetRequestListResponse | undefined) =>
    toGetBudgetRequestListDataModel(reply?.data?.getBudgetRequestList?.data),
};

/** Loads the open requests for points that the user has sent or received. */
export const getBudgetRequestList = query({
  ...requestList,
  tag: 'budget_mob',
  query: 'budget.query.budgetrequestlist_query',
});

/** Loads only the open requests that the user has received. */
export const getRequestsFromYou = query({
  ...requestList,
  tag: 'budget',
  query: 'budget.query.budget_request_from_you_list_query',
});

const requestOperation = {
  tag: 'budget',
  reply: RequestForPointResponse,
  // The response has a field for each of the two mutations. `addBudgetRequest` is taken first, and
  // `createBudgetRequest` if that is null or undefined.
  result: (reply: RequestForPointResponse | undefined) => {
    const { addBudgetRequest, createBudgetRequest } = required(reply?.data, 'data');
    return required(addBudgetRequest ?? createBudgetRequest, 'createBudgetRequest');
  },
};

interface PointsRequest {
  readonly budgetId: number | string;
  readonly reason: string;
}

/** Requests points from the owner of a budget. */
export const requestPoints = mutation({
  ...requestOperation,
  query: 'budget.mutation.create_budget_request_query',
  variables: ({ budgetId, reason }: PointsRequest) => ({
    add_budgetreq_data: { ...budgetIdVariables(budgetId), request_reason: reason },
  }),
});

interface PersonalRequest extends PointsRequest {
  readonly entityId: string;
  readonly userId: string;
}

/** Requests points from another person. Supported by the backend, but not used yet. */
export const requestPointsFrom = mutation({
  ...requestOperation,
  query: 'budget.mutation.add_budgetrequest_query',
  // `entityId` and `userId` both belong to the person who is asked, not to the user who asks.
  variables: ({ budgetId, reason, entityId, userId }: PersonalRequest) => ({
    add_budgetreq_data: {
      ...budgetIdVariables(budgetId),
      request_reason: reason,
      requested_from_entity_id: entityId,
      requested_to_id: userId,
    },
  }),
});

/** Removes a request from all lists, and refetches the balances. */
export function publishRequestRemoval(requestId: number): void {
  // An approval moves points, so the balances are outdated as well as the list. Declining doesn't
  // come through here.
  budgetRequestUpdates.remove(String(requestId));
  publishTransfer();
}

interface Approval {
  readonly requestId: number;
  /** The budget that pays. */
  readonly budgetId: number;
  readonly points: number;
}

export const approveBudgetRequest = mutation({
  tag: 'budget',
  query: 'budget.mutation.approve_budget_query',
  // The ids and the points are sent as strings, so 250 points become "250".
  variables: ({ requestId, budgetId, points }: Approval) => ({
    approve_budgetreq_data: {
      approver_budget_id: String(budgetId),
      budget_request_id: String(requestId),
      points: String(points),
    },
  }),
  reply: ApproveBudgetRequestResponse,
  rejection: explicitRejectionIn,
  publishUpdates: ({ requestId }) => publishRequestRemoval(requestId),
});

export const declineBudgetRequest = mutation({
  tag: 'budget_mob',
  query: 'budget.mutation.decline_budget_query',
  variables: ({ requestId, reason }: { requestId: number; reason: string }) => ({
    decline_budgetreq_data: { budget_request_id: String(requestId), decline_reason: reason },
  }),
  reply: DeclinedBudgetRequestResponse,
  rejection: explicitRejectionIn,
  // No points move, so removing the request is enough and `publishTransfer` isn't called.
  publishUpdates: ({ requestId }) => budgetRequestUpdates.remove(String(requestId)),
});
