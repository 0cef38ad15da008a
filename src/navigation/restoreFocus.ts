import { focusElement, isFocusable } from './focusable';
import { focusTitle, focusTitleWhenRendered, isInTabBar } from './pageTitle';
import { scrollIntoRow } from './scrollIntoRow';

/** The focused element of a page or popup, and the other buttons there, the nearest first. */
interface FocusPosition {
  readonly view: Element;
  readonly element: HTMLElement;
  /** Its attribute, which says whether the Tab key comes there. */
  readonly tabIndex: string | null;
  readonly neighbors: readonly HTMLElement[];
}

/** No text fields: a phone would show its keyboard. */
const FOCUSABLE_SELECTOR = 'button, a[href], summary, [tabindex="0"], .ion-focusable';

/** The toolkit sets this attribute on what had the focus when it left a page. */
const LAST_FOCUS_ATTRIBUTE = 'ion-last-focus';

/** The latest last, one for each page and popup. */
let savedPositions: readonly FocusPosition[] = [];

/**
 * Keeps the place of people who use a keyboard or a screen reader when the focused element is gone, as a
 * deleted comment is, or can't have the focus for a while, as in a form that is being sent.
 */
export function restoreLostFocus(): void {
  /** True while a press or the Tab key moves the focus, not the toolkit. */
  let isMovedByUser = false;
  const noteMove = (event: MouseEvent | KeyboardEvent) => {
    const isByTab = 'key' in event && event.key === 'Tab';
    isMovedByUser = isByTab || event.type === 'mousedown';
    setTimeout(() => {
      isMovedByUser = false;
      if (isByTab) scrollIntoRow(document.activeElement);
    });
  };
  document.addEventListener('mousedown', noteMove, true);
  // After a tap, the click comes at once, and may take away the button that has the focus.
  document.addEventListener('mouseup', noteMove, true);
  document.addEventListener('keydown', noteMove, true);
  let focused: { readonly element: HTMLElement; readonly page: Element | null } | undefined;
  document.addEventListener('focusin', ({ target, relatedTarget: before }) => {
    if (!(target instanceof HTMLElement)) return;
    focused = { element: target, page: target.closest('.ion-page') };
    if (!isMovedByUser && before instanceof HTMLElement && isInTabBar(before, target))
      return focusElement(before);
    const place =
      target.hasAttribute(LAST_FOCUS_ATTRIBUTE) &&
      savedPositions.find(({ element }) => element === target);
    if (place) return focusSavedElement(place);
    removeFocusAttributes(target);
    const view = target.closest('ion-modal, ion-alert, .ion-page');
    if (view && view !== target) savePosition(view, target);
    if (!isMovedByUser && target.matches('.ion-page')) focusTitleWhenRendered(target);
  });
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    focused = undefined;
    if (relatedTarget || isMovedByUser || !(target instanceof HTMLElement)) return;
    // It may be free again, or gone, a moment later.
    const isTaken = !isFocusable(target);
    const page = target.closest('.ion-page');
    setTimeout(() => (isTaken || !isFocusable(target)) && refocusNearby(target, page));
  });
  // Safari and Firefox tell nobody that the focused element is gone.
  const observer = new MutationObserver(() => {
    if (!focused || focused.element.isConnected) return;
    const { element, page } = focused;
    focused = undefined;
    if (!isMovedByUser) setTimeout(() => refocusNearby(element, page));
  });
  observer.observe(document.body, { childList: true, subtree: true });
}

/** Goes back to where the focus was, or next to it, if nothing has it, or only a sheet that is gone. */
export function restorePreviousFocus(): void {
  const { activeElement: focused, body } = document;
  if (focused && focused !== body && isFocusable(focused)) return;
  const place = savedPositions.findLast(({ view }) => isFocusable(view));
  // On a phone the focus may still be in a text field, and returning it would bring back the keyboard.
  if (!place || opensKeyboard(place.element)) return;
  const next = [place.element, ...place.neighbors].find(isFocusable);
  if (next === place.element || (next && isVisible(next))) focusElement(next);
}

function savePosition(view: Element, element: HTMLElement): void {
  const part = element.closest('ion-content') ?? view;
  const all = [...part.querySelectorAll<HTMLElement>(FOCUSABLE_SELECTOR)];
  const isAfter = (button: HTMLElement) =>
    element.compareDocumentPosition(button) & Node.DOCUMENT_POSITION_FOLLOWING;
  const after = all.filter(isAfter);
  const before = all.slice(0, all.length - after.length).reverse();
  savedPositions = [
    ...savedPositions.filter((place) => place.view !== view && place.view.isConnected),
    { view, element, tabIndex: element.getAttribute('tabindex'), neighbors: [...after, ...before] },
  ];
}

/**
 * Gives an element the focus again. Done by the toolkit, it would be left out of the Tab key's round; and of
 * the toolkit's own buttons only the frame around them would have the focus, which no key presses.
 */
function focusSavedElement({ element, tabIndex }: FocusPosition): void {
  element.removeAttribute(LAST_FOCUS_ATTRIBUTE);
  if (tabIndex === null) element.removeAttribute('tabindex');
  else element.setAttribute('tabindex', tabIndex);
  // Chromium has taken the focus away with the attribute.
  focusElement(element);
}

/** The toolkit comes back to the first thing that it has marked in a page, and never takes a mark away. */
function removeFocusAttributes(element: HTMLElement): void {
  for (const highlighted of document.querySelectorAll(`[${LAST_FOCUS_ATTRIBUTE}]`)) {
    const page = highlighted.parentElement?.closest('.ion-page');
    if (page?.contains(element)) highlighted.removeAttribute(LAST_FOCUS_ATTRIBUTE);
  }
}

/** Only when the element was taken away or disabled: pressing beside it clears the focus on purpose. */
function refocusNearby(element: HTMLElement, page: Element | null): void {
  if (document.activeElement !== document.body || opensKeyboard(element)) return;
  const busy = element.closest<HTMLElement>('[inert]');
  const goBack = () => {
    restorePreviousFocus();
    // All of it made way for something else, as the posts of one group do for those of another.
    if (busy?.isConnected === false && document.activeElement === document.body) focusTitle(page);
  };
  if (busy) afterTransition(busy, goBack);
  else goBack();
}

function afterTransition(busy: HTMLElement, action: () => void): void {
  const check = () => {
    if (busy.isConnected && busy.inert) return;
    observer.disconnect();
    action();
  };
  const observer = new MutationObserver(check);
  observer.observe(document.body, { childList: true, subtree: true, attributeFilter: ['inert'] });
  check();
}

const opensKeyboard = (element: HTMLElement) =>
  element.matches('input, textarea') && matchMedia('(pointer: coarse)').matches;

/** Long lists remove rows when the user scrolls on: those out of sight don't get the focus. */
function isVisible(element: Element): boolean {
  const { top, bottom } = element.getBoundingClientRect();
  return top >= 0 && bottom <= window.innerHeight;
}
