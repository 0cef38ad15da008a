import type { GroupListEntity } from '#/models/groups/records';
import { GroupPicture } from '#/views/media/GroupPicture';
import styles from './GroupRow.module.css';

interface GroupRowProps {
  readonly group: GroupListEntity;
  readonly onPress: () => void;
}

/** One group of a list to choose from, with what it is about. */
export function GroupRow({ group, onPress }: GroupRowProps) {
  return (
    <button type="button" className={styles.row} onClick={onPress}>
      <GroupPicture groupIcon={group.groupIcon} size={44} />
      <span className={styles.about}>
        <bdi className={styles.name}>{group.groupName}</bdi>
        <bdi className={styles.description}>{group.description}</bdi>
      </span>
    </button>
  );
}
