import { use, useEffect, useState } from 'react';
import { type Query, useQuery } from '#/core/state/useQuery';
import { useTimeout } from '#/core/state/useTimeout';
import { fetchOrderDetails } from '#/models/orders/operations';
import type { OrderHistoryEntity } from '#/models/orders/records';
import { appNavigator } from '#/navigation/appNavigator';
import { PageContext } from '#/views/frame/PageContext';
import { openOrder } from '../card/openOrder';

/** How long the list of orders shows before the linked one opens above it. */
const OPEN_DELAY_MS = 5000;

/**
 * The order that a link has named, if any. Its card opens unless the user has gone on meanwhile, be it
 * to this very order and back.
 */
export function useLinkedOrder(orderId: string): Query<OrderHistoryEntity> {
  const order = useQuery(fetchOrderDetails, orderId, { isReady: orderId !== '' });
  const { isTopEntry } = use(PageContext);
  const [hasGoneOn, setGoneOn] = useState(false);
  useEffect(() => appNavigator().onChange(() => isTopEntry() || setGoneOn(true)), [isTopEntry]);
  const linkedOrder = order.value?.orderId ? order.value : undefined;
  const open = () => linkedOrder && isTopEntry() && openOrder(linkedOrder);
  useTimeout(open, OPEN_DELAY_MS, linkedOrder !== undefined && !hasGoneOn);
  return order;
}
