import type { Face } from '#/models/profile/routes';
import { usePageTitle } from '#/views/frame/PageContext';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './ProfileHeader.module.css';

/** Who was tapped on, until the rest of the profile has come. */
export function KnownFace({ name, picture }: Face) {
  usePageTitle(name);
  return (
    <header className={styles.header}>
      <div className={styles.portrait}>
        <AvatarImageView address={picture} name={name} size={70} />
      </div>
      <div className={styles.about}>
        <h1 className={styles.name} dir="auto">
          {name}
        </h1>
      </div>
    </header>
  );
}
