import type { AppException } from '#/core/failures/appException';
import { RejectedException } from '#/core/failures/rejectedException';
import type { Draft } from '#/core/outbox/drafts';
import type { Submission } from '#/core/outbox/submission';
import { useSubmission } from '#/core/outbox/useSubmission';
import { publishTransfer } from '#/models/points/pointUpdates';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import type { OpenRequest } from './openRequestSheet';
import { isOpen } from './submissions';

/** Answers a request; its sheet closes once it has an answer. */
export function useRequestDecision<Given>(
  response: Submission<Given>,
  { request, close }: OpenRequest,
  draft?: Draft,
) {
  // The request may have been answered on another device, or the budget's points been spent.
  const onError = async (failure: AppException) => {
    if (!(failure instanceof RejectedException)) return;
    if (await isOpen(request.budgetRequestId)) publishTransfer();
    else close();
  };
  return useSubmission(response, {
    draft,
    onError,
    onSuccess: showMessageAndClose(close, 'showNeutralSnackBar'),
  });
}

/** Which request is answered, and whose it is. */
export const toRequestReference = ({ budgetRequestId, requesterName }: OpenRequest['request']) => ({
  requestId: budgetRequestId,
  requester: requesterName.name,
});
