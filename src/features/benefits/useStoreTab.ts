import { useCallback, useEffect, useState } from 'react';
import { browser } from '#/core/device';
import { useTimeout } from '#/core/state/useTimeout';
import { safeUrl } from '#/core/urls/safeUrl';

/** Milliseconds until the page closes. By then, the new tab covers it. */
const TAB_OPEN_DELAY_MS = 1500;

/**
 * Opens the store in a new tab, and then closes the page. If the browser blocks the tab, `open`
 * must be called from a click handler.
 */
export function useStoreTab(url: string, close: () => void) {
  const [tab, setTab] = useState<'open' | 'blocked'>();
  const openStore = useCallback(async () => {
    const parsedUrl = safeUrl(url);
    setTab(parsedUrl && (await browser().open(parsedUrl)) ? 'open' : 'blocked');
  }, [url]);

  useEffect(() => {
    if (url) void openStore();
  }, [url, openStore]);

  useTimeout(close, TAB_OPEN_DELAY_MS, tab === 'open');

  return { isBlocked: tab === 'blocked', open: openStore };
}
