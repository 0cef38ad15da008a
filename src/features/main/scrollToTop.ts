import { sleep } from '#/core/sleep';
import { scrollBehavior } from '#/views/theme/scrollBehavior';

const nextFrame = () => new Promise(requestAnimationFrame);

/** The timeout for browsers that don't support the `scrollend` event. */
const MAX_SCROLL_MS = 700;

/**
 * Scrolls to the top. Only the last screen height is animated, because rows that are measured again on the
 * way would stop the animation.
 */
export async function scrollToTop(scroller: HTMLElement): Promise<void> {
  if (scroller.scrollTop > scroller.clientHeight) {
    scroller.scrollTo(0, scroller.clientHeight);
    await nextFrame();
    await nextFrame();
  }
  if (scroller.scrollTop === 0) return;
  const arrival = new Promise((resolve) =>
    scroller.addEventListener('scrollend', resolve, { once: true }),
  );
  scroller.scrollTo({ top: 0, behavior: scrollBehavior() });
  await Promise.race([arrival, sleep(MAX_SCROLL_MS)]);
  // New posts can stop the animation.
  scroller.scrollTo(0, 0);
}

/**
 * Scrolls to the top without animation. If the page is still hidden, it waits, because hidden pages can't
 * scroll.
 */
export async function jumpToTop(scroller: HTMLElement | undefined): Promise<void> {
  while (scroller?.isConnected && scroller.clientHeight === 0) await nextFrame();
  scroller?.scrollTo(0, 0);
}
