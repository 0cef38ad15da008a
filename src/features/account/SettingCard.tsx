import { type ReactNode, useId } from 'react';
import styles from './SettingCard.module.css';

interface SettingCardProps {
  readonly title: string;
  readonly children: ReactNode;
}

export function SettingCard({ title, children }: SettingCardProps) {
  const id = useId();
  return (
    <section className={styles.card} aria-labelledby={id}>
      <h2 id={id} className={styles.title}>
        {title}
      </h2>
      {children}
    </section>
  );
}
