/*
 * Draws a group as one wide button with its picture, name and shortened description. With
 * `isShort`, the row takes another description style and can show the member count after the name.
 */
import { previewText } from '#/core/format/truncate';
import type { GroupListEntity } from '#/models/groups/records';
import { GroupPicture } from '#/views/media/GroupPicture';
import styles from './GroupRow.module.css';
import { memberCountText } from './memberCount';

interface GroupRowProps {
  readonly group: GroupListEntity;
  readonly onPress: () => void;
  /** Whether to show the number of members and only one line of the description. */
  readonly isShort?: boolean;
}

export function GroupRow({ group, onPress, isShort }: GroupRowProps) {
  // Names and descriptions are written by users in any language. Each `bdi` isolates its text, so
  // that a right-to-left name doesn't reorder the bullet and the count beside it.
  return (
    <button type="button" className={styles.row} onClick={onPress}>
      <GroupPicture groupIcon={group.groupIcon} size={44} />
      <span className={styles.text}>
        <span>
          <bdi className={styles.name}>{group.groupName}</bdi>
          {isShort && group.memberCount && (
            <span className={styles.members}>{` • ${memberCountText(group.memberCount)}`}</span>
          )}
        </span>
        <bdi className={isShort ? styles.shortDescription : styles.description}>
          {previewText(group.description)}
        </bdi>
      </span>
    </button>
  );
}
