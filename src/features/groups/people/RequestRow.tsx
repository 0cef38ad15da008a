import { checkmark, close as cross } from 'ionicons/icons';
import { useState } from 'react';
import { useChange } from '#/core/changes/useChange';
import { Refusal } from '#/core/failures/refusal';
import { text } from '#/messages/text';
import type { GroupPendingUserListEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PersonRow } from '#/shared/people/PersonRow';
import { Icon } from '#/views/art/Icon';
import { WorkButton } from '#/views/input/WorkButton';
import { decidingRequest } from './changes';
import styles from './RequestRow.module.css';

interface RequestRowProps {
  readonly groupId: string;
  readonly request: GroupPendingUserListEntity;
  readonly onSettled: () => void;
  /** Another admin may have been quicker. */
  readonly onOutdated: () => unknown;
}

type Action = 'approve' | 'reject';

export function RequestRow({ groupId, request, onSettled, onOutdated }: RequestRowProps) {
  const { id: userId, name, email } = request;
  const face = { name, picture: request.avathar };
  const [pressed, setPressed] = useState<Action>();
  const [decide, isRunning] = useChange(decidingRequest, {
    done: ({ message }) => {
      appNavigator().showToast(message);
      onSettled();
    },
    onError: (failure) => failure instanceof Refusal && onOutdated(),
  });
  const press = (action: Action) => {
    setPressed(action);
    return decide({ groupId, userId, name, action });
  };

  const button = (action: Action, icon: string, label: string) => (
    <WorkButton
      className={styles[action]}
      aria-label={`${label}: ${name}`}
      isRunning={isRunning && pressed === action}
      onClick={() => press(action)}
    >
      <Icon icon={icon} />
    </WorkButton>
  );
  return (
    <div className={styles.row}>
      <div className={styles.person}>
        <PersonRow
          {...face}
          detail={email}
          onPress={() => void showUserProfile(String(userId), face)}
        />
      </div>
      {button('reject', cross, text('decline'))}
      {button('approve', checkmark, text('approve'))}
    </div>
  );
}
