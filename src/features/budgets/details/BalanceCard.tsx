import type { ReactNode } from 'react';
import { formatAmount } from '#/core/format/amounts';
import { usePreference } from '#/core/preferences/usePreference';
import { text } from '#/messages/text';
import styles from './BalanceCard.module.css';

interface BalanceCardProps {
  readonly balance: number;
  /** What can be done with it. */
  readonly children?: ReactNode;
}

/** How much of a budget the user can give away. */
export function BalanceCard({ balance, children }: BalanceCardProps) {
  const pointsName = usePreference('pointsName');
  return (
    <section className={styles.card}>
      <h2 className={styles.title}>{text('budget_available_text')}</h2>
      <p className={styles.balance}>
        {formatAmount(balance)} {pointsName}
      </p>
      {children}
    </section>
  );
}
