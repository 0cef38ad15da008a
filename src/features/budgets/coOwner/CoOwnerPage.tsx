import { addCircleOutline, personRemoveOutline, removeCircleOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { CloseFunction, PageProps } from '#/navigation/pages/pageTable';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { InfoRow } from '#/views/small/InfoRow';
import card from '#/views/theme/card.module.css';
import { CoOwnerRow } from '../CoOwnerRow';
import styles from './CoOwnerPage.module.css';
import { CoOwnerQueryView } from './CoOwnerQueryView';
import { coOwnerFirstName } from './findCoOwner';
import { useRemoveCoOwner } from './useRemoveCoOwner';

/**
 * Lets the owner of a budget add points to the share of a co-owner, deduct points, or remove the
 * co-owner.
 */
export function CoOwnerPage({ close, ...page }: PageProps<'budgetCoOwnerPage'>) {
  const remove = useRemoveCoOwner(close);
  return (
    <CoOwnerQueryView {...page}>
      {(share, budget) => (
        <CoOwnerActions
          share={share}
          budget={budget}
          close={close}
          onRemove={() => remove(share, budget)}
        />
      )}
    </CoOwnerQueryView>
  );
}

interface CoOwnerActionsProps {
  readonly share: ShareBudgetCoOwnerDomain;
  readonly budget: OpenBudget;
  readonly close: CloseFunction<true>;
  readonly onRemove: () => void;
}

function CoOwnerActions({ share, budget, close, onRemove }: CoOwnerActionsProps) {
  const pointsName = usePointsName();
  const name = coOwnerFirstName(share);
  const adjust = async (isAdd: boolean) => {
    const { entityId } = share;
    const budgetId = String(budget.budgetId);
    const page = AppRouteInfo.addPointsPage({ budgetId, entityId, isAdd, known: budget });
    if (await appNavigator().push(page)) close();
  };
  return (
    <>
      <div className={card.card}>
        <CoOwnerRow share={share} name={name} />
      </div>
      <h2 className={styles.question}>{text('what_do_want_budget', name)}</h2>
      <div className={card.rows}>
        <InfoRow
          icon={addCircleOutline}
          label={text('add_budget')}
          note={text('you_have_balance_share', formatBalance(budget.balance), pointsName)}
          onPress={() => adjust(true)}
        />
      </div>
      <div className={card.rows}>
        <InfoRow
          icon={removeCircleOutline}
          label={text('deduct_coins', pointsName)}
          note={text('deduct_points_name_credited_budget', pointsName)}
          onPress={() => adjust(false)}
        />
      </div>
      <div className={card.rows}>
        <InfoRow
          icon={personRemoveOutline}
          label={text('remove_name_coowner', name)}
          note={text('remove_name_coowner_description', name, pointsName)}
          onPress={onRemove}
        />
      </div>
    </>
  );
}
