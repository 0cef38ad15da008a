import type { AppException } from '#/core/failures/appException';
import { Refusal } from '#/core/failures/refusal';
import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import { budgetRequestUpdates } from '#/models/budgets/budgetUpdates';
import { getRequestsFromYou, requestIsAnswered } from '#/models/budgets/operations';
import type { RequestedByYouModel } from '#/models/budgets/records';
import { pointsMoved } from '#/models/points/pointUpdates';
import type { AddPointsDomain } from '#/models/points/records';
import { appNavigator } from '#/navigation/appNavigator';
import type { Close } from '#/navigation/pages/pageTable';

/** Answers a request once: one that is no longer open has been answered. */
export function useAnswer<Given extends readonly unknown[]>(
  { budgetRequestId }: RequestedByYouModel,
  close: Close,
  send: (...given: Given) => Promise<AddPointsDomain>,
) {
  const answer = async (...given: Given) => {
    const { message } = await send(...given);
    close();
    appNavigator().showNeutralSnackBar(message);
  };
  const findOut = async () => {
    const { requestedFromYou } = await run(getRequestsFromYou);
    if (requestedFromYou.some((open) => open.budgetRequestId === budgetRequestId)) return false;
    requestIsAnswered(budgetRequestId);
    close();
    return true;
  };
  // Somebody may have answered it on another device, or spent what a budget had.
  const onError = (failure: AppException) => {
    if (!(failure instanceof Refusal)) return;
    budgetRequestUpdates.reload();
    pointsMoved();
  };
  return useWork(answer, { findOut, onError });
}
