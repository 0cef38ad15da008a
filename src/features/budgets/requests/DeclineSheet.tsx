/*
 * Lets the user decline a points request and give a reason. The reason lives in a draft, which
 * goes to useRequestDecision along with the rejection submission; that hook supplies the submit
 * function and closes the sheet once the request is answered.
 */
import { useDraftState } from '#/core/outbox/useDraft';
import { text } from '#/messages/text';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './RequestSheet.module.css';
import type { RequestSheetProps } from './requestSheetProps';
import { pointsRequestRejection } from './submissions';
import { toRequestReference, useRequestDecision } from './useRequestDecision';

export function DeclineSheet({ request, close }: RequestSheetProps) {
  // The request id keeps the reasons apart: text typed for request 12 is stored under "no to
  // request 12" and doesn't appear for request 13.
  const draftKey = `no to request ${request.budgetRequestId}`;
  const [reason, setReason, draft] = useDraftState(draftKey, '');
  const [submit, isDeclining] = useRequestDecision(
    pointsRequestRejection,
    { request, close },
    draft,
  );
  const decline = () => submit({ ...toRequestReference(request), reason });
  // An empty reason can be left without a warning, and so can a reason that is being sent.
  useLeaveGuard(reason !== '' && !isDeclining);
  return (
    <div className={styles.sheet}>
      <h2 className={styles.title}>{text('decline_budget_request')}</h2>
      <LabeledTextField
        label={text('please_add_reason_for_declining')}
        keyboard="multiline"
        maxLength={250}
        showCounter
        value={reason}
        onChange={setReason}
      />
      <LoadingButton
        expand="block"
        color="danger"
        isLoading={isDeclining}
        onClick={() => decline()}
      >
        {text('decline')}
      </LoadingButton>
    </div>
  );
}
