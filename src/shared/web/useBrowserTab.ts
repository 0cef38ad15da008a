import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import { pause } from '#/core/pause';
import { useWork } from '#/core/state/useWork';

/** A second tap that comes before the tab has covered the app would open another one. In milliseconds. */
const UNTIL_COVERED = 1000;

/** Opens a page outside the app, in a tab of the browser. */
export function useBrowserTab(address: string): () => Promise<void> {
  const [open] = useWork(async () => {
    await openBrowserUrl(address);
    await pause(UNTIL_COVERED);
  });
  return open;
}
