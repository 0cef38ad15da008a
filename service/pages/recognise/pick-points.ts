/**
 * Lets the user select common amounts with one tap. Runs in the browser, so it can't refer to
 * anything outside this function.
 */
export function pickPoints(): void {
  const field = document.querySelector<HTMLInputElement>('#points');
  const amounts = [...document.querySelectorAll<HTMLElement>('[data-points]')];
  if (!field) return;
  const highlightAmount = () => {
    for (const button of amounts) {
      button.ariaPressed = String(button.dataset.points === String(Number(field.value)));
    }
  };
  field.addEventListener('input', highlightAmount);
  for (const button of amounts) {
    button.addEventListener('click', () => {
      field.value = button.dataset.points ?? '';
      highlightAmount();
    });
  }
  highlightAmount();
}
