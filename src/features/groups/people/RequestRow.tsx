import { checkmark, close as cross } from 'ionicons/icons';
import { useState } from 'react';
import { Refusal } from '#/core/failures/refusal';
import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { useChange } from '#/core/state/useChange';
import { text } from '#/messages/text';
import { approveOrRejectRequest, fetchPendingUsers, membersCame } from '#/models/groups/operations';
import type { GroupPendingUserListEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PersonRow } from '#/shared/people/PersonRow';
import { Icon } from '#/views/art/Icon';
import { WorkButton } from '#/views/input/WorkButton';
import styles from './RequestRow.module.css';

interface RequestRowProps {
  readonly groupId: string;
  readonly request: GroupPendingUserListEntity;
  readonly onSettled: () => void;
  /** Another admin may have been quicker. */
  readonly onOutdated: () => unknown;
}

type Decision = 'approve' | 'reject';

const outcomes = {
  approve: 'You have approved the request!',
  reject: 'You have rejected the request!',
};

export function RequestRow({ groupId, request, onSettled, onOutdated }: RequestRowProps) {
  const face = { name: request.name, picture: request.avathar };
  const [decision, setDecision] = useState<Decision>();
  const onError = (failure: unknown) => failure instanceof Refusal && onOutdated();
  const settle = (outcome: string) => {
    appNavigator().showToast(outcome);
    onSettled();
  };
  const [start, isRunning] = useChange(
    {
      send: async (action: Decision) => {
        setDecision(action);
        await run(approveOrRejectRequest, { groupId, userId: String(request.id), action });
        return outcomes[action];
      },
      lookAfter: async () => {
        const waiting = await run(certain(fetchPendingUsers), groupId);
        if (waiting.some(({ id }) => id === request.id)) return undefined;
        membersCame({ groupId });
        // Another admin may have decided it, and otherwise.
        return text('request_answered');
      },
      done: settle,
      doneEarlier: settle,
    },
    { onError },
  );

  const button = (action: Decision, icon: string, label: string) => (
    <WorkButton
      className={styles[action]}
      aria-label={`${label}: ${request.name}`}
      isRunning={isRunning && decision === action}
      onClick={() => start(action)}
    >
      <Icon icon={icon} />
    </WorkButton>
  );
  return (
    <div className={styles.row}>
      <div className={styles.person}>
        <PersonRow
          {...face}
          detail={request.email}
          onPress={() => void showUserProfile(String(request.id), face)}
        />
      </div>
      {button('reject', cross, text('decline'))}
      {button('approve', checkmark, text('approve'))}
    </div>
  );
}
