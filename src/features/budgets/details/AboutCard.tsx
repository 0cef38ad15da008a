import { type ReactNode, useId } from 'react';
import { Icon } from '#/views/art/Icon';
import styles from './AboutCard.module.css';

interface AboutCardProps {
  /** A drawing from `ionicons/icons`. */
  readonly icon: string;
  readonly title: string;
  readonly children: ReactNode;
}

/** One thing that is to know about the budget. */
export function AboutCard({ icon, title, children }: AboutCardProps) {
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
