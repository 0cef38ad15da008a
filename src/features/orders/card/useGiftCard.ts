import { use, useEffect, useState } from 'react';
import { useWork } from '#/core/state/useWork';
import { AppRouteInfo } from '#/models/navigation';
import type { VoucherEntity } from '#/models/orders/records';
import { appNavigator } from '#/navigation/appNavigator';
import { onPresence } from '#/platform/presence';
import { PageContext } from '#/views/frame/PageContext';
import { fetchGiftCards } from './fetchGiftCards';
import { unlockDevice } from './unlockDevice';

/** The same in every language. */
const NO_CODE = 'Voucher code is empty.';

/**
 * The gift card of an order that the user has asked to see. It is kept nowhere else, and gone with the
 * sheet or when they leave the app. Some are a page of the web, which opens above.
 */
export function useGiftCard(orderId: string) {
  const [card, setCard] = useState<VoucherEntity>();
  const [asked, setAsked] = useState(0);
  const { isOnTop } = use(PageContext);

  useEffect(() => onPresence((isHere) => isHere || setCard(undefined)), []);

  const [show, isRunning] = useWork(async (index: number) => {
    setAsked(index);
    if (!(await unlockDevice())) return;
    const found = (await fetchGiftCards(orderId))[index];
    if (!found?.code) appNavigator().showToast(NO_CODE);
    else if (found.type !== 'url') setCard(found);
    else if (isOnTop()) {
      void appNavigator().push(AppRouteInfo.giftCardPage({ address: found.code }));
    }
  });
  return { card, show, hide: () => setCard(undefined), opening: isRunning ? asked : undefined };
}
