import type { AppException } from '#/core/failures/appException';
import { Refusal } from '#/core/failures/refusal';
import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { useChange } from '#/core/state/useChange';
import { text } from '#/messages/text';
import { getRequestsFromYou, requestIsAnswered } from '#/models/budgets/operations';
import type { RequestedByYouModel } from '#/models/budgets/records';
import { pointsMoved } from '#/models/points/pointUpdates';
import type { AddPointsDomain } from '#/models/points/records';
import { appNavigator } from '#/navigation/appNavigator';
import type { Close } from '#/navigation/pages/pageTable';

/** Answers a request once: one that is no longer open has been answered. */
export function useAnswer<Given = void>(
  { budgetRequestId }: RequestedByYouModel,
  close: Close,
  send: (given: Given) => Promise<AddPointsDomain>,
  draft?: string,
) {
  const isOpen = async () => {
    const { requestedFromYou } = await run(certain(getRequestsFromYou));
    const isThere = requestedFromYou.some((open) => open.budgetRequestId === budgetRequestId);
    if (!isThere) requestIsAnswered(budgetRequestId);
    return isThere;
  };
  // The request may have been answered on another device, or the budget's points been spent.
  const onError = async (failure: AppException) => {
    if (!(failure instanceof Refusal)) return;
    if (await isOpen()) pointsMoved();
    else close();
  };
  const tell = ({ message }: { readonly message: string }) => {
    close();
    appNavigator().showNeutralSnackBar(message);
  };
  return useChange(
    {
      send,
      // The answer that it has may be another one, from another device.
      lookAfter: async () => ((await isOpen()) ? undefined : { message: text('request_answered') }),
      done: tell,
      doneEarlier: tell,
    },
    { onError, draft, name: `answer to request ${budgetRequestId}` },
  );
}
