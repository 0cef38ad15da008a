/**
 * Shows an error below each required field that is empty, as in the app. The browser's own message
 * would cover other parts of the form. Runs in the browser, so it can't refer to anything outside
 * this function.
 */
export function showMissingFields(): void {
  const findContainer = (field: Element) => field.closest<HTMLElement>('[data-missing]');

  document.addEventListener(
    'invalid',
    (event) => {
      const field = event.target as HTMLInputElement;
      const element = findContainer(field);
      if (!element) return;
      event.preventDefault();
      if (element.querySelector('.missing')) return;
      const line = document.createElement('p');
      line.className = 'error missing';
      line.id = `missing-${field.name}`;
      line.textContent = element.dataset.missing ?? '';
      element.append(line);
      field.setAttribute('aria-invalid', 'true');
      field.setAttribute('aria-describedby', line.id);
      // Focus the first invalid field.
      if (document.querySelector('.missing') === line) field.focus();
    },
    true,
  );
  const takeBack = ({ target }: Event) => {
    const element = findContainer(target as Element);
    element?.querySelector('.missing')?.remove();
    for (const field of element?.querySelectorAll('[aria-invalid]') ?? []) {
      field.removeAttribute('aria-invalid');
      field.removeAttribute('aria-describedby');
    }
  };
  document.addEventListener('input', takeBack);
  document.addEventListener('change', takeBack);
}
