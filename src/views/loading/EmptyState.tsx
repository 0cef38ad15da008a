import type { ReactNode } from 'react';
import styles from './EmptyState.module.css';

interface EmptyStateProps {
  readonly picture?: ReactNode;
  readonly title?: string;
  readonly message: string;
  readonly action?: ReactNode;
}

export function EmptyState({ picture, title, message, action }: EmptyStateProps) {
  return (
    <div className={styles.state} aria-live="polite">
      {picture}
      {title && <h2 className={styles.title}>{title}</h2>}
      <p className={styles.message} dir="auto">
        {message}
      </p>
      {action && <div className={styles.action}>{action}</div>}
    </div>
  );
}
