import { focusElement, isFocusable } from './focusable';

/**
 * Whether the user has already focused the tab bar or a sheet. It keeps the focus, because the first page of a
 * tab opens without a user action.
 */
export function isInTabBar(focusedElement: Element | null, openedPage: HTMLElement): boolean {
  // The main page has the focus only until a title is rendered.
  if (!focusedElement || focusedElement.matches('body, .ion-page')) return false;
  const tab = openedPage.closest('ion-nav ion-nav');
  const page = focusedElement.closest('ion-nav > .ion-page');
  return tab !== null && (!page || page.contains(tab)) && isFocusable(focusedElement);
}

/** Focuses the title of a page, even if the code of the page is still loading. */
export function focusTitleWhenRendered(page: HTMLElement): void {
  focusTitle(page);
  if (page.contains(document.activeElement)) return;
  page.tabIndex = -1;
  focusElement(page);
  // On an empty page, the Tab key moves the focus out of the document. The title should still get it then.
  const isWaiting = () =>
    [page, document.body].some((element) => element === document.activeElement);
  const observer = new MutationObserver(() => {
    if (isWaiting()) focusTitle(page);
    if (!isWaiting()) observer.disconnect();
  });
  // The title can't have the focus until Ionic has rendered the toolbar around it.
  observer.observe(page, { childList: true, subtree: true, attributeFilter: ['class'] });
}

export function focusTitle(page: Element | null): void {
  // An embedded web page has a title of its own. It must have the focus to scroll by keyboard.
  const titles = page?.querySelectorAll<HTMLElement>('h1, iframe') ?? [];
  const title = [...titles].find(isFocusable);
  if (!title) return;
  if (title.matches('h1')) title.tabIndex = -1;
  focusElement(title);
}
