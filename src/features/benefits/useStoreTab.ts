import { useCallback, useEffect, useState } from 'react';
import { openableAddress } from '#/core/addresses/openableAddress';
import { browser } from '#/core/device';
import { useDelayed } from '#/core/state/useDelayed';

/** The tab has covered the app by then: nobody sees the page go. */
const UNTIL_COVERED = 1500;

/**
 * Opens the store in a browser tab and closes the page behind it. A browser may hold a tab back that
 * nobody has pressed for; the page then offers to `open` it.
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
