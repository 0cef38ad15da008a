import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { fetchOrderHistory } from '#/models/orders/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { QueryError } from '#/views/query/QueryError';
import { QueryView } from '#/views/query/QueryView';
import { OrderList } from './OrderList';
import { useLinkedOrder } from './useLinkedOrder';

/** Lists the user's orders. If a link names an order, its details open automatically. */
export function OrderHistoryPage({ orderId }: PageProps<'orderHistoryScreen'>) {
  const orders = useQuery(fetchOrderHistory, '');
  const linkedOrder = useLinkedOrder(orderId);
  const openSearch = () => void appNavigator().push(AppRouteInfo.orderHistorySearchScreen());
  return (
    <AppScaffold
      background="canvas"
      topBar={<CommonAppBar title={text('order_history')} onSearch={openSearch} />}
    >
      <QueryError query={linkedOrder} />
      <QueryView query={orders} loading={<LoadingPlaceholderList tile="block" count={10} />}>
        {(orders) =>
          orders.length > 0 ? <OrderList orders={orders} /> : <NoResultView list="orders" />
        }
      </QueryView>
    </AppScaffold>
  );
}
