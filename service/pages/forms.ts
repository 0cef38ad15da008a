import { randomUUID } from 'node:crypto';
import type { Call } from '../call';
import { area } from '../company/company';
import { sendInPlace } from './sendInPlace';

/** The responses to submitted forms, by form id. */
const outcomes = area('forms', () => new Map<string, Promise<Response>>());

/**
 * Processes each submitted form only once, even if the browser sends it again. It then redirects to
 * a URL that shows the result, so that reloading the page or going back doesn't submit the form
 * again.
 */
export async function takeOnce(call: Call, draw: () => Promise<Response>): Promise<Response> {
  const { company, request, url } = call;
  const known = outcomes(company);
  if (request.method !== 'POST') {
    const outcome = await known.get(url.searchParams.get('sent') ?? '');
    return withNumbers(outcome?.clone() ?? (await draw()));
  }
  const number = String((await request.clone().formData()).get('form') ?? randomUUID());
  const outcome = known.get(number) ?? draw();
  known.set(number, outcome);
  const answer = await outcome;
  if (!answer.ok) {
    // The form was rejected, so allow it to be submitted again.
    known.delete(number);
    return withNumbers(answer.clone());
  }
  const query = new URLSearchParams(url.search);
  query.set('sent', number);
  return new Response(null, { status: 303, headers: { location: `${url.pathname}?${query}` } });
}

/** Adds a new id to each form of a page. */
async function withNumbers(page: Response): Promise<Response> {
  const content = await page.text();
  const numbered = content.replace(
    /<form method="post"[^>]*>/g,
    (form) => `${form}<input type="hidden" name="form" value="${randomUUID()}">`,
  );
  return new Response(`${numbered}<script>(${sendInPlace})()</script>`, page);
}
