import { chevronForward } from 'ionicons/icons';
import { useFollow } from '#/core/state/useFollow';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { budgetRequestUpdates } from '#/models/budgets/budgetUpdates';
import { getBudgetRequestList } from '#/models/budgets/operations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { NextPageError } from '#/views/list/states';
import styles from './RequestsBanner.module.css';

/** Somebody waits for points. */
export function RequestsBanner() {
  const { value, isLoading, reload } = useQuery(getBudgetRequestList, undefined);
  useFollow(budgetRequestUpdates, { remove: reload, reload });
  if (!value && !isLoading) return <NextPageError onRetry={reload} />;
  if (!value?.totalFromYou) return null;
  return (
    <button
      type="button"
      className={styles.banner}
      onClick={() => appNavigator().push(AppRouteInfo.budgetRequestsPage())}
    >
      <span className={styles.message}>{text('you_have_budget_requests')}</span>
      <span className={styles.view}>{text('view')}</span>
      <Icon icon={chevronForward} flipRtl />
    </button>
  );
}
