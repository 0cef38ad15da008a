import { use, useEffect, useState } from 'react';
import { type Query, useQuery } from '#/core/state/useQuery';
import { useTimeout } from '#/core/state/useTimeout';
import { fetchOrderDetails } from '#/models/orders/operations';
import type { OrderHistoryEntity } from '#/models/orders/records';
import { appNavigator } from '#/navigation/appNavigator';
import { PageContext } from '#/views/frame/PageContext';
import { openOrder } from '../card/openOrder';

/** Milliseconds until the linked order opens on top of the list. */
const OPEN_DELAY_MS = 5000;

/**
 * Loads the order from a link, and opens its details unless the user has opened another page or
 * sheet since.
 */
export function useLinkedOrder(orderId: string): Query<OrderHistoryEntity> {
  const order = useQuery(fetchOrderDetails, orderId, { isReady: orderId !== '' });
  const { isTopEntry } = use(PageContext);
  const [hasNavigated, setNavigated] = useState(false);
  useEffect(() => appNavigator().onChange(() => isTopEntry() || setNavigated(true)), [isTopEntry]);
  const linkedOrder = order.value?.orderId ? order.value : undefined;
  const openLinkedOrder = () => linkedOrder && isTopEntry() && openOrder(linkedOrder);
  useTimeout(openLinkedOrder, OPEN_DELAY_MS, linkedOrder !== undefined && !hasNavigated);
  return order;
}
