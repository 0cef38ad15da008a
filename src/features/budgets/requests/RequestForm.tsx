import { run } from '#/core/operations/run';
import { useChange } from '#/core/state/useChange';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { getBudgetRequestList, requestPoints } from '#/models/budgets/operations';
import type { RequestedByYouModel } from '#/models/budgets/records';
import { appNavigator } from '#/navigation/appNavigator';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { FormTextField } from '#/views/form/FormTextField';
import { useKeptForm } from '#/views/form/useKeptForm';
import { usePointsName } from '#/views/format/usePointsName';
import { WorkButton } from '#/views/input/WorkButton';
import styles from './RequestForm.module.css';

interface RequestFormProps {
  readonly budgetId: string;
  readonly onSent: () => void;
}

/** Says what the points are for. */
export function RequestForm({ budgetId, onSent }: RequestFormProps) {
  const pointsName = usePointsName();
  const place = `request to budget ${budgetId}`;
  const { control, handleSubmit, formState } = useKeptForm(place, { reason: '' });

  const ownRequests = async () => (await run(getBudgetRequestList)).requestedByYou;
  const [send, isSending] = useChange(
    {
      lookBefore: async () => (await ownRequests()).map(({ budgetRequestId }) => budgetRequestId),
      send: ({ reason }: { readonly reason: string }) => run(requestPoints, { budgetId, reason }),
      lookAfter: async ({ reason }, before) => {
        const isIt = (request: RequestedByYouModel) =>
          !before.includes(request.budgetRequestId) &&
          String(request.budgetId) === budgetId &&
          request.requestReason === reason;
        return (await ownRequests()).some(isIt) ? arrived() : undefined;
      },
      done: ({ message }) => {
        onSent();
        appNavigator().showSuccessSnackBar(message);
      },
    },
    { draft: place, name: place },
  );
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
