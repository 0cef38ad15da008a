/*
 * Supplies the leave and archive actions of the membership card. Both ask for confirmation in a
 * sheet before anything is sent, and show a loading indicator while they work. Leaving is handed
 * to the groupExit submission, which also supplies the message to show; archiving runs at once and
 * builds its own toast.
 */
import { run } from '#/core/operations/run';
import { useSubmission } from '#/core/outbox/useSubmission';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { archiveGroup } from '#/models/groups/operations';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { confirm } from '#/navigation/confirm';
import type { PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { groupExit } from './submissions';

type ClosePage = PageProps<'groupInformationScreen'>['close'];

/** Returns a function that asks the user to confirm, leaves the group and closes the page. */
export function useLeaveGroup(group: GroupInfoDetailsEntity, close: ClosePage): () => void {
  const { groupId, groupName } = group;
  // The page closes only in the success callback, with 'Delete' as its result, so a failed attempt
  // leaves it open.
  const [leave] = useSubmission(groupExit, {
    onSuccess: showMessageAndClose(() => close('Delete')),
    showLoading: true,
  });
  // The group name is passed along with the id because groupExit uses it to name the submission.
  return async () => {
    if (await confirmAction('group_leave_alert_title', 'yes_leave'))
      await leave({ groupId, groupName });
  };
}

/**
 * Returns a function that asks the user to confirm, and archives the group. Archived groups are read-only.
 */
export function useArchiveGroup(group: GroupInfoDetailsEntity, close: ClosePage): () => void {
  // If the request fails, the exception skips the toast and the closing, and reaches
  // useAsyncAction.
  const archive = async () => {
    await run(archiveGroup, group.groupId);
    appNavigator().showToast(text('group_archival_msg', group.groupName));
    close('Archive');
  };
  const [start] = useAsyncAction(archive, { showLoading: true });
  return async () => {
    if (await confirmAction('group_archive_alert_title', 'yes_archive')) await start();
  };
}

const confirmAction = (warningKey: MessageKey, buttonText: MessageKey) =>
  confirm({
    title: text('are_you_sure'),
    message: text(warningKey),
    mainButtonTitle: text(buttonText),
    inSheet: true,
  });
