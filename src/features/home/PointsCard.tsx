import { bagHandle, chevronForward, star } from 'ionicons/icons';
import { text } from '#/messages/text';
import { openAppreciateFeed, openPath } from '#/navigation/openPath';
import { Icon } from '#/views/art/Icon';
import { formatPointsNumber } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import styles from './PointsCard.module.css';

interface PointsCardProps {
  /** Undefined where the company has no recognition or no store. */
  readonly toGive: string | undefined;
  readonly toRedeem: string | undefined;
}

/** The user's points, and where they can be given or spent. */
export function PointsCard({ toGive, toRedeem }: PointsCardProps) {
  const name = usePointsName();
  return (
    <section className={styles.card}>
      <h2 className={styles.title}>{text('your_points', name)}</h2>
      <div className={styles.rows}>
        {toGive !== undefined && (
          <PointsRow
            icon={star}
            amount={toGive}
            purpose={text('points_to_give', name)}
            action={text('recognise')}
            onPress={() => openAppreciateFeed()}
          />
        )}
        {toRedeem !== undefined && (
          <PointsRow
            icon={bagHandle}
            amount={toRedeem}
            purpose={text('points_to_redeem', name)}
            action={text('visit_store')}
            onPress={() => openPath('/rewardStore')}
          />
        )}
      </div>
    </section>
  );
}

interface PointsRowProps {
  readonly icon: string;
  readonly amount: string;
  readonly purpose: string;
  readonly action: string;
  readonly onPress: () => void;
}

function PointsRow({ icon, amount, purpose, action, onPress }: PointsRowProps) {
  return (
    <div className={styles.row}>
      <Icon className={styles.icon} icon={icon} />
      <p className={styles.balance}>
        <b className={styles.amount}>{formatPointsNumber(amount) || amount}</b> {purpose}
      </p>
      <button type="button" className={styles.action} onClick={onPress}>
        <span>{action}</span>
        <Icon icon={chevronForward} flipRtl />
      </button>
    </div>
  );
}
