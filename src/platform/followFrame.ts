import { reaches } from './connectivity';

interface FrameFollower {
  /** Where the frame begins. */
  readonly address: string;
  /** Another page is there. That of another website may only be a browser's message. */
  readonly onLoaded: (isElsewhere: boolean) => void;
  /** The page can't be reached, which is told once. */
  readonly onLost: () => void;
}

/** In milliseconds. */
const BETWEEN_LOOKS = 1000;

/**
 * Tells what has become of a frame's page. When it can't be reached, Chromium calls that loaded as well, and
 * Safari and Firefox say nothing at all. Returns a function that ends it.
 */
export function followFrame(frame: HTMLIFrameElement, follower: FrameFollower): () => void {
  const { address, onLoaded, onLost } = follower;
  let isOver = false;
  let isLoaded = false;
  // Once the page has led to another website, its state can't be told any more.
  let isElsewhere = false;
  const isThere = async () => isElsewhere || addressIn(frame) || (await reaches(address));
  const lose = () => {
    if (!isOver) onLost();
    isOver = true;
  };
  frame.addEventListener('load', async () => {
    if (!(await isThere())) return lose();
    if (isOver) return;
    isLoaded = true;
    isElsewhere = !addressIn(frame);
    onLoaded(isElsewhere);
  });
  const isWaiting = () => !isOver && !(isLoaded && (isElsewhere || addressIn(frame)));
  const look = async () => {
    if (isWaiting() && !(await reaches(address)) && isWaiting()) lose();
    if (!isOver) setTimeout(look, BETWEEN_LOOKS);
  };
  setTimeout(look, BETWEEN_LOOKS);
  return () => {
    isOver = true;
  };
}

/** Only pages of the app's own server tell where they are. */
export function addressIn(frame: HTMLIFrameElement): URL | undefined {
  try {
    return new URL(frame.contentWindow?.location.href ?? '');
  } catch {
    return undefined;
  }
}
