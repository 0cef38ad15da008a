import { builtInIconIndex } from '#/models/groups/builtInIcons';
import { groupIconSource } from '#/models/groups/groupIcon';
import { GroupIcon } from '#/views/art/GroupIcon';
import styles from './AvatarImageView.module.css';
import { Picture } from './Picture';

interface GroupPictureProps {
  /** The `groupIcon` field of the group. */
  readonly groupIcon: string;
  readonly size?: number;
}

export function GroupPicture({ groupIcon, size }: GroupPictureProps) {
  return <GroupPictureFromUrl url={groupIconSource(groupIcon)} size={size} />;
}

interface GroupPictureFromUrlProps {
  /** A URL or the path of a local file. Empty if there is no picture. */
  readonly url: string;
  readonly size?: number;
}

/** Previews the picture of a group before the group is saved. */
export function GroupPictureFromUrl({ url, size = 40 }: GroupPictureFromUrlProps) {
  const iconIndex = builtInIconIndex(url);
  return (
    <span className={styles.circle} style={{ width: `${size}px` }}>
      {iconIndex >= 0 ? (
        <GroupIcon index={iconIndex} />
      ) : (
        <Picture url={url} placeholder={<GroupIcon index={0} />} />
      )}
    </span>
  );
}
