import { useHasPermission } from '#/models/access/permissions';
import type { PersonPreview } from '#/models/profile/routes';
import { usePageTitle } from '#/views/frame/PageContext';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './ProfileHeader.module.css';
import photo from './ProfilePhoto.module.css';

/** Shows the name and picture from the previous page while the profile loads. */
export function ProfileHeaderPreview({ name, picture }: PersonPreview) {
  usePageTitle(name);
  // Reserve space for the rank, which most users have. Otherwise, it would push the tabs down.
  const hasLeaderboard = useHasPermission('leaderboard');
  // Don't show initials while the picture is unknown, because replacing them with a photo would
  // flicker.
  const nameForInitials = picture === undefined ? undefined : name;
  return (
    <header className={styles.header}>
      <div className={styles.portrait}>
        <span className={photo.photo}>
          <AvatarImageView url={picture} name={nameForInitials} size={70} />
        </span>
        {hasLeaderboard && <span className={styles.rank} />}
      </div>
      <div className={styles.about}>
        <h1 className={styles.name} dir="auto">
          {name}
        </h1>
      </div>
    </header>
  );
}
