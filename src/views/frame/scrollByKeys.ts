import { smoothly } from '#/views/theme/smoothly';

/** How far a key moves a page, in heights of what is seen of it. */
const STEPS: Readonly<Record<string, number>> = {
  ArrowDown: 0.08,
  ArrowUp: -0.08,
  PageDown: 0.9,
  PageUp: -0.9,
  ' ': 0.9,
  End: Infinity,
  Home: -Infinity,
};

const SCROLLING = 'ion-content, .ion-content-scroll-host';
const OWN_KEYS = 'input, textarea, select, iframe, video';
const PRESSED_WITH_SPACE = 'button, a, ion-button, summary';

/**
 * Lets the keyboard scroll a page or sheet that has just opened: the focus is on its title then, and the
 * browser scrolls only what lies around the focus.
 */
export function scrollByKeys(): void {
  document.addEventListener('keydown', (event) => {
    const { key, target } = event;
    const step = STEPS[key];
    if (!step || event.defaultPrevented || event.ctrlKey || event.altKey || event.metaKey) return;
    if (!(target instanceof Element) || target.closest(`${SCROLLING}, ${OWN_KEYS}`)) return;
    if (key === ' ' && target.closest(PRESSED_WITH_SPACE)) return;
    const around = target.closest('ion-modal, .ion-page') ?? document;
    const scrolling = [...around.querySelectorAll(SCROLLING)].findLast(isOnTop);
    if (!scrolling) return;
    event.preventDefault();
    void scroll(scrolling, event.shiftKey ? -step : step, event.repeat);
  });
}

const isOnTop = (element: Element) =>
  element.getClientRects().length > 0 && !element.closest('[inert]');

async function scroll(scrolling: Element, step: number, isHeld: boolean): Promise<void> {
  const scroller =
    'getScrollElement' in scrolling
      ? await (scrolling as HTMLIonContentElement).getScrollElement()
      : scrolling;
  const { clientHeight, scrollHeight } = scroller;
  const top = Math.min(Math.max(step * clientHeight, -scrollHeight), scrollHeight);
  // Not to a place: where a page comes to rest at its parts, a small step would end where it began.
  scroller.scrollBy({ top, behavior: isHeld ? 'auto' : smoothly() });
}
