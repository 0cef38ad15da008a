import { focusElement, isFocusable } from './focusable';
import { focusTitle, focusTitleWhenRendered, isInTabBar } from './pageTitle';
import { scrollIntoRow } from './scrollIntoRow';

/** The last focused element of a page or popup, and the other controls there, nearest first. */
interface FocusPosition {
  readonly view: Element;
  readonly element: HTMLElement;
  readonly neighbors: readonly HTMLElement[];
}

/** Excludes text fields, because focusing one opens the keyboard on phones. */
const FOCUSABLE_SELECTOR = 'button, a[href], summary, [tabindex="0"], .ion-focusable';

/** One position for each page and popup, the latest last. */
let savedPositions: readonly FocusPosition[] = [];

/**
 * Moves the focus to the title of a page that opens, and back when the user returns. If the focused element is
 * removed or disabled, such as a deleted comment, moves the focus to a nearby control. Otherwise, users of a
 * keyboard or screen reader would lose their position on the page.
 */
export function restoreLostFocus(): void {
  /** Whether a click or the Tab key is moving the focus. */
  let isMovedByUser = false;
  const recordUserMove = (event: MouseEvent | KeyboardEvent) => {
    const isTabKey = 'key' in event && event.key === 'Tab';
    isMovedByUser = isTabKey || event.type === 'mousedown';
    setTimeout(() => {
      isMovedByUser = false;
      if (isTabKey) scrollIntoRow(document.activeElement);
    });
  };
  document.addEventListener('mousedown', recordUserMove, true);
  // On touch screens, the click follows immediately, and may remove the focused button.
  document.addEventListener('mouseup', recordUserMove, true);
  document.addEventListener('keydown', recordUserMove, true);
  let focusedElement: { readonly element: HTMLElement; readonly page: Element | null } | undefined;
  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof HTMLElement)) return;
    focusedElement = { element: target, page: target.closest('.ion-page') };
    const view = target.closest('ion-modal, ion-alert, .ion-page');
    if (view && view !== target) savePosition(view, target);
  });
  const handlePageEnter = ({ target }: Event) => {
    // Sheets send this event, too. Ionic moves the focus into them.
    if (target instanceof HTMLElement && !target.closest('ion-modal')) focusPage(target);
  };
  document.addEventListener('ionViewDidEnter', handlePageEnter, true);
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    focusedElement = undefined;
    if (relatedTarget || isMovedByUser || !(target instanceof HTMLElement)) return;
    // Check again in the next task, because the element may be removed by then.
    const wasDisabled = !isFocusable(target);
    const page = target.closest('.ion-page');
    setTimeout(() => (wasDisabled || !isFocusable(target)) && refocusNearby(target, page));
  });
  // Safari and Firefox fire no event when the focused element is removed.
  const observer = new MutationObserver(() => {
    if (!focusedElement || focusedElement.element.isConnected) return;
    const { element, page } = focusedElement;
    focusedElement = undefined;
    if (!isMovedByUser) setTimeout(() => refocusNearby(element, page));
  });
  observer.observe(document.body, { childList: true, subtree: true });
}

/** Focuses the last focused element, or one near it, unless another visible element has the focus. */
export function restorePreviousFocus(): void {
  const { activeElement: focusedElement, body } = document;
  if (focusedElement && focusedElement !== body && isFocusable(focusedElement)) return;
  focusPosition(savedPositions.findLast(({ view }) => isFocusable(view)));
}

function focusPage(page: HTMLElement): void {
  const { activeElement: focusedElement } = document;
  if (page.contains(focusedElement) || isInTabBar(focusedElement, page)) return;
  focusPosition(savedPositions.findLast(({ view }) => page.contains(view) && isFocusable(view)));
  if (!page.contains(document.activeElement)) focusTitleWhenRendered(page);
}

function focusPosition(position: FocusPosition | undefined): void {
  // On phones, focusing a text field would open the keyboard again.
  if (!position || opensKeyboard(position.element)) return;
  const nextElement = [position.element, ...position.neighbors].find(isFocusable);
  if (nextElement === position.element || (nextElement && isVisible(nextElement)))
    focusElement(nextElement);
}

function savePosition(view: Element, element: HTMLElement): void {
  const part = element.closest('ion-content') ?? view;
  const focusableElements = [...part.querySelectorAll<HTMLElement>(FOCUSABLE_SELECTOR)];
  const isAfter = (button: HTMLElement) =>
    element.compareDocumentPosition(button) & Node.DOCUMENT_POSITION_FOLLOWING;
  const controlsAfter = focusableElements.filter(isAfter);
  const controlsBefore = focusableElements
    .slice(0, focusableElements.length - controlsAfter.length)
    .reverse();
  savedPositions = [
    ...savedPositions.filter((position) => position.view !== view && position.view.isConnected),
    {
      view,
      element,
      neighbors: [...controlsAfter, ...controlsBefore],
    },
  ];
}

/**
 * Moves the focus to a nearby control. Does nothing if the user has cleared the focus by clicking next to it.
 */
function refocusNearby(element: HTMLElement, page: Element | null): void {
  if (document.activeElement !== document.body || opensKeyboard(element)) return;
  const inertArea = element.closest<HTMLElement>('[inert]');
  const refocus = () => {
    restorePreviousFocus();
    // The whole area was replaced, as when the user switches to the posts of another group.
    if (inertArea?.isConnected === false && document.activeElement === document.body)
      focusTitle(page);
  };
  if (inertArea) afterTransition(inertArea, refocus);
  else refocus();
}

function afterTransition(inertArea: HTMLElement, action: () => void): void {
  const check = () => {
    if (inertArea.isConnected && inertArea.inert) return;
    observer.disconnect();
    action();
  };
  const observer = new MutationObserver(check);
  observer.observe(document.body, { childList: true, subtree: true, attributeFilter: ['inert'] });
  check();
}

const opensKeyboard = (element: HTMLElement) =>
  element.matches('input, textarea') && matchMedia('(pointer: coarse)').matches;

/** Whether the element is in the visible part of the page. Virtual lists unmount rows outside it. */
function isVisible(element: Element): boolean {
  const { top, bottom } = element.getBoundingClientRect();
  return top >= 0 && bottom <= window.innerHeight;
}
