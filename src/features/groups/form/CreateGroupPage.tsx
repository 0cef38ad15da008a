import { run } from '#/core/operations/run';
import { useChange } from '#/core/state/useChange';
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
  const [start, isRunning] = useChange(
    {
      lookBefore: async (form) => (await ownGroupsNamed(form)).map(({ groupId }) => groupId),
      send: create,
      lookAfter: async (form, before) => {
        const groups = await ownGroupsNamed(form);
        const found = groups.find(({ groupId }) => !before.includes(groupId));
        if (found) groupUpdates.reload();
        return found?.groupId;
      },
      done: (groupId) => {
        appNavigator().showToast(text('group_created_successfully_msg'));
        close(groupId);
      },
    },
    { draft: 'a new group' },
  );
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

async function ownGroupsNamed({ groupName }: GroupForm) {
  const name = groupName.trim();
  const input = { joined: true, searchTerm: name };
  const groups = await run(searchGroups, { input, offset: 0, page: 0 });
  return groups.filter((group) => group.groupName === name);
}
