import type { ReactNode } from 'react';
import styles from './PictureBadge.module.css';

interface PictureBadgeProps {
  /** The diameter in pixels. The icon has half that size. */
  readonly size: number;
  /** The index of a color pair in `tints.css`. Defaults to the accent color. */
  readonly colorIndex?: number | undefined;
  readonly children: ReactNode;
}

/** A small icon at the corner of a round picture. Its parent must be positioned. */
export const PictureBadge = ({ size, colorIndex, children }: PictureBadgeProps) => (
  <span
    className={styles.badge}
    style={{ width: size, height: size, fontSize: size / 2 }}
    data-tint={colorIndex}
  >
    {children}
  </span>
);
