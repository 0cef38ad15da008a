/*
 * Lays out a picture beside two lines of text, with room for an optional element at the end.
 */
import type { ReactNode } from 'react';
import styles from './PictureHeading.module.css';

interface PictureHeadingProps {
  readonly picture: ReactNode;
  readonly name: string;
  readonly detail: string;
  /**
   * Switches the style class only. The name still comes before the detail in the markup.
   */
  readonly isDetailFirst?: boolean;
  /** Shown at the end of the row. */
  readonly trailing?: ReactNode;
}

export function PictureHeading(props: PictureHeadingProps) {
  const { picture, name, detail, isDetailFirst, trailing } = props;
  return (
    <span className={styles.heading}>
      {picture}
      <span className={isDetailFirst ? styles.turned : styles.lines}>
        <bdi className={styles.name}>{name}</bdi>
        <bdi className={styles.detail}>{detail}</bdi>
      </span>
      {trailing}
    </span>
  );
}
