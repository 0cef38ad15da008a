import { useFollow } from '#/core/state/useFollow';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { budgetRequestUpdates } from '#/models/budgets/budgetUpdates';
import { getBudgetRequestList } from '#/models/budgets/operations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { QueryFailed } from '#/views/query/QueryFailed';
import { WaitingBar } from '#/views/small/WaitingBar';

/** Somebody waits for points. */
export function RequestsBanner() {
  const query = useQuery(getBudgetRequestList, undefined);
  const { value, reload } = query;
  useFollow(budgetRequestUpdates, { remove: reload, reload });
  if (!value) return <QueryFailed query={query} />;
  if (value.totalFromYou === 0) return null;
  const open = () => void appNavigator().push(AppRouteInfo.budgetRequestsPage());
  return <WaitingBar message={text('you_have_budget_requests')} onView={open} />;
}
