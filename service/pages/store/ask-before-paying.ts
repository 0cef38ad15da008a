/**
 * Opens and closes the dialog that asks the user to confirm an order. It ignores the second tap of
 * a double tap. Runs in the browser, so it can't refer to anything outside this function.
 */
export function askBeforePaying(): void {
  document.addEventListener('click', ({ target }) => {
    if (!(target instanceof Element)) return;
    const name = target.closest<HTMLElement>('[data-opens]')?.dataset.opens;
    const dialog = name && document.querySelector<HTMLDialogElement>(`#${name}`);
    if (dialog) {
      dialog.showModal();
      dialog.style.pointerEvents = 'none';
      setTimeout(() => dialog.style.removeProperty('pointer-events'), 500);
    }
    // A click on the backdrop has the dialog itself as its target.
    const isLeft = target.closest('[data-closes]') || target instanceof HTMLDialogElement;
    const openDialog = target.closest('dialog');
    if (isLeft && !openDialog?.querySelector('[inert]')) openDialog?.close();
  });
}
