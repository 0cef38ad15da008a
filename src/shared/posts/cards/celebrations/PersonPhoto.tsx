/*
 * Combines a person's avatar with a placeholder made from the name.
 */
import type { TagsInfo } from '#/models/feed/records';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { Picture } from '#/views/media/Picture';
import styles from './PersonPhoto.module.css';

/** A wide photo, or the initials if there is none. */
export function PersonPhoto({ person }: { readonly person: TagsInfo }) {
  const initials = (
    <span className={styles.initials}>
      <AvatarImageView name={person.name} size={72} />
    </span>
  );
  // The initials are passed only as the general placeholder. The one for loading is explicitly
  // null.
  return (
    <span className={styles.photo}>
      <Picture url={person.avatar} placeholder={initials} loadingPlaceholder={null} />
    </span>
  );
}
