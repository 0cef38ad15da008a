export const isFocusable = (element: Element) =>
  element.getClientRects().length > 0 && !element.closest('[inert], [disabled], .button-disabled');

/** The toolkit's own buttons have the one that takes the focus inside them. */
export const focusElement = (element: HTMLElement) =>
  (element.shadowRoot?.querySelector<HTMLElement>('button, a') ?? element).focus({
    preventScroll: true,
  });
