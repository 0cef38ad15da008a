/*
 * Handles both the display and the submission of the recognition page at one address. A POST is
 * read and passed to `submitForm`, which finds the colleague, checks the core value and then
 * either nominates for an award or sends thanks with points. Its result decides the page: an
 * object leads to the confirmation with a card, a string returns the form with that message and
 * the entered values, and `undefined` means a first visit. Broken company rules arrive as
 * `RuleViolation` and become messages, while other errors pass through to the caller.
 */
import { textIn } from '#/messages/text';
import { awardWith } from '../../company/awards/awards';
import { nominations } from '../../company/awards/nominations';
import type { Company } from '../../company/company';
import { people } from '../../company/people/people';
import type { Person } from '../../company/people/person';
import { thankColleague } from '../../company/recognition';
import { RuleViolation } from '../../company/rule-violation';
import { coreValueWith } from '../../company/values';
import { escapeText } from '../../markup';
import { iconDrawing } from '../../pictures/icon';
import type { RequestContext } from '../../request-context';
import { backToAppArrow, backToAppLink } from '../back-to-app';
import { confetti } from '../confetti';
import { confirmBeforeLeaving } from '../confirm-before-leaving';
import { createPage } from '../page';
import { storedPicture } from '../stored-picture';
import { createTranslator, type Translator } from '../translator';
import { recognitionForm } from './form';
import { pickColleague } from './pick-colleague';
import { pickPoints } from './pick-points';

/** The page on which users thank colleagues and nominate them for awards. */
export async function showRecognitionPage(
  context: RequestContext,
  visitor: Person,
): Promise<Response> {
  const { company, request } = context;
  // The body of a request can be read only once, so the parsed fields are kept for both
  // `submitForm` and the form that is shown again.
  const fields = request.method === 'POST' ? await request.formData() : undefined;
  const translator = await createTranslator(context, visitor);
  const { language, text: translate, points: amount } = translator;
  // Stays `undefined` for requests other than POST, because nothing was submitted.
  const outcome = fields && submitForm(company, visitor, fields, translator);
  const frame = { language, backLink: backToAppArrow(context, translate('go_back')) };
  // Only the object of a successful submission passes this check. Strings are error messages and
  // continue to the form below.
  if (outcome && typeof outcome !== 'string') {
    const { colleague, kind, value, text, points } = outcome;
    // The path is made of the kind, the core value and the colleague's id, for example
    // `recognitions/awards/`, then the value and the id with `.svg`.
    const card = storedPicture(context, `recognitions/${kind}/${value}/${colleague.id}.svg`);
    const isNominated = kind === 'awards';
    return createPage(
      isNominated
        ? textIn(language, 'all_done')
        : `${colleague.fullName}${textIn(language, 'recognized')}`,
      `<div class="sent"><img src="${card}" alt="" width="1080" height="480">${points > 0 ? `<b>${iconDrawing('star')}${amount(points)}</b>` : ''}${confetti}</div>
      ${isNominated ? `<p>${escapeText(colleague.fullName)}: ${translate('awaiting_review')}</p>` : ''}
      <blockquote class="card" dir="auto">${escapeText(text)}</blockquote>
      <div class="actions">${backToAppLink(context, translate('home'))}</div>`,
      { ...frame, isFormResult: true },
    );
  }
  const form = recognitionForm(context, visitor, {
    translator,
    fields,
    problem: outcome,
  });
  // A rejected form is sent with status 422 and a first visit with 200. The scripts are passed as
  // functions and run in the browser, which is why they can't use imports or variables of this
  // module.
  return createPage(textIn(language, 'recognise'), form + leaveDialogTexts(translate), {
    ...frame,
    status: outcome ? 422 : 200,
    scripts: [pickColleague, pickPoints, confirmBeforeLeaving],
  });
}

/**
 * The form has the method `dialog`, so its buttons close the dialog without a request. The second
 * button sets the dialog's return value to `leave`, and a script can tell the two answers apart by
 * it.
 */
const leaveDialogTexts = (translate: Translator['text']) =>
  `<dialog aria-labelledby="leave"><h2 id="leave">${translate('webview_alert_title')}</h2><p>${translate('webview_alert_subtitle')}</p>
    <form method="dialog" class="answers"><button class="plain">${translate('cancel')}</button><button class="danger" value="leave">${translate('go_back')}</button></form></dialog>`;

/**
 * Finds a colleague by their typed name or email address. Returns `undefined` if several people
 * have this name, because the user must then select one from the list.
 */
function findColleagueByName(company: Company, typedText: string): Person | undefined {
  // Ignores case and outer spaces, so " anna berg " finds "Anna Berg". Accents still count here,
  // unlike in the browser's suggestions.
  const name = typedText.trim().toLocaleLowerCase();
  const namesakes = people(company).all.filter(
    (colleague) => colleague.fullName.toLocaleLowerCase() === name,
  );
  // Without exactly one namesake, the text is tried as an email address. If two people are called
  // "Anna Berg", neither is taken and the text is looked up as an address instead.
  return namesakes.length === 1 ? namesakes[0] : people(company).withEmail(typedText.trim());
}

interface SubmittedForm {
  readonly colleague: Person;
  readonly kind: 'appreciate' | 'awards';
  readonly value: string;
  readonly text: string;
  /** The points that were given with the thank-you. */
  readonly points: number;
}

/** Sends a thank-you or nomination. Returns it, or an error message for the user. */
function submitForm(
  company: Company,
  visitor: Person,
  fields: FormData,
  { websiteText }: Translator,
): SubmittedForm | string {
  // A missing field becomes an empty string, so the checks below needn't handle `null`.
  const field = (name: string) => String(fields.get(name) ?? '');
  // The hidden email comes first because it identifies one person even if names repeat. The typed
  // text counts only if that finds nobody, for example if the user typed a full name without
  // selecting a suggestion.
  const colleague =
    people(company).withEmail(field('chosen')) ?? findColleagueByName(company, field('who'));
  if (!colleague) return websiteText('choose_colleague');
  // Decides between the two kinds of recognition: if the submitted choice is the id of an award,
  // this is a nomination, otherwise a thank-you.
  const award = awardWith(field('what'));
  const [text, coreValueId, points] = [field('text'), field('value'), Number(field('points'))];
  // Runs before anything is stored, so a form without a known core value changes nothing.
  if (!coreValueWith(coreValueId)) return 'Please choose one of our values.';
  try {
    if (award) {
      nominations(company).nominate(visitor, award, [colleague], { citation: text, coreValueId });
    } else thankColleague(company, visitor, colleague, { text, coreValueId, points });
    const sentForm = { colleague, value: coreValueId, text };
    // A nomination reports 0 points even if the points field was filled, because `nominate`
    // doesn't receive them. The confirmation page then leaves out the points.
    return award
      ? { ...sentForm, kind: 'awards', points: 0 }
      : { ...sentForm, kind: 'appreciate', points };
  } catch (error) {
    // The message of a broken rule is meant for the user, and the form escapes it. Anything else
    // is thrown again, so that an unexpected failure doesn't look like a mistake in the form.
    if (error instanceof RuleViolation) return error.message;
    throw error;
  }
}
