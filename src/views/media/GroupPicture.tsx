import { builtInIconAt } from '#/models/groups/builtInIcons';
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
export function GroupPicture({ groupIcon, size }: GroupPictureProps) {
  return <GroupPictureAt address={groupIconSource(groupIcon)} size={size} />;
}

interface GroupPictureAtProps {
  /** An address, or the path of a file on this device; blank where there is no picture. */
  readonly address: string;
  readonly size?: number;
}

/** A picture as the group will show it that gets it. */
export function GroupPictureAt({ address, size = 40 }: GroupPictureAtProps) {
  const builtIn = builtInIconAt(address);
  return (
    <span className={styles.circle} style={{ width: `${size}px` }}>
      {builtIn >= 0 ? (
        <GroupIcon index={builtIn} />
      ) : (
        <Picture address={address} placeholder={<GroupIcon index={0} />} />
      )}
    </span>
  );
}
