import { mutation, pagedQuery, required } from '#/core/operations/operation';
import { toSuperAdminEmployeeDomain } from '#/models/people/records';
import { SuperAdminResponseData } from '#/models/people/replies';
import { publishSpentPoints, publishTransfer } from './pointUpdates';
import { toAccountStatementDataModel } from './records';
import {
  AccountStatementResponseData,
  AddPointsFromOwnGPBudgetResponse,
  AddPointsResponse,
} from './replies';

/** Loads the account statement, latest transaction first. Throws if the response is empty. */
export const fetchPointsHistory = pagedQuery({
  tag: 'pthistory',
  query: 'pointshistory.query.fetch_points_history',
  reply: AccountStatementResponseData,
  result: (reply) =>
    toAccountStatementDataModel.list(
      required(reply, 'body').data?.accountSatementResponse?.accountStatementData,
    ),
});

/** Loads the colleagues who can receive points. */
export const getEmployeeList = pagedQuery({
  tag: 'budget',
  query: 'budget.query.users_query',
  variables: (searchTerm: string) => ({ search_term: searchTerm }),
  reply: SuperAdminResponseData,
  result: (reply) => toSuperAdminEmployeeDomain.list(reply?.data?.fetchAllUsers?.data),
});

interface PointsTransfer {
  readonly budgetId: number;
  /** The general budget of the user, which pays. */
  readonly fromBudgetId: string;
  /** Negative if points are deducted. */
  readonly points: number;
}

interface Person {
  /** The share of the budget that receives the points. */
  readonly entityId: string;
  readonly userId: string;
}

type TransferInput = Omit<PointsTransfer, 'budgetId'> & { readonly budgetId: number | string };

/** The backend requires some budget ids as strings and others as numbers. */
const transferVariables = ({ budgetId, fromBudgetId, points }: TransferInput) => ({
  budget_id: budgetId,
  from_budget_id: fromBudgetId,
  point_type: points < 0 ? 'DAP' : 'AP',
  points: String(points),
  sent_point_type: 'AP',
});

const recipientVariables = ({ entityId, userId }: Person) => ({
  received_by: entityId,
  selected_user_id: userId,
});

const addPointsOptions = {
  tag: 'points',
  query: 'budget.mutation.add_points_query',
  reply: AddPointsResponse,
  publishUpdates({ budgetId, points, entityId }: Omit<TransferInput, 'fromBudgetId'> & Person) {
    publishSpentPoints(budgetId, points, entityId);
    publishTransfer();
  },
  // Refetch the balances, because a rejection often means that they are lower than the page shows.
  onRejected: publishTransfer,
};

/** Adds points to the share of a co-owner, or deducts them. */
export const addPoints = mutation({
  ...addPointsOptions,
  variables: (transfer: PointsTransfer & Person) => ({
    points_data: { ...transferVariables(transfer), ...recipientVariables(transfer) },
  }),
});

interface PointsGift extends Person {
  readonly budgetId: string;
  readonly points: number;
}

/** Gives a colleague points from a budget. */
export const sharePoints = mutation({
  ...addPointsOptions,
  variables: ({ budgetId, points, ...person }: PointsGift) => ({
    points_data: {
      ...transferVariables({ budgetId, fromBudgetId: budgetId, points }),
      ...recipientVariables(person),
    },
  }),
});

interface CoOwnerInput extends Person {
  readonly budgetId: number;
  readonly balance: number;
}

/** Removes a co-owner from a budget. The rest of their share returns to the budget. */
export const removeCoOwner = mutation({
  ...addPointsOptions,
  publishUpdates: publishTransfer,
  variables: ({ budgetId, balance, ...person }: CoOwnerInput) => ({
    points_data: {
      budget_id: budgetId,
      from_budget_id: budgetId,
      is_deleted: 1,
      point_type: 'DAP',
      points: -Math.trunc(balance),
      received_by: person.entityId,
      selected_user_id: person.userId,
      sent_point_type: 'AP',
    },
  }),
});

export const addPointsFromGeneralBudget = mutation({
  tag: 'points',
  query: 'budget.mutation.add_points_from_general_budget_query',
  variables: (transfer: PointsTransfer) => ({ points_data: transferVariables(transfer) }),
  reply: AddPointsFromOwnGPBudgetResponse,
  publishUpdates({ budgetId, fromBudgetId, points }) {
    publishSpentPoints(fromBudgetId, points);
    publishSpentPoints(budgetId, -points);
    publishTransfer();
  },
  onRejected: publishTransfer,
});
