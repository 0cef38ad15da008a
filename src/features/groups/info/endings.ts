/*
 * Provides the two hooks that end a user's part in a group or the group itself. Each returns a
 * function that first asks for confirmation and then starts the work with a loading indicator.
 * Leaving goes through the change from changes.ts, while archiving runs its operation directly.
 * Both close the page with a result that names the ending.
 */
import { useChange } from '#/core/changes/useChange';
import { run } from '#/core/operations/run';
import { useWork } from '#/core/state/useWork';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { archiveGroup } from '#/models/groups/operations';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { confirm } from '#/navigation/confirm';
import type { PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { leaving } from './changes';

type ClosePage = PageProps<'groupInformationScreen'>['close'];

/** Ends the user's membership, and closes the page. */
export function useLeave(group: GroupInfoDetailsEntity, close: ClosePage): () => void {
  const { groupId, groupName } = group;
  const [leave] = useChange(leaving, {
    done: tellAndClose(() => close('Delete')),
    showLoading: true,
  });
  // Nothing is sent if the user declines, and the page stays open.
  return async () => {
    if (await isSure('group_leave_alert_title', 'yes_leave')) await leave({ groupId, groupName });
  };
}

/** Closes the group for good: it can still be read, but not written to. */
export function useArchive(group: GroupInfoDetailsEntity, close: ClosePage): () => void {
  // The order matters: a failing request throws before the toast and the closing, so neither of
  // them can claim a success.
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
    inSheet: true,
  });
