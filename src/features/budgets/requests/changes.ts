import { change } from '#/core/changes/change';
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

interface Request {
  readonly budgetId: string;
  readonly budget: string;
  readonly reason: string;
}

/** Asks the owner of a budget for more of it. */
export const asking = change({
  kind: 'request for points',
  thing: ({ budgetId, reason }) => `${budgetId}: ${reason}`,
  name: ({ budget }) => `${text('request_for_points', pointsName())}: ${budget}`,
  prepare: async (request: Request) => idsOf(request),
  send: (request) => run(requestPoints, request),
  verify: async (request, before) => {
    const ids = await idsOf(request);
    return ids.some((id) => !before.includes(id)) ? arrived() : undefined;
  },
});

/** The user's open requests in these words. */
async function idsOf({ budgetId, reason }: Request): Promise<readonly number[]> {
  const { requestedByYou } = await run(certain(getBudgetRequestList));
  return requestedByYou
    .filter((one) => String(one.budgetId) === budgetId && one.requestReason === reason)
    .map(({ budgetRequestId }) => budgetRequestId);
}

interface Payment {
  readonly budgetId: number;
  readonly budget: string;
  readonly points: number;
}

interface Answer {
  readonly requestId: number;
  readonly requester: string;
  /** What the requester gets. Without it the answer is no. */
  readonly payment?: Payment;
  readonly reason?: string;
}

/** A request is answered once, with a yes or a no. One that is no longer open has been answered. */
export const answering = change({
  kind: 'answer to a request for points',
  thing: ({ requestId }) => String(requestId),
  name: ({ requester, payment }) =>
    payment
      ? text('points_for', formatBalance(payment.points), pointsName(), requester, payment.budget)
      : `${text('decline_budget_request')}: ${requester}`,
  send: ({ requestId, payment, reason = '' }: Answer) =>
    payment
      ? run(approveBudgetRequest, { requestId, ...payment })
      : run(declineBudgetRequest, { requestId, reason }),
  // The answer that it has may be another one, from another device.
  verify: async ({ requestId }) =>
    (await isOpen(requestId)) ? undefined : { message: text('request_answered') },
});

export async function isOpen(requestId: number): Promise<boolean> {
  const { requestedFromYou } = await run(certain(getRequestsFromYou));
  const isThere = requestedFromYou.some(({ budgetRequestId }) => budgetRequestId === requestId);
  if (!isThere) requestIsAnswered(requestId);
  return isThere;
}
