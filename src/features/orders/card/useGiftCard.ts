import { use, useEffect, useRef, useState } from 'react';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { AppRouteInfo } from '#/models/navigation';
import type { VoucherEntity } from '#/models/orders/records';
import { appNavigator } from '#/navigation/appNavigator';
import { onAppVisibilityChange } from '#/platform/appVisibility';
import { PageContext } from '#/views/frame/PageContext';
import { fetchGiftCards } from './fetchGiftCards';
import { unlockDevice } from './unlockDevice';

/** This message isn't translated. */
const MISSING_CODE_MESSAGE = 'Voucher code is empty.';

/**
 * Loads a gift card after the device was unlocked. Its code isn't stored, and is cleared when the
 * sheet closes or the app is hidden. Gift cards that are web pages open in a new page.
 */
export function useGiftCard(orderId: string) {
  const [card, setCard] = useState<VoucherEntity>();
  const [requestedIndex, setRequestedIndex] = useState(0);
  const { isTopEntry } = use(PageContext);

  // Once the app was hidden, the device must be unlocked again.
  const isUnlocked = useRef(false);
  useEffect(
    () =>
      onAppVisibilityChange((isVisible) => {
        if (isVisible) return;
        isUnlocked.current = false;
        setCard(undefined);
      }),
    [],
  );

  const [show, isRunning] = useAsyncAction(async (index: number) => {
    setRequestedIndex(index);
    isUnlocked.current = await unlockDevice();
    if (!isUnlocked.current) return;
    const voucher = (await fetchGiftCards(orderId))[index];
    if (!isUnlocked.current) return;
    if (!voucher?.code) appNavigator().showToast(MISSING_CODE_MESSAGE);
    else if (voucher.type !== 'url') setCard(voucher);
    else if (isTopEntry()) {
      void appNavigator().push(AppRouteInfo.giftCardPage({ address: voucher.code }));
    }
  });
  return {
    card,
    show,
    hide: () => setCard(undefined),
    opening: isRunning ? requestedIndex : undefined,
  };
}
