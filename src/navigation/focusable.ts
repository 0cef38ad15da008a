export const isFocusable = (element: Element) =>
  element.getClientRects().length > 0 && !element.closest('[inert], [disabled], .button-disabled');

/** Focuses an element. Ionic's buttons have the focusable element in their shadow root. */
export const focusElement = (element: HTMLElement) =>
  (element.shadowRoot?.querySelector<HTMLElement>('button, a') ?? element).focus({
    preventScroll: true,
  });
