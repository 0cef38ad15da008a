/*
 * Shows how many points the user can give and redeem, each with a button that leads to the place
 * for it. Both rows read the same query, so they load and fail together, and a single error below
 * them covers both. The caller decides by permission which rows appear.
 */
import { bagHandle, star } from 'ionicons/icons';
import { usePreference } from '#/core/preferences/usePreference';
import type { Query } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import type { AppStartUpEntity } from '#/models/home/records';
import { openAppreciateFeed, openPath } from '#/navigation/openPath';
import { Icon } from '#/views/art/Icon';
import { formatPointsNumber } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { QueryError } from '#/views/query/QueryError';
import { InlineLinkButton } from '#/views/small/InlineLinkButton';
import styles from './PointsCard.module.css';

interface PointsCardProps {
  readonly balances: Query<AppStartUpEntity>;
  readonly canGive: boolean;
  readonly canRedeem: boolean;
}

export function PointsCard({ balances, canGive, canRedeem }: PointsCardProps) {
  const name = usePointsName();
  // The raw preference is read besides the display name, because the heading has a wording of its
  // own when no custom name is set.
  const customName = usePreference('pointsName');
  const { value, loadFailure } = balances;
  // A loaded balance wins over this placeholder, so an earlier value stays visible if the query
  // holds both a value and a failure. Without a value, the row shows a dash after a failure and
  // nothing while loading.
  const placeholder = loadFailure ? '–' : '';
  return (
    <section className={styles.card}>
      <h2 className={styles.title}>
        {customName ? text('your_points', customName) : text('your_unnamed_points')}
      </h2>
      <div className={styles.rows}>
        {canGive && (
          <PointsRow
            icon={star}
            amount={value?.availableBalance ?? placeholder}
            description={text('points_to_give', name)}
            action={text('recognise')}
            onPress={() => openAppreciateFeed()}
          />
        )}
        {canRedeem && (
          <PointsRow
            icon={bagHandle}
            amount={value?.points ?? placeholder}
            description={text('points_to_redeem', name)}
            action={text('visit_store')}
            onPress={() => openPath('/rewardStore')}
          />
        )}
        <QueryError query={balances} />
      </div>
    </section>
  );
}

/**
 * The amount is text, because it is either a balance or the placeholder.
 */
interface PointsRowProps {
  readonly icon: string;
  readonly amount: string;
  readonly description: string;
  readonly action: string;
  readonly onPress: () => void;
}

/**
 * If formatting yields an empty result, the amount is shown as it came, which lets a placeholder
 * such as the dash through.
 */
function PointsRow({ icon, amount, description, action, onPress }: PointsRowProps) {
  return (
    <div className={styles.row}>
      <Icon className={styles.icon} icon={icon} />
      <p className={styles.balance}>
        <b className={styles.amount}>{formatPointsNumber(amount) || amount}</b> {description}
      </p>
      <InlineLinkButton className={styles.action} onClick={onPress}>
        {action}
      </InlineLinkButton>
    </div>
  );
}
