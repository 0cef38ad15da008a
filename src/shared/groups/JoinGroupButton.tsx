/*
 * Submits a request to join a group and shows its progress on the button. The label, the icon and
 * the disabled state follow from the user's status in `group`, so the button changes once the
 * parent passes in refreshed details.
 */
import { checkmarkCircle, personAdd } from 'ionicons/icons';
import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './JoinGroupButton.module.css';
import { groupJoin } from './submissions';

interface JoinGroupButtonProps {
  readonly group: Pick<GroupDetailsEntity, 'groupId' | 'groupName' | 'loggedInUserType'>;
  readonly className?: string;
  readonly onJoined?: () => void;
}

/** Joins an open group, or sends a request to the admins of a closed group. */
export function JoinGroupButton({ group, className, onJoined }: JoinGroupButtonProps) {
  const { groupId, groupName, loggedInUserType } = group;
  // The toast and `onJoined` come before the wait, so the parent hears of the success without
  // waiting for the reload.
  const [join, isJoining] = useSubmission(groupJoin, {
    async onSuccess({ message }) {
      appNavigator().showToast(message);
      onJoined?.();
      // Until the group has been refetched, a second tap would send another request.
      await groupUpdates.lastReload;
    },
  });
  // A pending request disables the button, since there is nothing more to send until the status
  // changes.
  const isRequested = loggedInUserType === 'request_to_join';
  return (
    <LoadingButton
      className={className}
      isLoading={isJoining}
      disabled={isRequested}
      onClick={() => join({ groupId, groupName, joinedAs: loggedInUserType })}
    >
      <Icon className={styles.icon} icon={isRequested ? checkmarkCircle : personAdd} />
      {text(isRequested ? 'requested' : 'join_group')}
    </LoadingButton>
  );
}
