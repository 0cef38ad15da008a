/**
 * Submits forms with `fetch`, so that the entered values stay if it fails. A retry sends the same
 * form id, so the backend processes the form only once. After success, the result replaces the form
 * in the browser history. Runs in the browser, so it can't refer to anything outside this function.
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
