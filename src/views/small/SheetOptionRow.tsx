import type { ReactNode } from 'react';
import styles from './SheetOptionRow.module.css';

interface SheetOptionRowProps {
  readonly icon: ReactNode;
  readonly label: string;
  readonly onPress: () => void;
  readonly showDivider?: boolean;
}

export function SheetOptionRow({ icon, label, onPress, showDivider }: SheetOptionRowProps) {
  return (
    <button
      type="button"
      className={showDivider ? styles.dividedRow : styles.row}
      onClick={onPress}
    >
      <span className={styles.icon} aria-hidden="true">
        {icon}
      </span>
      {label}
    </button>
  );
}
