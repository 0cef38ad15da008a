import type { Person } from '../company/people/person';
import { type Survey, surveys } from '../company/surveys/surveys';
import { escapeText } from '../markup';
import type { RequestContext } from '../request-context';
import { backToAppLink } from './back-to-app';
import { createPage } from './page';

const MISSING_ANSWER_MESSAGE = 'Please answer this question.';

type Question = Survey['questions'][number];

/** The page of a survey, whose id is at the end of the path. */
export async function showSurvey(context: RequestContext, visitor: Person): Promise<Response> {
  const { company, request, parts } = context;
  const requestedSurvey = surveys(company).find(parts[0]?.split('/')[1] ?? '');
  if (!requestedSurvey) {
    const notice = `<p>It no longer accepts answers.</p>${backToAppLink(context)}`;
    return createPage('This survey has ended', notice, { status: 404 });
  }
  const isSent = request.method === 'POST';
  if (isSent) {
    const fields = await request.formData();
    const answers = requestedSurvey.questions.map(
      ({ id }) => [id, fields.getAll(id).map(String)] as const,
    );
    const givenAnswers = answers.filter(([, answer]) => answer.some(Boolean));
    surveys(company).answer(requestedSurvey, visitor, new Map(givenAnswers));
  }
  if (surveys(company).progress(requestedSurvey, visitor) === 'done') {
    const news = `<p>Your answers have arrived.</p>${backToAppLink(context)}`;
    return createPage('Thank you!', news, { isFormResult: true });
  }
  const givenAnswers = surveys(company).answersOf(requestedSurvey, visitor);
  const questions = requestedSurvey.questions.map((question) => {
    const answer = givenAnswers.get(question.id) ?? [];
    const isMissing = isSent && !question.isOptional && answer.length === 0;
    const line = isMissing
      ? `<p class="error missing" tabindex="-1">${MISSING_ANSWER_MESSAGE}</p>`
      : '';
    return `<div class="card" role="group" data-missing="${MISSING_ANSWER_MESSAGE}" aria-labelledby="about-${question.id}"><b id="about-${question.id}">${escapeText(question.question)}</b>${createQuestionFields(question, answer)}${line}</div>`;
  });
  const privacy = requestedSurvey.isAnonymous
    ? '<p>Nobody sees your name beside the answers.</p>'
    : '';
  return createPage(
    requestedSurvey.name,
    `<p>${escapeText(requestedSurvey.description)}</p>${privacy}<form method="post">${questions.join('')}<div class="actions"><button>Send</button></div></form>`,
  );
}

function createQuestionFields(
  { id, type, question, options, range, isOptional }: Question,
  answers: readonly string[],
) {
  if (type === 'text') {
    return `<textarea name="${id}" rows="4" aria-label="${escapeText(question)}" ${isOptional ? '' : 'required'}>${escapeText(answers[0] ?? '')}</textarea>`;
  }
  const optionLabels =
    options ?? Array.from({ length: range ?? 0 }, (_, index) => String(index + 1));
  const isMultipleChoice = type === 'multiple_choice';
  const cssClass = options ? 'choice' : 'pill';
  const rows = optionLabels.map((text, index) => {
    const value = options ? String(index) : text;
    const state = `${answers.includes(value) ? 'checked' : ''} ${isMultipleChoice ? '' : 'required'}`;
    return `<label class="${cssClass}"><input type="${isMultipleChoice ? 'checkbox' : 'radio'}" name="${id}" value="${value}" ${state}>${escapeText(text)}</label>`;
  });
  return options ? rows.join('') : `<div class="pills">${rows.join('')}</div>`;
}
