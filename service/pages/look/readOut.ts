/** Runs in the visitor's browser, so it stands alone. What is new takes the focus, and is read out. */
export function readOut(): void {
  document.querySelector<HTMLElement>('[tabindex="-1"]')?.focus();
}
