/*
 * Draws one group as a button with its picture, name and member count, plus a badge for new posts
 * and a lock for closed groups. The name is isolated in a bdi element, so that a right-to-left
 * name can't reorder the text around it. The badge is fixed to left-to-right, which keeps the plus
 * sign in front: 5 new posts show as +5.
 */
import { lockClosed } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { GroupListEntity } from '#/models/groups/records';
import { memberCountText } from '#/shared/groups/memberCount';
import { Icon } from '#/views/art/Icon';
import { GroupPicture } from '#/views/media/GroupPicture';
import styles from './GroupCard.module.css';

interface GroupCardProps {
  readonly group: GroupListEntity;
  readonly onPress: () => void;
}

export function GroupCard({ group, onPress }: GroupCardProps) {
  const { groupIcon, groupName, groupType, memberCount, newcount } = group;
  return (
    <button type="button" className={styles.card} onClick={onPress}>
      <span className={styles.head}>
        <GroupPicture groupIcon={groupIcon} size={56} />
        {newcount > 0 && (
          <bdi dir="ltr" className={styles.newPosts}>
            +{newcount}
          </bdi>
        )}
      </span>
      <bdi className={styles.name}>{groupName}</bdi>
      <span className={styles.members}>
        {groupType === 'closed' && (
          <span role="img" aria-label={text('closed_group')}>
            <Icon icon={lockClosed} />
          </span>
        )}
        {memberCountText(memberCount)}
      </span>
    </button>
  );
}
