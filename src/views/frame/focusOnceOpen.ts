/** Whoever has opened a field wants to write in it. One that comes with its page waits for that. */
export function focusOnceOpen(field: HTMLElement | null): void {
  field?.focus();
  if (!field || field === document.activeElement) return;
  const page = field.closest('.ion-page');
  page?.addEventListener('ionViewDidEnter', () => field.focus(), { once: true });
}
