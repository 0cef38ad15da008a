/*
 * Shows one entry of the statement: reason, sign and amount, time, and balance if there is one. It
 * keeps no state of its own. The parent tells it whether the balance is expanded and is told about
 * each click.
 */
import { addCircle, removeCircle } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { AccountStatementDataModel } from '#/models/points/records';
import { Icon } from '#/views/art/Icon';
import { useClock } from '#/views/format/clock';
import { formatPointsCompact, formatPointsNumber } from '#/views/format/points';
import { relativeTimeOrDate } from '#/views/format/relativeTime';
import { usePointsName } from '#/views/format/usePointsName';
import styles from './StatementLine.module.css';

interface StatementLineProps {
  readonly line: AccountStatementDataModel;
  /** Whether the balance is shown in full, not abbreviated. */
  readonly isOpen: boolean;
  readonly onPress: () => void;
}

export function StatementLine({ line, isOpen, onPress }: StatementLineProps) {
  // `balance` may be undefined, and then its button is left out. A balance of 0 is still shown,
  // because the check is for undefined and not for a falsy value.
  const { credited, debited, balance, getPointDesc, transaction_created: time } = line;
  const pointsName = usePointsName();
  // Decides both the sign and the amount. With 50 credited, the line shows a plus and 50; with 0
  // credited and 20 debited, a minus and 20. If both were above 0, only the credit would appear.
  const isCredit = credited > 0;
  return (
    <div className={styles.line}>
      <bdi className={styles.reason}>{getPointDesc.awardName}</bdi>
      <span className={styles.amount}>
        <span
          role="img"
          aria-label={isCredit ? '+' : '−'}
          className={isCredit ? styles.credit : styles.debit}
        >
          <Icon icon={isCredit ? addCircle : removeCircle} />
        </span>
        {formatPointsNumber(String(isCredit ? credited : debited))}
      </span>
      <span className={styles.below}>
        {useClock(() => relativeTimeOrDate(time))}
        {balance !== undefined && (
          <button type="button" className={styles.balance} aria-expanded={isOpen} onClick={onPress}>
            {text(
              'balance',
              isOpen ? formatPointsNumber(String(balance)) : formatPointsCompact(balance),
              pointsName,
            )}
          </button>
        )}
      </span>
    </div>
  );
}
