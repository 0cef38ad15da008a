import { checkmarkCircle, personAdd } from 'ionicons/icons';
import { useState } from 'react';
import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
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
  // The user's status before joining. It disables the button until the group is refetched, because a second
  // tap would send another request.
  const [joinedAs, setJoinedAs] = useState<string>();
  if (joinedAs !== undefined && joinedAs !== loggedInUserType) setJoinedAs(undefined);
  const [join, isJoining] = useSubmission(groupJoin, {
    onSuccess: ({ message }) => {
      setJoinedAs(loggedInUserType);
      appNavigator().showToast(message);
      onJoined?.();
    },
  });
  const isRequested = loggedInUserType === 'request_to_join';
  return (
    <LoadingButton
      className={className}
      isLoading={isJoining}
      disabled={isRequested || joinedAs !== undefined}
      onClick={() => join({ groupId, groupName, joinedAs: loggedInUserType })}
    >
      <Icon className={styles.icon} icon={isRequested ? checkmarkCircle : personAdd} />
      {text(isRequested ? 'requested' : 'join_group')}
    </LoadingButton>
  );
}
