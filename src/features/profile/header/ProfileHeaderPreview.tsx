import { useHasPermission } from '#/models/access/permissions';
import type { PersonPreview } from '#/models/profile/routes';
import { usePageTitle } from '#/views/frame/PageContext';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './ProfileHeader.module.css';
import photo from './ProfilePhoto.module.css';

/** The name and picture that the user has tapped on, until the rest of the profile has loaded. */
export function ProfileHeaderPreview({ name, picture }: PersonPreview) {
  usePageTitle(name);
  // Most have a rank, which then doesn't push the tabs down.
  const hasLeaderboard = useHasPermission('leaderboard');
  // A photo may still come: letters that turn into a face a moment later would flicker.
  const initialed = picture === undefined ? undefined : name;
  return (
    <header className={styles.header}>
      <div className={styles.portrait}>
        <span className={photo.photo}>
          <AvatarImageView address={picture} name={initialed} size={70} />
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
