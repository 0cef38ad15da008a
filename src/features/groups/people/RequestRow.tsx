import { checkmark, close as cross } from 'ionicons/icons';
import { useState } from 'react';
import { RejectedException } from '#/core/failures/rejectedException';
import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import type { GroupPendingUserListEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PersonRow } from '#/shared/people/PersonRow';
import { Icon } from '#/views/art/Icon';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './RequestRow.module.css';
import { joinRequestDecision } from './submissions';

interface RequestRowProps {
  readonly groupId: string;
  readonly request: GroupPendingUserListEntity;
  readonly onDecided: () => void;
  /** Called if the backend rejects the decision, for example because another admin has already decided. */
  readonly onStale: () => unknown;
}

type Action = 'approve' | 'reject';

export function RequestRow({ groupId, request, onDecided, onStale }: RequestRowProps) {
  const { id: userId, name, email } = request;
  const person = { name, picture: request.avathar };
  const [pressedAction, setPressedAction] = useState<Action>();
  const [decide, isRunning] = useSubmission(joinRequestDecision, {
    onSuccess: ({ message }) => {
      appNavigator().showToast(message);
      onDecided();
    },
    onError: (failure) => failure instanceof RejectedException && onStale(),
  });
  const handlePress = (action: Action) => {
    setPressedAction(action);
    return decide({ groupId, userId, name, action });
  };

  const button = (action: Action, icon: string, label: string) => (
    <LoadingButton
      className={styles[action]}
      aria-label={`${label}: ${name}`}
      isLoading={isRunning && pressedAction === action}
      onClick={() => handlePress(action)}
    >
      <Icon icon={icon} />
    </LoadingButton>
  );
  return (
    <div className={styles.row}>
      <div className={styles.person}>
        <PersonRow
          {...person}
          detail={email}
          onPress={() => void showUserProfile(String(userId), person)}
        />
      </div>
      {button('reject', cross, text('decline'))}
      {button('approve', checkmark, text('approve'))}
    </div>
  );
}
