import {
  ApproveBudgetRequestResponse,
  DeclinedBudgetRequestResponse,
  GetBudgetRequestListResponse,
  RequestedByYou,
  RequestForPointResponse,
} from '#/models/budgets/replies';
import { answer, fill } from '../api/answer';
import type { Context, Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { entityIdOf, personWith } from '../api/people';
import { mapIn, numberIn, pageOf, textIn, type Variables } from '../api/variables';
import type { Budget, BudgetRequest } from '../company/budgets/budget';
import { budgets } from '../company/budgets/budgets';
import { budgetRequests } from '../company/budgets/requests';
import { NotPossible } from '../company/not-possible';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';

export const operations: Operations = {
  'budget.query.budgetrequestlist_query': (variables, context) =>
    requestsOf(variables, context, budgetRequests(context.company).openBy(context.user)),

  'budget.query.budget_request_from_you_list_query': (variables, context) =>
    requestsOf(variables, context, []),

  'budget.mutation.create_budget_request_query': (variables, context) => {
    const createBudgetRequest = ask(variables, context, ({ ownerId }) =>
      people(context.company).get(ownerId),
    );
    return answer(RequestForPointResponse, { createBudgetRequest });
  },

  'budget.mutation.add_budgetrequest_query': (variables, context) => {
    const asked = mapIn(variables, 'add_budgetreq_data').requested_to_id;
    const addBudgetRequest = ask(variables, context, () => personWith(context.company, asked));
    return answer(RequestForPointResponse, { addBudgetRequest });
  },

  'budget.mutation.approve_budget_query': (variables, { company, user }) => {
    const approval = mapIn(variables, 'approve_budgetreq_data');
    const budgetRequestId = numberIn(approval, 'budget_request_id');
    const result = outcomeOf('The points are on their way.', () => {
      const source = budgets(company).heldBy(user, numberIn(approval, 'approver_budget_id'));
      const points = numberIn(approval, 'points');
      budgetRequests(company).approve(user, budgetRequestId, source, points);
    });
    return answer(ApproveBudgetRequestResponse, {
      approveBudgetRequest: { ...result, budgetRequestId },
    });
  },

  'budget.mutation.decline_budget_query': (variables, { company, user }) => {
    const refusal = mapIn(variables, 'decline_budgetreq_data');
    const budgetRequestId = numberIn(refusal, 'budget_request_id');
    const result = outcomeOf('The request is declined.', () => {
      budgetRequests(company).decline(user, budgetRequestId, textIn(refusal, 'decline_reason'));
    });
    return answer(DeclinedBudgetRequestResponse, {
      declineBudgetRequest: { ...result, budgetRequestId },
    });
  },
};

function ask(
  variables: Variables,
  { company, user }: Context,
  askedAbout: (budget: Budget) => Person | undefined,
) {
  const data = mapIn(variables, 'add_budgetreq_data');
  return outcomeOf('Your request is on its way.', () => {
    const budget = budgets(company).heldBy(user, numberIn(data, 'budget_id'));
    const asked = askedAbout(budget);
    if (!asked) throw new NotPossible('Please choose whom you want to ask.');
    budgetRequests(company).ask(user, budget, asked, textIn(data, 'request_reason'));
  });
}

function requestsOf(variables: Variables, context: Context, byYou: readonly BudgetRequest[]) {
  const fromYou = budgetRequests(context.company).openTo(context.user);
  const paging = { offset: variables.from_offset, limit: variables.from_limit };
  const entries = (requests: readonly BudgetRequest[]) =>
    pageOf(requests, paging).map((request) => requestOf(request, context));
  return answer(GetBudgetRequestListResponse, {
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

function requestOf(request: BudgetRequest, { company, media }: Context): RequestedByYou {
  const requester = people(company).get(request.requesterId);
  return fill(RequestedByYou, {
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
      dpImage: media(requester.picture),
      employeeUserId: String(requester.id),
    },
  });
}
