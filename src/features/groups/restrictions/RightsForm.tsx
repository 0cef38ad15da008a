/*
 * Lets the user edit the rights of one group. The form starts from the current rights, the
 * switches write into it, and the button saves all rights together through `rightsEdit`.
 */
import { text } from '#/messages/text';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { DraftNote } from '#/views/form/DraftNote';
import { useEditForm } from '#/views/form/useEditForm';
import { LoadingButton } from '#/views/input/LoadingButton';
import { RightsCards } from './RightsCards';
import type { Rights } from './rights';
import { rightsEdit } from './submissions';

interface RightsFormProps {
  readonly groupId: string;
  readonly currentRights: Rights;
  readonly close: () => void;
}

export function RightsForm({ groupId, currentRights, close }: RightsFormProps) {
  const form = useEditForm(rightsEdit, groupId, currentRights, { onSuccess: close });
  const { setValue, watch, save, isSaving, isUnsaved } = form;
  // A changed switch marks the form as dirty, and the guard follows the form's unsaved state.
  useLeaveGuard(isUnsaved);
  // `inert` blocks the switches and the button while saving, so the rights can't change during the
  // request.
  return (
    <div inert={isSaving}>
      <RightsCards
        note={<DraftNote isVisible={form.showsDraft} />}
        rights={watch()}
        onChange={(right, isAllowed) => setValue(right, isAllowed, { shouldDirty: true })}
      >
        <LoadingButton expand="block" isLoading={isSaving} onClick={save}>
          {text('update')}
        </LoadingButton>
      </RightsCards>
    </div>
  );
}
