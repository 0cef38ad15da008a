import type { ReactNode } from 'react';
import styles from './PictureBadge.module.css';

interface PictureBadgeProps {
  /** The width of the circle; what is in it takes half of that. */
  readonly size: number;
  /** One of the pairs of colours, instead of the accent. */
  readonly colorIndex?: number | undefined;
  readonly children: ReactNode;
}

/** A small sign at the corner of a round picture, which has to be positioned itself. */
export const PictureBadge = ({ size, colorIndex, children }: PictureBadgeProps) => (
  <span
    className={styles.badge}
    style={{ width: size, height: size, fontSize: size / 2 }}
    data-tint={colorIndex}
  >
    {children}
  </span>
);
