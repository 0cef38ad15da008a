/** Whoever has opened a field wants to write in it. One that comes with its page waits for that. */
export function focusOnceOpen(field: HTMLElement | null): void {
  field?.focus();
  if (!field || field === document.activeElement) return;
  const page = field.closest('.ion-page');
  page?.addEventListener('ionViewDidEnter', () => field.focus(), { once: true });
  // A page whose code came late is open already, but the toolkit hides its bar until that is drawn.
  const bar = field.closest('ion-header');
  if (!bar) return;
  const observer = new MutationObserver(() => {
    if (!bar.classList.contains('hydrated')) return;
    observer.disconnect();
    if (page?.contains(document.activeElement)) field.focus();
  });
  observer.observe(bar, { attributeFilter: ['class'] });
}
