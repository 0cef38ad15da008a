import { randomUUID } from 'node:crypto';
import { companyArea } from '../company/company';
import type { RequestContext } from '../request-context';
import { submitWithoutReload } from './submit-without-reload';

/** The responses to submitted forms, by form id. */
const formResponses = companyArea('forms', () => new Map<string, Promise<Response>>());

/**
 * Processes each submitted form only once, even if the browser sends it again. It then redirects to
 * a URL that shows the result, so that reloading the page or going back doesn't submit the form
 * again.
 */
export async function handleFormOnce(
  context: RequestContext,
  render: () => Promise<Response>,
): Promise<Response> {
  const { company, request, url } = context;
  const responses = formResponses(company);
  if (request.method !== 'POST') {
    const outcome = await responses.get(url.searchParams.get('sent') ?? '');
    return addFormIds(outcome?.clone() ?? (await render()));
  }
  const formId = String((await request.clone().formData()).get('form') ?? randomUUID());
  const outcome = responses.get(formId) ?? render();
  responses.set(formId, outcome);
  const response = await outcome;
  if (!response.ok) {
    // The form was rejected, so allow it to be submitted again.
    responses.delete(formId);
    return addFormIds(response.clone());
  }
  const query = new URLSearchParams(url.search);
  query.set('sent', formId);
  return new Response(null, { status: 303, headers: { location: `${url.pathname}?${query}` } });
}

/** Adds a new id to each form of a page. */
async function addFormIds(page: Response): Promise<Response> {
  const content = await page.text();
  const contentWithIds = content.replace(
    /<form method="post"[^>]*>/g,
    (form) => `${form}<input type="hidden" name="form" value="${randomUUID()}">`,
  );
  return new Response(`${contentWithIds}<script>(${submitWithoutReload})()</script>`, page);
}
