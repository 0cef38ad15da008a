import { isUrlReachable } from './connectivity';

interface FrameListeners {
  /** Where the frame begins. */
  readonly address: string;
  /** Another page is there. That of another website may only be a browser's message. */
  readonly onLoaded: (isElsewhere: boolean) => void;
  /** The page can't be reached, which is told once. */
  readonly onLost: () => void;
}

/** In milliseconds. */
const POLL_INTERVAL_MS = 1000;

/**
 * Tells what has become of a frame's page. When it can't be reached, Chromium calls that loaded as well, and
 * Safari and Firefox say nothing at all. Returns a function that ends it.
 */
export function watchFrame(frame: HTMLIFrameElement, listeners: FrameListeners): () => void {
  const { address, onLoaded, onLost } = listeners;
  let isOver = false;
  let isLoaded = false;
  // Once the page has led to another website, its state can't be told any more.
  let isElsewhere = false;
  const isThere = async () => isElsewhere || getFrameUrl(frame) || (await isUrlReachable(address));
  const lose = () => {
    if (!isOver) onLost();
    isOver = true;
  };
  frame.addEventListener('load', async () => {
    if (!(await isThere())) return lose();
    if (isOver) return;
    isLoaded = true;
    isElsewhere = !getFrameUrl(frame);
    onLoaded(isElsewhere);
  });
  const isWaiting = () => !isOver && !(isLoaded && (isElsewhere || getFrameUrl(frame)));
  const check = async () => {
    if (isWaiting() && !(await isUrlReachable(address)) && isWaiting()) lose();
    if (!isOver) setTimeout(check, POLL_INTERVAL_MS);
  };
  setTimeout(check, POLL_INTERVAL_MS);
  return () => {
    isOver = true;
  };
}

/** Only pages of the app's own server tell where they are. */
export function getFrameUrl(frame: HTMLIFrameElement): URL | undefined {
  try {
    return new URL(frame.contentWindow?.location.href ?? '');
  } catch {
    return undefined;
  }
}
