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

/** Lets a guest into an open group at once, and asks the admins of a closed one. */
export function JoinGroupButton({ group, className, onJoined }: JoinGroupButtonProps) {
  const { groupId, groupName, loggedInUserType } = group;
  // Until the group is known anew it still calls them a guest, whom a second press would ask in again.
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
      onClick={() => join({ groupId, groupName, previousStatus: loggedInUserType })}
    >
      <Icon className={styles.icon} icon={isRequested ? checkmarkCircle : personAdd} />
      {text(isRequested ? 'requested' : 'join_group')}
    </LoadingButton>
  );
}
