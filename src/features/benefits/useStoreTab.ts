import { useCallback, useEffect, useState } from 'react';
import { browser } from '#/core/device';
import { useTimeout } from '#/core/state/useTimeout';
import { safeUrl } from '#/core/urls/safeUrl';

/** The tab covers the app by then, so the page closes unseen. In milliseconds. */
const TAB_OPEN_DELAY_MS = 1500;

/**
 * Opens the store in a browser tab and closes the page behind it. A browser may block a tab that opens
 * without a press; the page then offers a button to `open` it.
 */
export function useStoreTab(address: string, close: () => void) {
  const [tab, setTab] = useState<'open' | 'heldBack'>();
  const open = useCallback(async () => {
    const url = safeUrl(address);
    setTab(url && (await browser().open(url)) ? 'open' : 'heldBack');
  }, [address]);

  useEffect(() => {
    if (address) void open();
  }, [address, open]);

  useTimeout(close, TAB_OPEN_DELAY_MS, tab === 'open');

  return { isHeldBack: tab === 'heldBack', open };
}
