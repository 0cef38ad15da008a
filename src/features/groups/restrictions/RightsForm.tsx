import { text } from '#/messages/text';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { useEditForm } from '#/views/form/useEditForm';
import { WorkButton } from '#/views/input/WorkButton';
import { rightsEdit } from './changes';
import { RightsCards } from './RightsCards';
import type { Rights } from './rights';

interface RightsFormProps {
  readonly groupId: string;
  readonly known: Rights;
  readonly close: () => void;
}

export function RightsForm({ groupId, known, close }: RightsFormProps) {
  const form = useEditForm(rightsEdit, groupId, known, { done: close });
  const { setValue, watch, save, isSaving, isUnsaved } = form;
  useLeaveQuestion(isUnsaved);
  return (
    <div inert={isSaving}>
      <RightsCards
        rights={watch()}
        onChange={(right, isAllowed) => setValue(right, isAllowed, { shouldDirty: true })}
      >
        <WorkButton expand="block" isRunning={isSaving} onClick={save}>
          {text('update')}
        </WorkButton>
      </RightsCards>
    </div>
  );
}
