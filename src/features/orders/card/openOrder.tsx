import type { OrderHistoryEntity } from '#/models/orders/records';
import { openSheet } from '#/navigation/openSheet';
import { OrderCard } from './OrderCard';

export const openOrder = (order: OrderHistoryEntity) =>
  openSheet((close) => <OrderCard order={order} close={close} />);
