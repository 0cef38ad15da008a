/*
 * Chooses what appears above the list of budgets: a bar that leads to the requests, nothing, or
 * the state of a query without a value.
 */
import type { ComponentProps } from 'react';
import type { Query } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { PartialQueryError } from '#/views/query/PartialQueryError';
import { PendingRequestsBar } from '#/views/small/PendingRequestsBar';

interface RequestsBannerProps extends Pick<ComponentProps<typeof PartialQueryError>, 'list'> {
  readonly requests: Query<{ readonly totalFromYou: number }>;
}

export function RequestsBanner({ requests, list }: RequestsBannerProps) {
  const { value } = requests;
  // Must come before the check for 0, because a missing total doesn't mean that there are no
  // requests.
  if (!value) return <PartialQueryError query={requests} list={list} />;
  // The total is known here, and there is nothing to view.
  if (value.totalFromYou === 0) return null;
  const openRequests = () => void appNavigator().push(AppRouteInfo.budgetRequestsPage());
  return <PendingRequestsBar message={text('you_have_budget_requests')} onView={openRequests} />;
}
