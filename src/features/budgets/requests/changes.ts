/*
 * Defines the changes for asking for points, accepting a request and declining one. Each has a
 * send operation and a verify function that reads a request list again, so the outcome can be
 * judged without the reply to the sending. Asking looks for a new id among the user's own
 * requests. Accepting and declining share a check that counts a request as answered when it is
 * gone from the list of requests to the user.
 */
import { change } from '#/core/changes/change';
import { beginningOf } from '#/core/format/readable';
import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import {
  approveBudgetRequest,
  declineBudgetRequest,
  getBudgetRequestList,
  getRequestsFromYou,
  requestIsAnswered,
  requestPoints,
} from '#/models/budgets/operations';
import { formatBalance } from '#/views/format/points';
import { pointsName } from '#/views/format/usePointsName';
import { balanceHint } from '../points/balanceHint';

interface Request {
  readonly budgetId: string;
  readonly budget: string;
  readonly reason: string;
}

/** Asks the owner of a budget for more of it. */
export const asking = change({
  kind: 'request for points',
  // Budget and reason together identify a request, so "7: Team lunch" and "7: Farewell gift" are
  // different things although the budget is the same.
  thing: ({ budgetId, reason }) => `${budgetId}: ${reason}`,
  // Somebody may ask for more of one budget twice.
  name: ({ budget, reason }) =>
    `${text('request_for_points', pointsName())}: ${beginningOf(reason)} (${budget})`,
  // These ids are the baseline for verify: without them, an older request with the same words
  // would pass for the new one.
  prepare: async (request: Request) => idsOf(request),
  send: (request) => run(requestPoints, request),
  verify: async (request, before) => {
    const ids = await idsOf(request);
    // With ids 4 and 9 before and 4, 9 and 12 now, 12 is new and the request has arrived. If there
    // are still just 4 and 9, the result is undefined.
    return ids.some((id) => !before.includes(id)) ? arrived() : undefined;
  },
  // The owner may have answered it already.
  mayDisappear: true,
  hint: ({ budgetId }) => balanceHint(budgetId),
});

/** The user's open requests in these words. */
async function idsOf({ budgetId, reason }: Request): Promise<readonly number[]> {
  // The list has numeric budget ids, while a request carries a string, hence the conversion. The
  // reason must match exactly, including spaces and case.
  const { requestedByYou } = await run(certain(getBudgetRequestList));
  return requestedByYou
    .filter((one) => String(one.budgetId) === budgetId && one.requestReason === reason)
    .map(({ budgetRequestId }) => budgetRequestId);
}

interface Answer {
  readonly requestId: number;
  readonly requester: string;
}

interface Payment extends Answer {
  readonly budgetId: number;
  readonly budget: string;
  readonly points: number;
}

/** Pays what a colleague has asked for. */
export const accepting = change({
  kind: 'yes to a request for points',
  happensOnce: true,
  thing: ({ requestId }) => String(requestId),
  name: ({ points, requester, budget }) =>
    text('points_for', formatBalance(points), pointsName(), requester, budget),
  send: (payment: Payment) => run(approveBudgetRequest, payment),
  verify: answered,
});

export const declining = change({
  kind: 'no to a request for points',
  thing: ({ requestId }) => String(requestId),
  name: ({ requester }) => `${text('decline_budget_request')}: ${requester}`,
  send: (answer: Answer & { readonly reason: string }) => run(declineBudgetRequest, answer),
  verify: answered,
  isSameTwice: true,
});

/** One that is no longer open has been answered; perhaps otherwise, from another device. */
async function answered({ requestId }: Answer) {
  // An open request gives undefined, which means there is no sign of an answer yet.
  return (await isOpen(requestId)) ? undefined : { message: text('request_answered') };
}

export async function isOpen(requestId: number): Promise<boolean> {
  const { requestedFromYou } = await run(certain(getRequestsFromYou));
  const isThere = requestedFromYou.some(({ budgetRequestId }) => budgetRequestId === requestId);
  // Asking isOpen has a side effect: a request that is missing from the fresh list is also
  // reported as answered.
  if (!isThere) requestIsAnswered(requestId);
  return isThere;
}
