import type { Call } from '../call';
import type { Person } from '../company/people/person';
import { type Survey, surveys } from '../company/surveys/surveys';
import { escapeText } from '../markup';
import { backToApp } from './backToApp';
import { page } from './page';

const askToAnswer = 'Please answer this question.';

type Question = Survey['questions'][number];

/** The page of a survey, whose id is at the end of the path. */
export async function survey(call: Call, visitor: Person): Promise<Response> {
  const { company, request, parts } = call;
  const found = surveys(company).find(parts[0]?.split('/')[1] ?? '');
  if (!found) return page('This survey has ended', backToApp(call), { status: 404 });
  const isSent = request.method === 'POST';
  if (isSent) {
    const fields = await request.formData();
    const answers = found.questions.map(({ id }) => [id, fields.getAll(id).map(String)] as const);
    const given = answers.filter(([, answer]) => answer.some(Boolean));
    surveys(company).answer(found, visitor, new Map(given));
  }
  if (surveys(company).progress(found, visitor) === 'done') {
    const news = `<p>Your answers have arrived.</p>${backToApp(call)}`;
    return page('Thank you!', news, { isNews: true });
  }
  const given = surveys(company).answersOf(found, visitor);
  const questions = found.questions.map((question) => {
    const answer = given.get(question.id) ?? [];
    const isMissing = isSent && !question.isOptional && answer.length === 0;
    const line = isMissing ? `<p class="error missing" tabindex="-1">${askToAnswer}</p>` : '';
    return `<div class="card" role="group" data-missing="${askToAnswer}" aria-labelledby="about-${question.id}"><b id="about-${question.id}">${escapeText(question.question)}</b>${fieldsOf(question, answer)}${line}</div>`;
  });
  const privacy = found.isAnonymous ? '<p>Nobody sees your name beside the answers.</p>' : '';
  return page(
    found.name,
    `<p>${escapeText(found.description)}</p>${privacy}<form method="post">${questions.join('')}<div class="actions"><button>Send</button></div></form>`,
  );
}

function fieldsOf(
  { id, type, question, options, range, isOptional }: Question,
  given: readonly string[],
) {
  if (type === 'text') {
    return `<textarea name="${id}" rows="4" aria-label="${escapeText(question)}" ${isOptional ? '' : 'required'}>${escapeText(given[0] ?? '')}</textarea>`;
  }
  const choices = options ?? Array.from({ length: range ?? 0 }, (_, index) => String(index + 1));
  const isMany = type === 'multiple_choice';
  const look = options ? 'choice' : 'pill';
  const rows = choices.map((text, index) => {
    const value = options ? String(index) : text;
    const state = `${given.includes(value) ? 'checked' : ''} ${isMany ? '' : 'required'}`;
    return `<label class="${look}"><input type="${isMany ? 'checkbox' : 'radio'}" name="${id}" value="${value}" ${state}>${escapeText(text)}</label>`;
  });
  return options ? rows.join('') : `<div class="pills">${rows.join('')}</div>`;
}
