import type { Change } from '#/core/changes/change';
import type { Draft } from '#/core/changes/drafts';
import { useChange } from '#/core/changes/useChange';
import type { AppException } from '#/core/failures/appException';
import { Refusal } from '#/core/failures/refusal';
import { pointsMoved } from '#/models/points/pointUpdates';
import { tellAndClose } from '#/navigation/tellAndClose';
import { isOpen } from './changes';
import type { OpenRequest } from './openRequest';

/** Answers a request; its sheet closes once it has an answer. */
export function useAnswer<Given>(
  answer: Change<Given>,
  { request, close }: OpenRequest,
  draft?: Draft,
) {
  // The request may have been answered on another device, or the budget's points been spent.
  const onError = async (failure: AppException) => {
    if (!(failure instanceof Refusal)) return;
    if (await isOpen(request.budgetRequestId)) pointsMoved();
    else close();
  };
  return useChange(answer, {
    draft,
    onError,
    done: tellAndClose(close, 'showNeutralSnackBar'),
  });
}

/** Which request is answered, and whose it is. */
export const answerTo = ({ budgetRequestId, requesterName }: OpenRequest['request']) => ({
  requestId: budgetRequestId,
  requester: requesterName.name,
});
