import { run } from '#/core/operations/run';
import { usePreference } from '#/core/preferences/usePreference';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { getBudgetRequestList, requestPoints } from '#/models/budgets/operations';
import { appNavigator } from '#/navigation/appNavigator';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { FormTextField } from '#/views/form/FormTextField';
import { useKeptForm } from '#/views/form/useKeptForm';
import { WorkButton } from '#/views/input/WorkButton';
import styles from './RequestForm.module.css';

interface RequestFormProps {
  readonly budgetId: string;
  readonly onSent: () => void;
}

/** Says what the points are for. */
export function RequestForm({ budgetId, onSent }: RequestFormProps) {
  const pointsName = usePreference('pointsName');
  const { control, getValues, handleSubmit, formState } = useKeptForm(
    `request to budget ${budgetId}`,
    {
      reason: '',
    },
  );

  const ask = async ({ reason }: { readonly reason: string }) => {
    const { message } = await run(requestPoints, { budgetId, reason });
    onSent();
    appNavigator().showSuccessSnackBar(message);
  };
  const findOut = async () => {
    const { reason } = getValues();
    const hasArrived = (await run(getBudgetRequestList)).requestedByYou.some(
      (request) => String(request.budgetId) === budgetId && request.requestReason === reason,
    );
    if (hasArrived) onSent();
    return hasArrived;
  };
  const [send, isSending] = useWork(ask, { findOut });
  useLeaveQuestion(formState.isDirty && !isSending);
  return (
    <form
      className={styles.form}
      onSubmit={handleSubmit((values) => send(values))}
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
      <WorkButton type="submit" expand="block" isRunning={isSending}>
        {text('send')}
      </WorkButton>
    </form>
  );
}
