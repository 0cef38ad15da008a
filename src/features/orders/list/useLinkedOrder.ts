import { use, useEffect, useState } from 'react';
import { useDelayed } from '#/core/state/useDelayed';
import { type Query, useQuery } from '#/core/state/useQuery';
import { fetchOrderDetails } from '#/models/orders/operations';
import type { OrderHistoryEntity } from '#/models/orders/records';
import { appNavigator } from '#/navigation/appNavigator';
import { PageContext } from '#/views/frame/PageContext';
import { openOrder } from '../card/openOrder';

/** How long the list of orders shows before the linked one opens above it. */
const LOOK_AROUND_MILLISECONDS = 5000;

/**
 * The order that a link has named, if any. Its card opens unless the user has gone on meanwhile, be it
 * to this very order and back.
 */
export function useLinkedOrder(orderId: string): Query<OrderHistoryEntity> {
  const order = useQuery(fetchOrderDetails, orderId, { isReady: orderId !== '' });
  const { isOnTop } = use(PageContext);
  const [hasGoneOn, setGoneOn] = useState(false);
  useEffect(() => appNavigator().onChange(() => isOnTop() || setGoneOn(true)), [isOnTop]);
  const found = order.value?.orderId ? order.value : undefined;
  const open = () => found && isOnTop() && openOrder(found);
  useDelayed(open, LOOK_AROUND_MILLISECONDS, found !== undefined && !hasGoneOn);
  return order;
}
