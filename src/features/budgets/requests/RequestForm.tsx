/*
 * Shows the form in which a user asks for more points for a budget. The reason is a draft-backed
 * form field; after validation, handleSubmit passes it with the budget's id and name to the
 * pointsRequest submission. Success shows a message and closes the page with true.
 */
import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { FormTextField } from '#/views/form/FormTextField';
import { useDraftForm } from '#/views/form/useDraftForm';
import { usePointsName } from '#/views/format/usePointsName';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './RequestForm.module.css';
import { pointsRequest } from './submissions';

interface RequestFormProps {
  readonly budgetId: string;
  readonly budget: string;
  readonly close: CloseFunction<true>;
}

export function RequestForm({ budgetId, budget, close }: RequestFormProps) {
  const pointsName = usePointsName();
  // One draft per budget, so a reason begun for budget 7 isn't offered for budget 8.
  const draftKey = `request to budget ${budgetId}`;
  const { control, handleSubmit, formState, draft } = useDraftForm(draftKey, { reason: '' });
  const [submit, isSending] = useSubmission(pointsRequest, {
    draft,
    onSuccess: showMessageAndClose(() => close(true), 'showSuccessSnackBar'),
  });
  // Leaving is guarded while the reason differs from the form's defaults and isn't being sent. The
  // form is inert during sending, so the text can't change under a running submission.
  useLeaveGuard(formState.isDirty && !isSending);
  return (
    <form
      className={styles.form}
      onSubmit={handleSubmit(({ reason }) => submit({ budgetId, budget, reason }))}
      inert={isSending}
    >
      <FormTextField
        control={control}
        name="reason"
        rules={{ required: text('error_enter_reason') }}
        label={text('mention_reason_for_requesting_points', pointsName)}
        hint={text('need_points_for_this_budget', pointsName)}
        keyboard="multiline"
        maxLength={250}
        showCounter
      />
      <LoadingButton type="submit" expand="block" isLoading={isSending}>
        {text('send')}
      </LoadingButton>
    </form>
  );
}
