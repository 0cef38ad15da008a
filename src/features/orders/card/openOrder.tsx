import type { OrderHistoryEntity } from '#/models/orders/records';
import { openSheet } from '#/navigation/openSheet';
import { OrderCard } from './OrderCard';

/** Shows all there is to an order, with its gift cards, above the list. */
export const openOrder = (order: OrderHistoryEntity) =>
  openSheet((close) => <OrderCard order={order} close={close} />);
