/*
 * Answers the operations on requests for budget points: listing them, asking for points, approving
 * and declining. The two ways to ask share createRequest and differ in how the approver is found,
 * and the two lists share listRequests and differ in what they pass as the user's own requests.
 * The mutations make their change inside runWithOutcome and copy its result into the reply. The
 * budgets and the requests themselves are reached through budgets(company) and
 * budgetRequests(company).
 */
import {
  ApproveBudgetRequestResponse,
  DeclinedBudgetRequestResponse,
  GetBudgetRequestListResponse,
  RequestedByYou,
  RequestForPointResponse,
} from '#/models/budgets/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { entityIdOf, findPerson } from '../api/people';
import { getMap, getNumber, getPage, getText, type Variables } from '../api/variables';
import type { Budget, BudgetRequest } from '../company/budgets/budget';
import { budgets } from '../company/budgets/budgets';
import { budgetRequests } from '../company/budgets/requests';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { RuleViolation } from '../company/rule-violation';

/**
 * Both list operations fill requestedFromYou, because listRequests looks that up itself. The
 * second one passes an empty list for the user's own requests, so its requestedByYou is empty and
 * its totalByYou is 0.
 */
export const operations: OperationTable = {
  'budget.query.budgetrequestlist_query': (variables, context) =>
    listRequests(variables, context, budgetRequests(context.company).openRequestsBy(context.user)),

  'budget.query.budget_request_from_you_list_query': (variables, context) =>
    listRequests(variables, context, []),

  'budget.mutation.create_budget_request_query': (variables, context) => {
    // Here the owner of the budget is asked. The callback gets the budget that createRequest has
    // already looked up, so this operation reads no approver from the input.
    const createBudgetRequest = createRequest(variables, context, ({ ownerId }) =>
      people(context.company).get(ownerId),
    );
    return createReply(RequestForPointResponse, { createBudgetRequest });
  },

  'budget.mutation.add_budgetrequest_query': (variables, context) => {
    // The person to ask comes from the input as it is, without getNumber. If findPerson returns
    // nothing for it, createRequest refuses with a message to choose somebody.
    const approverId = getMap(variables, 'add_budgetreq_data').requested_to_id;
    const addBudgetRequest = createRequest(variables, context, () =>
      findPerson(context.company, approverId),
    );
    return createReply(RequestForPointResponse, { addBudgetRequest });
  },

  'budget.mutation.approve_budget_query': (variables, { company, user }) => {
    const approval = getMap(variables, 'approve_budgetreq_data');
    // The id is read before runWithOutcome because the reply repeats it, also when the approval
    // does not go through.
    const budgetRequestId = getNumber(approval, 'budget_request_id');
    const result = runWithOutcome('The points are on their way.', () => {
      // The budget that pays is looked up for the acting user, and approve is reached only if this
      // lookup returns.
      const source = budgets(company).requireHolder(
        user,
        getNumber(approval, 'approver_budget_id'),
      );
      // The approver decides on the amount. It cannot be taken from the request, because
      // createRequest passes on a budget, an approver and a reason, but no points.
      const points = getNumber(approval, 'points');
      budgetRequests(company).approve(user, budgetRequestId, source, points);
    });
    return createReply(ApproveBudgetRequestResponse, {
      approveBudgetRequest: { ...result, budgetRequestId },
    });
  },

  'budget.mutation.decline_budget_query': (variables, { company, user }) => {
    const refusal = getMap(variables, 'decline_budgetreq_data');
    const budgetRequestId = getNumber(refusal, 'budget_request_id');
    const result = runWithOutcome('The request is declined.', () => {
      budgetRequests(company).decline(user, budgetRequestId, getText(refusal, 'decline_reason'));
    });
    return createReply(DeclinedBudgetRequestResponse, {
      declineBudgetRequest: { ...result, budgetRequestId },
    });
  },
};

/**
 * Creates a request within runWithOutcome. The order matters: the budget has to be found first,
 * since findApprover may need its owner, and the request is created only once both are known.
 */
function createRequest(
  variables: Variables,
  { company, user }: OperationContext,
  findApprover: (budget: Budget) => Person | undefined,
) {
  const data = getMap(variables, 'add_budgetreq_data');
  return runWithOutcome('Your request is on its way.', () => {
    const budget = budgets(company).requireHolder(user, getNumber(data, 'budget_id'));
    const approver = findApprover(budget);
    // Thrown inside the callback, so it goes to runWithOutcome first and not straight to the
    // handler. No request has been created by then.
    if (!approver) throw new RuleViolation('Please choose whom you want to ask.');
    budgetRequests(company).createRequest(user, budget, approver, getText(data, 'request_reason'));
  });
}

function listRequests(
  variables: Variables,
  context: OperationContext,
  byYou: readonly BudgetRequest[],
) {
  const fromYou = budgetRequests(context.company).openRequestsTo(context.user);
  // This query has its own names for the paging variables, so they are mapped to offset and limit.
  // The same page is cut from both lists, which means that the app cannot page through one without
  // the other.
  const paging = { offset: variables.from_offset, limit: variables.from_limit };
  const entries = (requests: readonly BudgetRequest[]) =>
    getPage(requests, paging).map((request) => toRequestEntry(request, context));
  // The totals count the full lists and not the pages. With 25 open requests to the user and a
  // page of 10, requestedFromYou has 10 entries and totalFromYou is 25.
  return createReply(GetBudgetRequestListResponse, {
    getBudgetRequestList: {
      success: 1,
      data: {
        requestedFromYou: entries(fromYou),
        requestedByYou: entries(byYou),
        totalFromYou: fromYou.length,
        totalByYou: byYou.length,
      },
    },
  });
}

/**
 * Builds the entry for either list. The budget is looked up with find, so a request whose budget
 * is not found still gets an entry, with an undefined budgetName. The requester has no such
 * fallback: the fields of that person are read without a check.
 */
function toRequestEntry(
  request: BudgetRequest,
  { company, mediaUrl }: OperationContext,
): RequestedByYou {
  const requester = people(company).get(request.requesterId);
  return createRecord(RequestedByYou, {
    budgetRequestId: request.id,
    requesterEntityId: entityIdOf(requester),
    requestedFromEntityId: entityIdOf(people(company).get(request.askedId)),
    dateCreated: request.at.toISOString(),
    budgetId: request.budgetId,
    requestReason: request.reason,
    budgetName: budgets(company).find(request.budgetId)?.name,
    requesterName: {
      name: requester.fullName,
      email: requester.email,
      dpImage: mediaUrl(requester.picture),
      employeeUserId: String(requester.id),
    },
  });
}
