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

/** The account statement, newest movement first. No reply at all doesn't mean that nothing has moved. */
export const fetchPointsHistory = pagedQuery({
  tag: 'pthistory',
  query: 'pointshistory.query.fetch_points_history',
  reply: AccountStatementResponseData,
  result: (reply) =>
    toAccountStatementDataModel.list(
      required(reply, 'body').data?.accountSatementResponse?.accountStatementData,
    ),
});

/** The colleagues who can be given points. */
export const getEmployeeList = pagedQuery({
  tag: 'budget',
  query: 'budget.query.users_query',
  variables: (searchTerm: string) => ({ search_term: searchTerm }),
  reply: SuperAdminResponseData,
  result: (reply) => toSuperAdminEmployeeDomain.list(reply?.data?.fetchAllUsers?.data),
});

interface PointsTransfer {
  readonly budgetId: number;
  /** The user's general budget. */
  readonly fromBudgetId: string;
  /** Negative where points are taken back. */
  readonly points: number;
}

interface Person {
  /** The share of the budget that receives, and the person who owns it. */
  readonly entityId: string;
  readonly userId: string;
}

type TransferInput = Omit<PointsTransfer, 'budgetId'> & { readonly budgetId: number | string };

/** Some ids of budgets travel as text and some as numbers: the backend takes them no other way. */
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
  // It often means that there is less by now than the page says.
  onRejected: publishTransfer,
};

/** Gives a co-owner more of a budget, or takes some back. */
export const addPoints = mutation({
  ...addPointsOptions,
  variables: (move: PointsTransfer & Person) => ({
    points_data: { ...transferVariables(move), ...recipientVariables(move) },
  }),
});

interface PointsGift extends Person {
  readonly budgetId: string;
  readonly points: number;
}

/** Gives a colleague points of a budget. */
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

/** Ends a co-owner's share: all that is left of it returns to the budget. */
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
  variables: (move: PointsTransfer) => ({ points_data: transferVariables(move) }),
  reply: AddPointsFromOwnGPBudgetResponse,
  publishUpdates({ budgetId, fromBudgetId, points }) {
    publishSpentPoints(fromBudgetId, points);
    publishSpentPoints(budgetId, -points);
    publishTransfer();
  },
  onRejected: publishTransfer,
});
