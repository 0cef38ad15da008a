/*
 * Loads a group and lets its admins change it. EditGroupPage runs the query, and QueryView renders
 * EditForm with the loaded group, so the form can take its first values from real data. EditForm
 * then chooses between the form, the form with a note about missing permission, and a view without
 * access.
 */
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { isGroupAdmin } from '#/models/groups/groupMembership';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroup } from '#/models/groups/operations';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import type { PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { DraftNote } from '#/views/form/DraftNote';
import { useEditForm } from '#/views/form/useEditForm';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LoadingButton } from '#/views/input/LoadingButton';
import { QueryView } from '#/views/query/QueryView';
import { MissingPermissionNote } from '#/views/small/MissingPermissionNote';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import page from '#/views/theme/page.module.css';
import { GroupFormFields } from './GroupFormFields';
import { toGroupForm } from './groupForm';
import { groupEdit } from './submissions';

export function EditGroupPage({ groupId, close }: PageProps<'editGroupPage'>) {
  // Tied to groupUpdates, so that the query can follow changes made to groups elsewhere.
  const group = useQuery(fetchGroup, groupId, { updatedBy: groupUpdates });
  return (
    <AppScaffold title={text('edit_group')}>
      <QueryView query={group}>{(group) => <EditForm group={group} close={close} />}</QueryView>
    </AppScaffold>
  );
}

/**
 * Close takes no argument here: unlike the page that creates a group, this one hands back no
 * result.
 */
interface EditFormProps {
  readonly group: GroupInfoDetailsEntity;
  readonly close: () => void;
}

/** Former admins can still read and copy their unsaved text. */
function EditForm({ group, close }: EditFormProps) {
  const { groupId, groupType } = group;
  // The group's id tells useEditForm which group is edited, and toGroupForm supplies the values
  // that the input is compared with.
  const form = useEditForm(groupEdit, groupId, toGroupForm(group), {
    onSuccess: showMessageAndClose(close),
  });
  const { control, handleSubmit, formState, save, isSaving, isUnsaved } = form;
  // Must stay above the early return below, because React requires the same hooks to run in every
  // render.
  useLeaveGuard(isUnsaved);
  const isAdmin = isGroupAdmin(group);
  // Three cases follow: an admin gets the full form, a former admin with changed fields gets it
  // with the note and a disabled button, and anyone else who isn't an admin gets no form at all.
  if (!isAdmin && !formState.isDirty) return <NoPageAccessView />;
  return (
    <form className={page.parts} onSubmit={handleSubmit(save)} inert={isSaving}>
      {!isAdmin && <MissingPermissionNote />}
      <DraftNote isVisible={form.showsDraft} />
      <GroupFormFields control={control} isMainGroup={groupType === 'default'} />
      <LoadingButton type="submit" expand="block" isLoading={isSaving} disabled={!isAdmin}>
        {text('update')}
      </LoadingButton>
    </form>
  );
}
