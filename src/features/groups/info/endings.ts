import { run } from '#/core/operations/run';
import { useChange } from '#/core/state/useChange';
import { useWork } from '#/core/state/useWork';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import {
  archiveGroup,
  fetchGroup,
  leaveGroup,
  membershipChanged,
} from '#/models/groups/operations';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import { isGroupMember } from '#/models/groups/standing';
import { appNavigator } from '#/navigation/appNavigator';
import { confirm } from '#/navigation/confirm';
import type { PageProps } from '#/navigation/pages/pageTable';

type ClosePage = PageProps<'groupInformationScreen'>['close'];

/** Ends the user's membership, and closes the page. */
export function useLeave({ groupId }: GroupInfoDetailsEntity, close: ClosePage): () => void {
  const [start] = useChange<void, unknown>(
    {
      send: () => run(leaveGroup, groupId),
      lookAfter: async () => {
        const group = await run(fetchGroup, groupId);
        if (isGroupMember(group)) return undefined;
        membershipChanged(groupId);
        return group;
      },
      isSameTwice: true,
      done: () => {
        appNavigator().showToast(text('group_leave_msg'));
        close('Delete');
      },
    },
    { showLoading: true },
  );
  return async () => {
    if (await isSure('group_leave_alert_title', 'yes_leave')) await start();
  };
}

/** Closes the group for good: it can still be read, but not written to. */
export function useArchive(group: GroupInfoDetailsEntity, close: ClosePage): () => void {
  const archive = async () => {
    await run(archiveGroup, group.groupId);
    appNavigator().showToast(text('group_archival_msg', group.groupName));
    close('Archive');
  };
  const [start] = useWork(archive, { showLoading: true });
  return async () => {
    if (await isSure('group_archive_alert_title', 'yes_archive')) await start();
  };
}

const isSure = (consequence: MessageKey, agreement: MessageKey) =>
  confirm({
    title: text('are_you_sure'),
    message: text(consequence),
    mainButtonTitle: text(agreement),
    secondButtonTitle: text('cancel'),
    inSheet: true,
  });
