import type { ReactNode } from 'react';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { PictureBadge } from '#/views/media/PictureBadge';
import styles from './BadgedAvatar.module.css';

interface BadgedAvatarProps {
  readonly url: string;
  readonly name: string;
  /** An icon for the type of entry. `tint` selects the color pair behind it. */
  readonly badge: ReactNode;
  readonly tint?: number;
}

export function BadgedAvatar({ url, name, badge, tint }: BadgedAvatarProps) {
  return (
    <span className={styles.avatar}>
      <AvatarImageView url={url} name={name} size={50} />
      <PictureBadge size={22} colorIndex={tint}>
        {badge}
      </PictureBadge>
    </span>
  );
}
