/*
 * Shows the user's points and, if there is one, their value in money. The query's result isn't
 * used here: all figures are read from the preferences, so they don't have to wait for the load to
 * end. An update of the points invalidates the query.
 */
import { usePreference } from '#/core/preferences/usePreference';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { useHasPermission } from '#/models/access/permissions';
import { loadStartUpBalances } from '#/models/home/startUpBalances';
import { pointUpdates } from '#/models/points/pointUpdates';
import { openPath } from '#/navigation/openPath';
import { formatPointsNumber } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { InlineLinkButton } from '#/views/small/InlineLinkButton';
import styles from './ClosingBalance.module.css';

export function ClosingBalance() {
  // The balance that the home page has loaded may be stale.
  useQuery(loadStartUpBalances, undefined, { invalidatedBy: pointUpdates, hidesErrors: true });
  const points = formatPointsNumber(usePreference('userRedeemPoints'));
  const pointsName = usePointsName();
  // If this is empty, the whole paragraph about the value is left out, including the currency.
  const moneyValue = formatPointsNumber(usePreference('userBalancePointsEquivalent'));
  const currency = usePreference('userBalanceCurrency');
  // `useHasPermission` is a hook although it stands within the markup. It must run on every render
  // in the same order, so no early return may be put above it and no condition around it.
  return (
    <section className={styles.frame}>
      <div className={styles.card}>
        <div className={styles.heading}>
          <h2 className={styles.title}>{text('closing_balance')}</h2>
          {useHasPermission('rewardStore') && (
            <InlineLinkButton onClick={() => openPath('/rewardStore')}>
              {text('visit_store')}
            </InlineLinkButton>
          )}
        </div>
        <p>
          <b className={styles.points}>{points}</b> {pointsName}
        </p>
        {moneyValue && (
          <p>
            {text('equivalent_to')}{' '}
            <b className={styles.worth}>
              {currency} {moneyValue}
            </b>
          </p>
        )}
      </div>
    </section>
  );
}
