/** Runs in the visitor's browser, so it stands alone. What has the focus is read out. */
export function readOut(): void {
  document.querySelector('h1')?.focus();
}
