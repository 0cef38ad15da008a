import { checkmark, close as cross } from 'ionicons/icons';
import { text } from '#/messages/text';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PersonRow } from '#/shared/people/PersonRow';
import { Icon } from '#/views/art/Icon';
import { LoadingButton } from '#/views/input/LoadingButton';
import type { JoinRequest } from './joinRequests';
import styles from './RequestRow.module.css';
import type { JoinAction } from './submissions';

interface RequestRowProps {
  readonly request: JoinRequest;
  readonly onDecide: (action: JoinAction) => void;
}

export function RequestRow({ request, onDecide }: RequestRowProps) {
  const { person, pendingAction, answer } = request;
  const { id, name, email, avathar: picture } = person;
  const button = (action: JoinAction, icon: string, label: string) => (
    <LoadingButton
      className={styles[action]}
      aria-label={`${label}: ${name}`}
      isLoading={pendingAction === action}
      onClick={() => onDecide(action)}
    >
      <Icon icon={icon} />
    </LoadingButton>
  );
  return (
    <div className={styles.row}>
      <div className={styles.person}>
        <PersonRow
          picture={picture}
          name={name}
          detail={email}
          onPress={() => void showUserProfile(String(id), { name, picture })}
        />
      </div>
      <div className={styles.decision}>
        {answer && !pendingAction ? (
          <span className={styles.answer}>{text(answer)}</span>
        ) : (
          <>
            {button('reject', cross, text('decline'))}
            {button('approve', checkmark, text('approve'))}
          </>
        )}
      </div>
    </div>
  );
}
