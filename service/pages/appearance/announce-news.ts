/**
 * Focuses new content, so that screen readers announce it. Runs in the browser, so it can't refer
 * to anything outside this function.
 */
export function announceNews(): void {
  document.querySelector<HTMLElement>('[tabindex="-1"]')?.focus();
}
