import { randomUUID } from 'node:crypto';
import type { Call } from '../call';
import { area } from '../company/company';
import { sendInPlace } from './sendInPlace';

/** What became of every form that the website has taken, by the number that it carried. */
const outcomes = area('forms', () => new Map<string, Promise<Response>>());

/**
 * Has a page take its form. What comes of it stands at an address of its own, so that going back or
 * loading it again sends nothing; and a form that does come twice is taken once.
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
    // Nothing was done: the same form may come again.
    known.delete(number);
    return withNumbers(answer.clone());
  }
  const query = new URLSearchParams(url.search);
  query.set('sent', number);
  return new Response(null, { status: 303, headers: { location: `${url.pathname}?${query}` } });
}

/** Each form gets a number whenever it is shown, and is another one the next time. */
async function withNumbers(page: Response): Promise<Response> {
  const content = await page.text();
  const numbered = content.replace(
    /<form method="post"[^>]*>/g,
    (form) => `${form}<input type="hidden" name="form" value="${randomUUID()}">`,
  );
  return new Response(`${numbered}<script>(${sendInPlace})()</script>`, page);
}
