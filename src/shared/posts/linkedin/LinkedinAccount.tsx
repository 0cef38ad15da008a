import type { AuthDataEntity } from '#/models/account/records';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './LinkedinAccount.module.css';

interface LinkedinAccountProps {
  readonly account: AuthDataEntity;
  readonly onLogout: () => void;
}

export function LinkedinAccount({ account, onLogout }: LinkedinAccountProps) {
  const { name, profilePicture } = account;
  return (
    <div className={styles.account}>
      <AvatarImageView url={profilePicture} name={name} />
      <p className={styles.name}>
        Logged in as <bdi>{name}</bdi>
      </p>
      <button type="button" className={styles.logout} onClick={onLogout}>
        Not you? Logout?
      </button>
    </div>
  );
}
