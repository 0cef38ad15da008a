import type { Call } from '../call';
import { awards, awardWith } from '../company/awards/awards';
import { nominations } from '../company/awards/nominations';
import type { Company } from '../company/company';
import { NotPossible } from '../company/not-possible';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { ledger } from '../company/points';
import { thank } from '../company/recognition';
import { coreValues } from '../company/values';
import { escapeText } from '../markup';
import { backToApp, page } from './page';

/** Where colleagues are thanked and nominated for awards. */
export async function recognise(call: Call, visitor: Person): Promise<Response> {
  const { company, request } = call;
  const fields = request.method === 'POST' ? await request.formData() : undefined;
  const problem = fields && send(company, visitor, fields);
  if (fields && !problem) {
    return page('It is on its way!', `<p>That was kind of you.</p>${backToApp(call)}`);
  }
  const before = (name: string) => escapeText(String(fields?.get(name) ?? ''));
  const others = people(company).all.filter((person) => person !== visitor);
  const toGive = ledger(company).balance(visitor, 'toGive');
  return page(
    'Recognise a colleague',
    `<form method="post">
      <label for="who">Who?</label>
      <input id="who" name="who" list="colleagues" required value="${before('who')}">
      <datalist id="colleagues">${others.map(({ email, fullName }) => option(email, fullName)).join('')}</datalist>
      <label for="what">What do they get?</label>
      <select id="what" name="what">${option('thanks', 'A thank-you')}${awards.map(({ id, name, points }) => option(id, `A nomination: ${name}, ${points} points`)).join('')}</select>
      <label for="points">Points with a thank-you (you have ${toGive})</label>
      <input id="points" name="points" type="number" min="0" max="${toGive}" value="${before('points') || Math.min(25, toGive)}">
      <label for="value">For which of our values?</label>
      <select id="value" name="value">${coreValues.map(({ id, name }) => option(id, name)).join('')}</select>
      <label for="text">What have they done?</label>
      <textarea id="text" name="text" rows="5" required>${before('text')}</textarea>
      <p class="error" role="alert">${escapeText(problem ?? '')}</p>
      <button>Send</button>
    </form>`,
    problem ? 422 : 200,
  );
}

const option = (value: string, text: string) =>
  `<option value="${escapeText(value)}">${escapeText(text)}</option>`;

/** Some type a name instead of choosing from the list; a namesake has to be chosen. */
function colleagueCalled(company: Company, typed: string): Person | undefined {
  const name = typed.trim().toLocaleLowerCase();
  const namesakes = people(company).all.filter(
    (each) => each.fullName.toLocaleLowerCase() === name,
  );
  return namesakes.length === 1 ? namesakes[0] : people(company).withEmail(typed);
}

/** What is wrong with it, if anything. */
function send(company: Company, visitor: Person, fields: FormData): string | undefined {
  const field = (name: string) => String(fields.get(name) ?? '');
  const colleague = colleagueCalled(company, field('who'));
  if (!colleague) return 'Please choose a colleague from the list.';
  const award = awardWith(field('what'));
  const [text, coreValueId, points] = [field('text'), field('value'), Number(field('points'))];
  if (!coreValues.some(({ id }) => id === coreValueId)) return 'Please choose one of our values.';
  try {
    if (award) {
      nominations(company).nominate(visitor, award, [colleague], { citation: text, coreValueId });
    } else thank(company, visitor, colleague, { text, coreValueId, points });
    return undefined;
  } catch (error) {
    if (error instanceof NotPossible) return error.message;
    throw error;
  }
}
