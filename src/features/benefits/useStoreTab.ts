import { useCallback, useEffect, useState } from 'react';
import { openableAddress } from '#/core/addresses/openableAddress';
import { browser } from '#/core/device';
import { useDelayed } from '#/core/state/useDelayed';

/** The tab covers the app by then, so the page closes unseen. In milliseconds. */
const UNTIL_COVERED = 1500;

/**
 * Opens the store in a browser tab and closes the page behind it. A browser may block a tab that opens
 * without a press; the page then offers a button to `open` it.
 */
export function useStoreTab(address: string, close: () => void) {
  const [tab, setTab] = useState<'open' | 'heldBack'>();
  const open = useCallback(async () => {
    const url = openableAddress(address);
    setTab(url && (await browser().open(url)) ? 'open' : 'heldBack');
  }, [address]);

  useEffect(() => {
    if (address) void open();
  }, [address, open]);

  useDelayed(close, UNTIL_COVERED, tab === 'open');

  return { isHeldBack: tab === 'heldBack', open };
}
