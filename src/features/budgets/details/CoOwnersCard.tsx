import { chevronDown } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { Icon } from '#/views/art/Icon';
import { CoOwnerRow } from '../CoOwnerRow';
import styles from './CoOwnersCard.module.css';

interface CoOwnersCardProps {
  readonly budget: OpenBudget;
  readonly close: CloseFunction;
}

/** Lists the co-owners, who can also give points from this budget. The owner isn't listed. */
export function CoOwnersCard({ budget, close }: CoOwnersCardProps) {
  const coOwners = budget.shares.filter(({ isCreator }) => !isCreator);
  const openCoOwner = async ({ entityId }: ShareBudgetCoOwnerDomain) => {
    const budgetId = String(budget.budgetId);
    const page = AppRouteInfo.budgetCoOwnerPage({ budgetId, entityId, known: budget });
    if (await appNavigator().push(page)) close();
  };
  return (
    <details className={styles.card}>
      <summary className={styles.title}>
        {text('budget_coowners')}
        <Icon icon={chevronDown} className={styles.arrow} />
      </summary>
      {coOwners.length === 0 && <p className={styles.empty}>{text('budget_does_not_coowner')}</p>}
      {coOwners.map((coOwner) => (
        <CoOwnerRow
          key={coOwner.entityId}
          share={coOwner}
          name={coOwner.entityUser.name}
          onPress={() => openCoOwner(coOwner)}
        />
      ))}
    </details>
  );
}
