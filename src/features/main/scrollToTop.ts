import { sleep } from '#/core/sleep';
import { scrollBehavior } from '#/views/theme/scrollBehavior';

const nextFrame = () => new Promise(requestAnimationFrame);

/** Not every browser says when it has arrived. */
const MAX_SCROLL_MS = 700;

/**
 * Glides up the last part of the way only, and ends there. Further below, rows that were measured in a
 * window of another size are measured anew on the way, which would stop it.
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
}

/** On a page that is only just coming back: it can't be moved before it is there. */
export async function jumpToTop(scroller: HTMLElement | undefined): Promise<void> {
  while (scroller?.isConnected && scroller.clientHeight === 0) await nextFrame();
  scroller?.scrollTo(0, 0);
}
