/**
 * Submits forms with `fetch`, so that the entered values stay if it fails. A retry sends the same
 * form id, so the backend processes the form only once. After success, the result replaces the form
 * in the browser history. Runs in the browser, so it can't refer to anything outside this function.
 */
export function submitWithoutReload(): void {
  document.addEventListener('submit', async (event) => {
    const form = event.target;
    if (!(form instanceof HTMLFormElement) || form.method !== 'post') return;
    event.preventDefault();
    if (form.inert) return;

    const button = event.submitter;
    const showProblem = (...content: (string | Element)[]) => {
      const element = form.querySelector('[role=alert]') ?? document.createElement('p');
      // Below the button, the message could be outside the screen.
      if (!element.isConnected) button?.before(element);
      element.role = 'alert';
      element.className = 'error';
      element.replaceChildren(...content);
    };
    const fields = new FormData(form);
    if (button instanceof HTMLButtonElement) fields.set(button.name, button.value);
    form.inert = true;
    const failureMessage =
      form.dataset.lost ?? 'The connection was lost. Please send it again: it is taken only once.';
    try {
      const response = await fetch(location.href, { method: 'POST', body: fields });
      if (response.redirected) return location.replace(response.url);
      const page = new DOMParser().parseFromString(await response.text(), 'text/html');
      const problem = page.querySelector('form [role=alert]:not(:empty), main p')?.textContent;
      // A page instead of the form may offer a next step, such as signing in.
      const nextStep = page.querySelector('main > p + a');
      nextStep?.removeAttribute('class');
      showProblem(problem ?? failureMessage, ' ', nextStep ?? '');
    } catch {
      showProblem(failureMessage);
    }
    form.inert = false;
  });
}
