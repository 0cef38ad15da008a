import { smoothly } from '#/views/theme/smoothly';

const nextFrame = () => new Promise(requestAnimationFrame);

/**
 * Glides up the last part of the way only. Further below, rows that were measured in a window of
 * another size are measured anew on the way, which would stop it.
 */
export async function scrollToTop(scroller: HTMLElement): Promise<void> {
  if (scroller.scrollTop > scroller.clientHeight) {
    scroller.scrollTo(0, scroller.clientHeight);
    await nextFrame();
    await nextFrame();
  }
  scroller.scrollTo({ top: 0, behavior: smoothly() });
}
