import type { ReactNode } from 'react';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { PictureBadge } from '#/views/media/PictureBadge';
import styles from './BadgedAvatar.module.css';

interface BadgedAvatarProps {
  readonly address: string;
  readonly name: string;
  /** A small drawing that says what it is about, and one of the pairs of colours behind it. */
  readonly badge: ReactNode;
  readonly tint?: number;
}

/** A photo with a badge that tells the kind of celebration. */
export function BadgedAvatar({ address, name, badge, tint }: BadgedAvatarProps) {
  return (
    <span className={styles.avatar}>
      <AvatarImageView address={address} name={name} size={50} />
      <PictureBadge size={22} colorIndex={tint}>
        {badge}
      </PictureBadge>
    </span>
  );
}
