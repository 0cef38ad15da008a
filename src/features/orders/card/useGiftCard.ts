import { use, useEffect, useState } from 'react';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { AppRouteInfo } from '#/models/navigation';
import type { VoucherEntity } from '#/models/orders/records';
import { appNavigator } from '#/navigation/appNavigator';
import { onAppVisibilityChange } from '#/platform/appVisibility';
import { PageContext } from '#/views/frame/PageContext';
import { fetchGiftCards } from './fetchGiftCards';
import { unlockDevice } from './unlockDevice';

/** The same in every language. */
const MISSING_CODE_MESSAGE = 'Voucher code is empty.';

/**
 * The gift card of an order that the user has asked to see. It is kept nowhere else, and gone with the
 * sheet or when they leave the app. Some are a page of the web, which opens above.
 */
export function useGiftCard(orderId: string) {
  const [card, setCard] = useState<VoucherEntity>();
  const [asked, setAsked] = useState(0);
  const { isTopEntry } = use(PageContext);

  useEffect(() => onAppVisibilityChange((isHere) => isHere || setCard(undefined)), []);

  const [show, isRunning] = useAsyncAction(async (index: number) => {
    setAsked(index);
    if (!(await unlockDevice())) return;
    const voucher = (await fetchGiftCards(orderId))[index];
    if (!voucher?.code) appNavigator().showToast(MISSING_CODE_MESSAGE);
    else if (voucher.type !== 'url') setCard(voucher);
    else if (isTopEntry()) {
      void appNavigator().push(AppRouteInfo.giftCardPage({ address: voucher.code }));
    }
  });
  return { card, show, hide: () => setCard(undefined), opening: isRunning ? asked : undefined };
}
