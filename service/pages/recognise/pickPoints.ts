/** Runs in the visitor's browser, so it stands alone. The usual amounts are a tap away. */
export function pickPoints(): void {
  const field = document.querySelector<HTMLInputElement>('#points');
  for (const button of document.querySelectorAll<HTMLElement>('[data-points]')) {
    button.addEventListener('click', () => {
      if (field) field.value = button.dataset.points ?? '';
    });
  }
}
