import { isUrlReachable } from './connectivity';

interface FrameListeners {
  readonly url: string;
  /**
   * Called when a page has loaded. If its origin differs from the app's, it may be the browser's
   * error page.
   */
  readonly onLoaded: (isCrossOrigin: boolean) => void;
  readonly onUnreachable: () => void;
}

const POLL_INTERVAL_MS = 1000;

/**
 * Reports whether the page of a frame loads. Browsers don't report errors of frames: Chromium fires
 * `load` for its own error page, and Safari and Firefox fire nothing. So this function also checks
 * the URL every second. Returns a function that stops it.
 */
export function watchFrame(frame: HTMLIFrameElement, listeners: FrameListeners): () => void {
  const { url, onLoaded, onUnreachable } = listeners;
  let isStopped = false;
  let isLoaded = false;
  // On a page of another origin, the app can't detect errors.
  let isCrossOrigin = false;
  const isReachable = async () =>
    isCrossOrigin || getFrameUrl(frame) || (await isUrlReachable(url));
  const reportUnreachable = () => {
    if (!isStopped) onUnreachable();
    isStopped = true;
  };
  frame.addEventListener('load', async () => {
    if (!(await isReachable())) return reportUnreachable();
    if (isStopped) return;
    isLoaded = true;
    isCrossOrigin = !getFrameUrl(frame);
    onLoaded(isCrossOrigin);
  });
  const isPending = () => !isStopped && !(isLoaded && (isCrossOrigin || getFrameUrl(frame)));
  const check = async () => {
    if (isPending() && !(await isUrlReachable(url)) && isPending()) reportUnreachable();
    if (!isStopped) setTimeout(check, POLL_INTERVAL_MS);
  };
  setTimeout(check, POLL_INTERVAL_MS);
  return () => {
    isStopped = true;
  };
}

/** Returns `undefined` if the page has another origin, because browsers hide its URL. */
export function getFrameUrl(frame: HTMLIFrameElement): URL | undefined {
  try {
    return new URL(frame.contentWindow?.location.href ?? '');
  } catch {
    return undefined;
  }
}
