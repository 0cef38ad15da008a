import type { OrderHistoryEntity } from '#/models/orders/records';
import { openOrder } from '../card/openOrder';
import styles from './OrderList.module.css';
import { OrderRow } from './OrderRow';

interface OrderListProps {
  readonly orders: readonly OrderHistoryEntity[];
  /** Whether the orders are search results, which show fewer details. */
  readonly isSearchResult?: boolean;
}

export function OrderList({ orders, isSearchResult }: OrderListProps) {
  return (
    <ul className={styles.list}>
      {orders.map((order) => (
        <li key={order.orderId}>
          <OrderRow
            order={order}
            isSearchResult={isSearchResult}
            onPress={() => void openOrder(order)}
          />
        </li>
      ))}
    </ul>
  );
}
