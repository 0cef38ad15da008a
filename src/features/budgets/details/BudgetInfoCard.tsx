import { type ReactNode, useId } from 'react';
import { Icon } from '#/views/art/Icon';
import styles from './BudgetInfoCard.module.css';

interface BudgetInfoCardProps {
  /** An icon from `ionicons/icons`. */
  readonly icon: string;
  readonly title: string;
  readonly children: ReactNode;
}

export function BudgetInfoCard({ icon, title, children }: BudgetInfoCardProps) {
  const id = useId();
  return (
    <section className={styles.card} aria-labelledby={id}>
      <Icon icon={icon} className={styles.icon} />
      <h2 id={id} className={styles.title}>
        {title}
      </h2>
      <div className={styles.content}>{children}</div>
    </section>
  );
}
