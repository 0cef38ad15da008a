import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { useQuery } from '#/core/state/useQuery';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { fetchGroup } from '#/models/groups/operations';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import { isGroupAdmin } from '#/models/groups/standing';
import { appNavigator } from '#/navigation/appNavigator';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { useKeptForm } from '#/views/form/useKeptForm';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { WorkButton } from '#/views/input/WorkButton';
import { QueryView } from '#/views/query/QueryView';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import styles from './EditGroupPage.module.css';
import { GroupFormFields } from './GroupFormFields';
import { change, formOf } from './groupForm';

interface EditGroupPageProps {
  readonly groupId: string;
  readonly close: () => void;
}

export function EditGroupPage({ groupId, close }: EditGroupPageProps) {
  const group = useQuery(fetchGroup, groupId);
  return (
    <AppScaffold topBar={<CommonAppBar title={text('edit_group')} />}>
      <QueryView query={group}>
        {(found) =>
          isGroupAdmin(found) ? <EditForm group={found} close={close} /> : <NoPageAccessView />
        }
      </QueryView>
    </AppScaffold>
  );
}

/** All of it is written back: without its name or its kind, the group would lose them. */
const fetchWholeGroup = certain(fetchGroup, ({ data }) => {
  const group = data?.getMobileSpecificGroup?.groupDetails;
  return [group?.groupName, group?.groupType];
});

interface EditFormProps {
  readonly group: GroupInfoDetailsEntity;
  readonly close: () => void;
}

function EditForm({ group, close }: EditFormProps) {
  const { groupId, groupType } = group;
  const draft = `group ${groupId}`;
  const { control, handleSubmit, formState, withChanges } = useKeptForm(draft, formOf(group));
  const saveChanges = async () => {
    const current = formOf(await run(fetchWholeGroup, groupId));
    await change(groupId, withChanges(current), current);
    appNavigator().showToast(text('group_updated_successfully'));
    close();
  };
  const [save, isSaving] = useWork(saveChanges, { draft });
  useLeaveQuestion(formState.isDirty && !isSaving);
  return (
    <form onSubmit={handleSubmit(() => save())} inert={isSaving}>
      <GroupFormFields control={control} isOfCompany={groupType === 'default'} />
      <WorkButton className={styles.save} type="submit" expand="block" isRunning={isSaving}>
        {text('update')}
      </WorkButton>
    </form>
  );
}
