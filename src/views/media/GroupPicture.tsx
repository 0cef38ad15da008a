import { groupIconSource } from '#/models/groups/groupIcon';
import { GroupIcon } from '#/views/art/GroupIcon';
import styles from './AvatarImageView.module.css';
import { Picture } from './Picture';

interface GroupPictureProps {
  /** As the group carries it. */
  readonly groupIcon: string;
  /** Units of the design. */
  readonly size?: number;
}

/** A group's picture as a circle. The group's name stands beside it. */
export function GroupPicture({ groupIcon, size = 40 }: GroupPictureProps) {
  return (
    <span className={styles.circle} style={{ width: `${size}px` }}>
      <Picture
        address={groupIconSource(groupIcon)}
        alt=""
        fit="cover"
        placeholder={<GroupIcon index={0} />}
      />
    </span>
  );
}
