/*
 * Lays out a row for a picker: a main button with picture, name and count of new items, and room
 * for a second control. `RowIcon` fills the picture's place where there is no group picture.
 */
import type { ReactNode } from 'react';
import { Icon } from '#/views/art/Icon';
import styles from './PickerRow.module.css';

interface PickerRowProps {
  readonly picture: ReactNode;
  readonly name: string;
  readonly onPress: () => void;
  readonly newCount?: number;
  /** A second button at the end of the row. */
  readonly children?: ReactNode;
}

export function PickerRow({ picture, name, onPress, newCount = 0, children }: PickerRowProps) {
  // `children` stay outside the main button, because HTML doesn't allow a button inside another.
  // The fixed direction keeps the plus sign before the number in right-to-left languages.
  return (
    <div className={styles.row}>
      <button type="button" className={styles.choice} onClick={onPress}>
        {picture}
        <span className={styles.name}>
          <bdi>{name}</bdi>{' '}
          {newCount > 0 && (
            <bdi className={styles.count} dir="ltr">
              +{newCount}
            </bdi>
          )}
        </span>
      </button>
      {children}
    </div>
  );
}

/** An icon in a circle, with the size of a group picture. */
export function RowIcon({
  icon,
  isSelected,
}: {
  readonly icon: string;
  readonly isSelected?: boolean;
}) {
  return (
    <span className={isSelected ? styles.selectedIcon : styles.icon}>
      <Icon icon={icon} />
    </span>
  );
}
