import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroup } from '#/models/groups/operations';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import { isGroupAdmin } from '#/models/groups/standing';
import type { PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { useEditForm } from '#/views/form/useEditForm';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { WorkButton } from '#/views/input/WorkButton';
import { QueryView } from '#/views/query/QueryView';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import { NoRightNote } from '#/views/small/NoRightNote';
import page from '#/views/theme/page.module.css';
import { groupEdit } from './changes';
import { GroupFormFields } from './GroupFormFields';
import { formOf } from './groupForm';

export function EditGroupPage({ groupId, close }: PageProps<'editGroupPage'>) {
  const group = useQuery(fetchGroup, groupId, { follows: groupUpdates });
  return (
    <AppScaffold title={text('edit_group')}>
      <QueryView query={group}>{(found) => <EditForm group={found} close={close} />}</QueryView>
    </AppScaffold>
  );
}

interface EditFormProps {
  readonly group: GroupInfoDetailsEntity;
  readonly close: () => void;
}

/** Who is no admin any more can still read and copy what they have written. */
function EditForm({ group, close }: EditFormProps) {
  const { groupId, groupType } = group;
  const form = useEditForm(groupEdit, groupId, formOf(group), {
    done: tellAndClose(close),
  });
  const { control, handleSubmit, formState, save, isSaving, isUnsaved } = form;
  useLeaveQuestion(isUnsaved);
  const isAdmin = isGroupAdmin(group);
  if (!isAdmin && !formState.isDirty) return <NoPageAccessView />;
  return (
    <form className={page.parts} onSubmit={handleSubmit(save)} inert={isSaving}>
      {!isAdmin && <NoRightNote />}
      <GroupFormFields control={control} isOfCompany={groupType === 'default'} />
      <WorkButton type="submit" expand="block" isRunning={isSaving} disabled={!isAdmin}>
        {text('update')}
      </WorkButton>
    </form>
  );
}
