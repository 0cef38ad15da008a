import { focusElement, isFocusable } from './focusable';

/**
 * The toolkit takes the focus to every page that opens. The first one of a tab opens by itself, and by
 * then the user may be in the bar below it or in a sheet above.
 */
export function isInTabBar(focused: HTMLElement, title: HTMLElement): boolean {
  // The main page itself has the focus only until there is a title.
  if (!title.matches('h1, .ion-page') || focused.matches('.ion-page')) return false;
  const tab = title.closest('ion-nav ion-nav');
  const page = focused.closest('ion-nav > .ion-page');
  return tab !== null && (!page || page.contains(tab)) && isFocusable(focused);
}

/** The toolkit looks for a title as soon as a page is open. The code of that may still be on its way. */
export function focusTitleWhenRendered(page: HTMLElement): void {
  focusTitle(page);
  if (document.activeElement !== page) return;
  // The Tab key leaves an empty page for the browser's own buttons, and has chosen nothing by that.
  const isWaiting = () =>
    [page, document.body].some((element) => element === document.activeElement);
  const observer = new MutationObserver(() => {
    if (isWaiting()) focusTitle(page);
    if (!isWaiting()) observer.disconnect();
  });
  // Until the toolkit has drawn the bar around it, the title can't have the focus.
  observer.observe(page, { childList: true, subtree: true, attributeFilter: ['class'] });
}

export function focusTitle(page: Element | null): void {
  // A page of the web has its own title, and scrolls by keyboard once it has the focus.
  const titles = page?.querySelectorAll<HTMLElement>('h1, iframe') ?? [];
  const title = [...titles].find(isFocusable);
  if (!title) return;
  if (title.matches('h1')) title.tabIndex = -1;
  focusElement(title);
}
