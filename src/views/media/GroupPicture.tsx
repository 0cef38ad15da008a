import { builtInIconIndex } from '#/models/groups/builtInIcons';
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
  return <GroupPictureFromUrl url={groupIconSource(groupIcon)} size={size} />;
}

interface GroupPictureFromUrlProps {
  /** An address, or the path of a file on this device; blank where there is no picture. */
  readonly url: string;
  readonly size?: number;
}

/** A picture as the group will show it that gets it. */
export function GroupPictureFromUrl({ url, size = 40 }: GroupPictureFromUrlProps) {
  const builtIn = builtInIconIndex(url);
  return (
    <span className={styles.circle} style={{ width: `${size}px` }}>
      {builtIn >= 0 ? (
        <GroupIcon index={builtIn} />
      ) : (
        <Picture url={url} placeholder={<GroupIcon index={0} />} />
      )}
    </span>
  );
}
