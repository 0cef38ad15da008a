/**
 * Runs in the visitor's browser, so it stands alone. A voucher is paid only after its question, which names
 * the price. The second tap of an impatient finger doesn't answer that.
 */
export function askBeforePaying(): void {
  document.addEventListener('click', ({ target }) => {
    if (!(target instanceof Element)) return;
    const name = target.closest<HTMLElement>('[data-opens]')?.dataset.opens;
    const question = name && document.querySelector<HTMLDialogElement>(`#${name}`);
    if (question) {
      question.showModal();
      question.style.pointerEvents = 'none';
      setTimeout(() => question.style.removeProperty('pointer-events'), 500);
    }
    // Beside it lies the backdrop, which counts as the dialog itself.
    const isLeft = target.closest('[data-closes]') || target instanceof HTMLDialogElement;
    const open = target.closest('dialog');
    if (isLeft && !open?.querySelector('[inert]')) open?.close();
  });
}
