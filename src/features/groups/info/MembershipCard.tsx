/*
 * Chooses between a join button, the leave and archive rows, and nothing at all, depending on the
 * group's type and the user's standing in it. Each action that succeeds closes the page with its
 * own result, such as 'Joined', so that the opener can tell what happened.
 */
import { archiveOutline, exitOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import { isGroupAdmin, isGroupMember } from '#/models/groups/groupMembership';
import type { GroupInfoDetailsEntity } from '#/models/groups/records';
import type { PageProps } from '#/navigation/pages/pageTable';
import { JoinGroupButton } from '#/shared/groups/JoinGroupButton';
import { InfoRow } from '#/views/small/InfoRow';
import card from '#/views/theme/card.module.css';
import { useArchiveGroup, useLeaveGroup } from './useLeaveGroup';

interface MembershipCardProps extends Pick<PageProps<'groupInformationScreen'>, 'close'> {
  readonly group: GroupInfoDetailsEntity;
}

/** Lets the user join, leave or archive the group. Hidden for the main group, to which everybody belongs. */
export function MembershipCard({ group, close }: MembershipCardProps) {
  const { groupId, groupName, groupType, loggedinUserType: loggedInUserType } = group;
  // Both hooks run before the early returns below, since React needs the same hooks in the same
  // order on every render.
  const leave = useLeaveGroup(group, close);
  const archive = useArchiveGroup(group, close);
  if (groupType === 'default') return null;
  if (!isGroupMember(group)) {
    // Users in neither of these two states can't join, and see no card.
    const canJoin = ['notmember', 'request_to_join'].includes(loggedInUserType);
    if (!canJoin) return null;
    return (
      <JoinGroupButton
        group={{ groupId, groupName, loggedInUserType }}
        onJoined={() => close('Joined')}
      />
    );
  }
  // An archived group, with isArchive at 1, can still be left but not archived again.
  const mayArchive = isGroupAdmin(group) && group.isArchive !== 1;
  return (
    <section className={card.rows}>
      {mayArchive && (
        <InfoRow
          icon={archiveOutline}
          label={text('archive_group')}
          onPress={archive}
          isDestructive
        />
      )}
      <InfoRow icon={exitOutline} label={text('leave_group')} onPress={leave} isDestructive />
    </section>
  );
}
