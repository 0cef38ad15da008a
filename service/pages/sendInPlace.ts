/**
 * Runs in the visitor's browser, so it stands alone. A form that can't be sent stays as it was written, and
 * keeps its number: sent again, it is taken once. Once it was taken, the outcome replaces it in the
 * browser's history, so that going back doesn't show it again.
 */
export function sendInPlace(): void {
  document.addEventListener('submit', async (event) => {
    const form = event.target;
    if (!(form instanceof HTMLFormElement) || form.method !== 'post') return;
    event.preventDefault();
    if (form.inert) return;

    const tell = (problem: string) => {
      const known = form.querySelector('[role=alert]');
      const place = known ?? form.appendChild(document.createElement('p'));
      place.role = 'alert';
      place.className = 'error';
      place.textContent = problem;
    };
    const fields = new FormData(form);
    const button = event.submitter;
    if (button instanceof HTMLButtonElement) fields.set(button.name, button.value);
    form.inert = true;
    const lost =
      form.dataset.lost ?? 'The connection was lost. Please send it again: it is taken only once.';
    try {
      const answer = await fetch(location.href, { method: 'POST', body: fields });
      if (answer.redirected) return location.replace(answer.url);
      const page = new DOMParser().parseFromString(await answer.text(), 'text/html');
      const problem = page.querySelector('form [role=alert]:not(:empty), main p')?.textContent;
      tell(problem ?? lost);
    } catch {
      tell(lost);
    }
    form.inert = false;
  });
}
