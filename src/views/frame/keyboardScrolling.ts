import { scrollBehavior } from '#/views/theme/scrollBehavior';

/** The distance that each key scrolls, as a fraction of the visible height. */
const SCROLL_STEPS: Readonly<Record<string, number>> = {
  ArrowDown: 0.08,
  ArrowUp: -0.08,
  PageDown: 0.9,
  PageUp: -0.9,
  ' ': 0.9,
  End: Infinity,
  Home: -Infinity,
};

const SCROLL_CONTAINERS = 'ion-content, .ion-content-scroll-host';
const ELEMENTS_WITH_OWN_KEYS = 'input, textarea, select, iframe, video';
const ELEMENTS_PRESSED_BY_SPACE = 'button, a, ion-button, summary';

/**
 * Lets the keyboard scroll a page or sheet that has just opened. Its title has the focus then, and
 * browsers only scroll the container of the focused element.
 */
export function enableKeyboardScrolling(): void {
  document.addEventListener('keydown', (event) => {
    const { key, target } = event;
    const step = SCROLL_STEPS[key];
    if (!step || event.defaultPrevented || event.ctrlKey || event.altKey || event.metaKey) return;
    if (
      !(target instanceof Element) ||
      target.closest(`${SCROLL_CONTAINERS}, ${ELEMENTS_WITH_OWN_KEYS}`)
    )
      return;
    if (key === ' ' && target.closest(ELEMENTS_PRESSED_BY_SPACE)) return;
    const page = target.closest('ion-modal, .ion-page') ?? document;
    const scrollContainer = [...page.querySelectorAll(SCROLL_CONTAINERS)].findLast(isUncovered);
    if (!scrollContainer) return;
    event.preventDefault();
    void scrollPage(scrollContainer, event.shiftKey ? -step : step, event.repeat);
  });
}

const isUncovered = (element: Element) =>
  element.getClientRects().length > 0 && !element.closest('[inert]');

async function scrollPage(scrollContainer: Element, step: number, isHeld: boolean): Promise<void> {
  const scroller =
    'getScrollElement' in scrollContainer
      ? await (scrollContainer as HTMLIonContentElement).getScrollElement()
      : scrollContainer;
  const { clientHeight, scrollHeight } = scroller;
  const top = Math.min(Math.max(step * clientHeight, -scrollHeight), scrollHeight);
  // `scrollTo` would fail on pages with scroll snapping, where a small step snaps back.
  scroller.scrollBy({ top, behavior: isHeld ? 'auto' : scrollBehavior() });
}
