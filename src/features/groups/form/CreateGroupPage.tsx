import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { searchGroups } from '#/models/groups/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { Close } from '#/navigation/pages/pageTable';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { useKeptForm } from '#/views/form/useKeptForm';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { GroupFormFields } from './GroupFormFields';
import { create, emptyForm, type GroupForm } from './groupForm';

/** Closes with the id of the new group. */
export function CreateGroupPage({ close }: { readonly close: Close<string> }) {
  const { control, handleSubmit, formState, watch } = useKeptForm('a new group', emptyForm);
  const groupName = watch('groupName').trim();
  const finish = (groupId: string) => {
    appNavigator().showToast(text('group_created_successfully_msg'));
    close(groupId);
  };
  const publish = async (form: GroupForm) => finish(await create(form));
  const findOut = async () => {
    const groupId = await findNew(groupName);
    if (groupId) finish(groupId);
    return groupId !== undefined;
  };
  const [start, isRunning] = useWork(publish, { findOut });
  useLeaveQuestion(formState.isDirty && !isRunning);
  return (
    <AppScaffold
      topBar={
        <CommonAppBar
          title={text('create_group')}
          isClosing
          action={
            <BarButton
              isRunning={isRunning}
              disabled={groupName === ''}
              onClick={handleSubmit((form) => start(form))}
            >
              {text('publish')}
            </BarButton>
          }
        />
      }
    >
      <div inert={isRunning}>
        <GroupFormFields control={control} />
      </div>
    </AppScaffold>
  );
}

/** The group that the user has just made, should its id have got lost on the way here. */
async function findNew(groupName: string): Promise<string | undefined> {
  const input = { joined: true, searchTerm: groupName };
  const groups = await run(searchGroups, { input, offset: 0, page: 0 });
  const isNew = (group: (typeof groups)[number]) =>
    group.groupName === groupName && group.memberCount === '1';
  const found = groups.find(isNew);
  if (found) groupUpdates.reload();
  return found?.groupId;
}
