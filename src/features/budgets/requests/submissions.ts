/*
 * Defines the submissions for requesting points and for approving or rejecting a request.
 * RequestForm sends the first, and DeclineSheet passes the rejection to useRequestDecision. Each
 * has a verify function that fetches a list again to find out whether the sending took effect: a
 * request is found by its new id, an answer by the absence of the request from the open ones. The
 * approval and the rejection share that second check, and isOpen is exported so that
 * useRequestDecision can use it after a refusal.
 */
import { excerpt } from '#/core/format/truncate';
import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import { successMessage } from '#/messages/successMessage';
import { text } from '#/messages/text';
import {
  approveBudgetRequest,
  declineBudgetRequest,
  getBudgetRequestList,
  getRequestsFromYou,
  publishRequestRemoval,
  requestPoints,
} from '#/models/budgets/operations';
import { formatBalance } from '#/views/format/points';
import { pointsName } from '#/views/format/usePointsName';
import { balanceHint } from '../points/balanceHint';

interface RequestInput {
  readonly budgetId: string;
  readonly budget: string;
  readonly reason: string;
}

export const pointsRequest = submission({
  kind: 'request for points',
  // The same reason for the same budget gives the same key, such as "7: Team lunch"; another
  // reason gives another key.
  dedupeKey: ({ budgetId, reason }) => `${budgetId}: ${reason}`,
  // Include the reason, because users can send several requests for the same budget.
  name: ({ budget, reason }) =>
    `${text('request_for_points', pointsName())}: ${excerpt(reason)} (${budget})`,
  // Records which matching requests exist beforehand, so that verify can tell the new one from
  // older ones with the same text.
  prepare: async (request: RequestInput) => fetchOwnRequestIds(request),
  send: (request) => run(requestPoints, request),
  verify: async (request, previousIds) => {
    const ids = await fetchOwnRequestIds(request);
    // Ids are compared rather than counted. If 4 and 9 were open before and 9 and 12 are now, the
    // length is still two, but 12 proves that the request was received. An unchanged or shorter
    // list proves nothing and gives undefined.
    return ids.some((id) => !previousIds.includes(id)) ? successMessage() : undefined;
  },
  // The request isn't listed any more once the owner has answered it.
  mayDisappear: true,
  hint: ({ budgetId }) => balanceHint(budgetId),
});

/** Returns the ids of the user's open requests for this budget with the same reason. */
async function fetchOwnRequestIds({ budgetId, reason }: RequestInput): Promise<readonly number[]> {
  // String() is needed because the listed budget ids aren't strings, and a strict comparison with
  // budgetId would never match.
  const { requestedByYou } = await run(requireContent(getBudgetRequestList));
  return requestedByYou
    .filter((request) => String(request.budgetId) === budgetId && request.requestReason === reason)
    .map(({ budgetRequestId }) => budgetRequestId);
}

interface RequestReference {
  readonly requestId: number;
  readonly requester: string;
}

interface Payment extends RequestReference {
  readonly budgetId: number;
  readonly budget: string;
  readonly points: number;
}

export const pointsRequestApproval = submission({
  kind: 'yes to a request for points',
  happensOnce: true,
  // The amount and the budget aren't part of the key, so paying 50 or 80 points for request 31 has
  // the same key, "31".
  dedupeKey: ({ requestId }) => String(requestId),
  name: ({ points, requester, budget }) =>
    text('points_for', formatBalance(points), pointsName(), requester, budget),
  send: (payment: Payment) => run(approveBudgetRequest, payment),
  verify: findAnsweredRequest,
});

/**
 * The key is the request id without the reason, so rewording the reason doesn't make it another
 * rejection. Unlike the approval, which moves points and is marked happensOnce, this one is marked
 * isIdempotent.
 */
export const pointsRequestRejection = submission({
  kind: 'no to a request for points',
  dedupeKey: ({ requestId }) => String(requestId),
  name: ({ requester }) => `${text('decline_budget_request')}: ${requester}`,
  send: (response: RequestReference & { readonly reason: string }) =>
    run(declineBudgetRequest, response),
  verify: findAnsweredRequest,
  isIdempotent: true,
});

/**
 * Checks whether a request was answered. It may have been accepted or declined on another device.
 */
async function findAnsweredRequest({ requestId }: RequestReference) {
  // The message doesn't say which answer was given, because the absence of a request doesn't
  // reveal it.
  return (await isOpen(requestId)) ? undefined : { message: text('request_answered') };
}

/**
 * Fetches the requests to the user, not the user's own, and looks for the id. After a rejected
 * submission, useRequestDecision keeps the sheet open on true and closes it on false.
 */
export async function isOpen(requestId: number): Promise<boolean> {
  const { requestedFromYou } = await run(requireContent(getRequestsFromYou));
  const exists = requestedFromYou.some(({ budgetRequestId }) => budgetRequestId === requestId);
  // Publishes the removal as well, so calling this function can change what views show, even
  // though it reads like a plain query.
  if (!exists) publishRequestRemoval(requestId);
  return exists;
}
