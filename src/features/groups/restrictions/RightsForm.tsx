import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { fetchMemberPermission, updateMemberSettings } from '#/models/groups/operations';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { useKeptForm } from '#/views/form/useKeptForm';
import { WorkButton } from '#/views/input/WorkButton';
import { RightsCards } from './RightsCards';
import styles from './RightsForm.module.css';
import { type Rights, rightsOf } from './rights';

interface RightsFormProps {
  readonly groupId: string;
  readonly known: Rights;
  readonly close: () => void;
}

export function RightsForm({ groupId, known, close }: RightsFormProps) {
  const { formState, setValue, watch, withChanges } = useKeptForm(`rights in ${groupId}`, known);
  const [save, isSaving] = useWork(async () => {
    const { result } = await run(fetchMemberPermission, groupId);
    const rights = withChanges(result.groupId ? rightsOf(result) : undefined);
    await run(updateMemberSettings, { groupId, ...rights });
    close();
  });
  useLeaveQuestion(formState.isDirty && !isSaving);
  return (
    <div inert={isSaving}>
      <RightsCards
        rights={watch()}
        onChange={(right, isAllowed) => setValue(right, isAllowed, { shouldDirty: true })}
      />
      <WorkButton
        className={styles.save}
        expand="block"
        isRunning={isSaving}
        onClick={() => save()}
      >
        {text('update')}
      </WorkButton>
    </div>
  );
}
