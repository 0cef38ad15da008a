import { ellipsisVertical } from 'ionicons/icons';
import { usePreference } from '#/core/preferences/usePreference';
import { text } from '#/messages/text';
import type { GroupMemberDetailsEntity } from '#/models/groups/records';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PersonRow } from '#/shared/people/PersonRow';
import { IconButton } from '#/views/small/IconButton';
import styles from './MemberRow.module.css';

interface MemberRowProps {
  readonly member: GroupMemberDetailsEntity;
  /** Opens the actions for this member. `undefined` if the user isn't an admin. */
  readonly onActions?: () => void;
}

export function MemberRow({ member, onActions }: MemberRowProps) {
  const { id, name, email, avathar, type } = member;
  const isUser = usePreference('user_id') === String(id);
  return (
    <div className={styles.row}>
      <div className={styles.content}>
        <div className={styles.person}>
          <PersonRow
            picture={avathar}
            name={name}
            detail={email}
            onPress={() => void showUserProfile(String(id), { name, picture: avathar })}
          />
        </div>
        {type === 'admin' && <span className={styles.admin}>{text('admin')}</span>}
      </div>
      {onActions && (
        <IconButton
          // Hide the menu in the user's own row. It keeps its space, so that all badges are aligned.
          className={isUser ? styles.hiddenActions : styles.actions}
          icon={ellipsisVertical}
          label={`${text('more_options')}: ${name}`}
          onClick={onActions}
        />
      )}
    </div>
  );
}
