import { useChange } from '#/core/changes/useChange';
import { text } from '#/messages/text';
import type { Close } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { FormTextField } from '#/views/form/FormTextField';
import { useDraftForm } from '#/views/form/useDraftForm';
import { usePointsName } from '#/views/format/usePointsName';
import { WorkButton } from '#/views/input/WorkButton';
import { asking } from './changes';
import styles from './RequestForm.module.css';

interface RequestFormProps {
  readonly budgetId: string;
  readonly budget: string;
  readonly close: Close<true>;
}

/** Says what the points are for. */
export function RequestForm({ budgetId, budget, close }: RequestFormProps) {
  const pointsName = usePointsName();
  const place = `request to budget ${budgetId}`;
  const { control, handleSubmit, formState, draft } = useDraftForm(place, { reason: '' });
  const [ask, isSending] = useChange(asking, {
    draft,
    done: tellAndClose(() => close(true), 'showSuccessSnackBar'),
  });
  useLeaveQuestion(formState.isDirty && !isSending);
  return (
    <form
      className={styles.form}
      onSubmit={handleSubmit(({ reason }) => ask({ budgetId, budget, reason }))}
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
