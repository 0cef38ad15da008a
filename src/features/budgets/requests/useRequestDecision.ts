import type { AppException } from '#/core/failures/appException';
import { RejectedException } from '#/core/failures/rejectedException';
import type { Draft } from '#/core/outbox/draft';
import type { Submission } from '#/core/outbox/submission';
import { useSubmission } from '#/core/outbox/useSubmission';
import { publishTransfer } from '#/models/points/pointUpdates';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import type { RequestSheetProps } from './requestSheetProps';
import { isOpen } from './submissions';

/** Submits the answer to a request, and closes the sheet when the request is answered. */
export function useRequestDecision<Input>(
  response: Submission<Input>,
  { request, close }: RequestSheetProps,
  draft?: Draft,
) {
  // Update the views, because the request may have been answered on another device, or the points
  // spent.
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

/** Returns the id of a request and the name of its author. */
export const toRequestReference = ({
  budgetRequestId,
  requesterName,
}: RequestSheetProps['request']) => ({
  requestId: budgetRequestId,
  requester: requesterName.name,
});
