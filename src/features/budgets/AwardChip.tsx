import type { ReactNode } from 'react';
import type { AwardFilterItem } from '#/models/awards/records';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './AwardChip.module.css';

interface AwardChipProps {
  readonly award: Pick<AwardFilterItem, 'name' | 'icon'>;
  /** A button at the end of the chip. */
  readonly children?: ReactNode;
}

export const AwardChip = ({ award: { name, icon }, children }: AwardChipProps) => (
  <span className={styles.chip}>
    <AvatarImageView url={icon} name={name} size={24} />
    <bdi className={styles.name}>{name}</bdi>
    {children}
  </span>
);
