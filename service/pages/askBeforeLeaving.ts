/**
 * Runs in the visitor's browser, so it stands alone. The arrow in the page's bar asks first where
 * something was entered that would be lost.
 */
export function askBeforeLeaving(): void {
  const question = document.querySelector('dialog');
  const arrow = document.querySelector<HTMLAnchorElement>('.back');
  let hasEntries = false;
  document.addEventListener('input', () => {
    hasEntries = true;
  });
  arrow?.addEventListener('click', (event) => {
    if (!hasEntries) return;
    event.preventDefault();
    question?.showModal();
  });
  question?.addEventListener('close', () => {
    if (question.returnValue === 'leave' && arrow) location.assign(arrow.href);
  });
}
