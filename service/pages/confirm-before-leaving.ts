/**
 * Asks the user to confirm before the back arrow discards what they have entered. Runs in the
 * browser, so it can't refer to anything outside this function.
 */
export function confirmBeforeLeaving(): void {
  const dialog = document.querySelector('dialog');
  const arrow = document.querySelector<HTMLAnchorElement>('.back');
  let hasEntries = false;
  document.addEventListener('input', () => {
    hasEntries = true;
  });
  arrow?.addEventListener('click', (event) => {
    if (!hasEntries) return;
    event.preventDefault();
    dialog?.showModal();
  });
  dialog?.addEventListener('close', () => {
    if (dialog.returnValue === 'leave' && arrow) location.assign(arrow.href);
  });
}
