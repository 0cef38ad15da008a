import { useQuery } from '#/core/state/useQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { fetchOrderHistory } from '#/models/orders/operations';
import { SearchAnimation } from '#/views/art/SearchAnimation';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { OpenSearchBar } from '#/views/frame/SearchAppBar';
import { EmptyState } from '#/views/loading/EmptyState';
import { QueryView } from '#/views/query/QueryView';
import { OrderList } from './OrderList';

export function OrderSearchPage() {
  const search = useSearchText(3);
  const isReady = search.term !== '';
  const orders = useQuery(fetchOrderHistory, search.term, { isReady });
  const hint = text('search_order');
  return (
    <AppScaffold
      background="canvas"
      topBar={<OpenSearchBar title={hint} hint={hint} search={search} />}
    >
      {isReady ? (
        <QueryView query={orders} loading={<SearchAnimation />}>
          {(orders) =>
            orders.length > 0 ? (
              <OrderList orders={orders} isSearchResult />
            ) : (
              <EmptyState
                picture={<SearchAnimation />}
                message={`${text('no_result_with_name').trimEnd()} ${search.term}`}
              />
            )
          }
        </QueryView>
      ) : (
        <EmptyState picture={<SearchAnimation />} message="" />
      )}
    </AppScaffold>
  );
}
