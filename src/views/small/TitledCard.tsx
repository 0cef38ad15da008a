import { type ReactNode, useId } from 'react';
import styles from './TitledCard.module.css';

interface TitledCardProps {
  readonly title: string;
  readonly children: ReactNode;
}

export function TitledCard({ title, children }: TitledCardProps) {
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
