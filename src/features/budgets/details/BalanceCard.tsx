import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import styles from './BalanceCard.module.css';

interface BalanceCardProps {
  readonly balance: number;
  /** The buttons below the balance. */
  readonly children?: ReactNode;
}

export function BalanceCard({ balance, children }: BalanceCardProps) {
  const pointsName = usePointsName();
  return (
    <section className={styles.card}>
      <h2 className={styles.title}>{text('budget_available_text')}</h2>
      <p className={styles.balance}>
        {formatBalance(balance)} {pointsName}
      </p>
      {children}
    </section>
  );
}
