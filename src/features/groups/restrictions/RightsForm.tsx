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
  const draft = `rights in ${groupId}`;
  const { formState, setValue, watch, withChanges } = useKeptForm(draft, known);
  const saveChanges = async () => {
    const { result } = await run(fetchMemberPermission, groupId);
    const rights = withChanges(result.groupId ? rightsOf(result) : undefined);
    await run(updateMemberSettings, { groupId, ...rights });
    close();
  };
  const [save, isSaving] = useWork(saveChanges, { draft });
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
