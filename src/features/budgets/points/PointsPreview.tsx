import { text } from '#/messages/text';
import { formatBalance } from '#/views/format/points';
import styles from './PointsPreview.module.css';

interface PointsPreviewProps {
  readonly balance: number;
  readonly change: number;
  readonly isAdding: boolean;
}

export function PointsPreview({ balance, change, isAdding }: PointsPreviewProps) {
  const newBalance = isAdding ? balance + change : balance - change;
  return (
    <div className={styles.sum}>
      <p className={styles.part}>
        {text('current_points')}
        <b className={styles.figure}>{formatBalance(balance)}</b>
      </p>
      <p className={styles.change}>
        {isAdding ? '+' : '−'} {formatBalance(change)}
      </p>
      <p className={styles.change}>=</p>
      <p className={styles.part}>
        {text('updated')}
        <b className={styles.figure}>
          {formatBalance(newBalance, { withoutSeparators: change > 0 })}
        </b>
      </p>
    </div>
  );
}
