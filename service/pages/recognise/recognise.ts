import { textIn } from '#/messages/text';
import type { Call } from '../../call';
import { awardWith } from '../../company/awards/awards';
import { nominations } from '../../company/awards/nominations';
import type { Company } from '../../company/company';
import { NotPossible } from '../../company/not-possible';
import { people } from '../../company/people/people';
import type { Person } from '../../company/people/person';
import { thank } from '../../company/recognition';
import { coreValueWith } from '../../company/values';
import { escapeText } from '../../markup';
import { drawingOf } from '../../pictures/sign';
import { askBeforeLeaving } from '../askBeforeLeaving';
import { arrowToApp, backToApp } from '../backToApp';
import { confetti } from '../confetti';
import { page } from '../page';
import { type Speaking, speakingTo } from '../speaking';
import { storedPicture } from '../storedPicture';
import { recognitionForm } from './form';
import { pickColleague } from './pickColleague';
import { pickPoints } from './pickPoints';

/** The page on which users thank colleagues and nominate them for awards. */
export async function recognise(call: Call, visitor: Person): Promise<Response> {
  const { company, request } = call;
  const fields = request.method === 'POST' ? await request.formData() : undefined;
  const speaking = await speakingTo(call, visitor);
  const { language, say, points: amount } = speaking;
  const outcome = fields && send(company, visitor, fields, speaking);
  const frame = { language, wayBack: arrowToApp(call, say('go_back')) };
  if (outcome && typeof outcome !== 'string') {
    const { colleague, kind, value, text, points } = outcome;
    const card = storedPicture(call, `recognitions/${kind}/${value}/${colleague.id}.svg`);
    const isNominated = kind === 'awards';
    return page(
      isNominated
        ? textIn(language, 'all_done')
        : `${colleague.fullName}${textIn(language, 'recognized')}`,
      `<div class="sent"><img src="${card}" alt="" width="1080" height="480">${points > 0 ? `<b>${drawingOf('star')}${amount(points)}</b>` : ''}${confetti}</div>
      ${isNominated ? `<p>${escapeText(colleague.fullName)}: ${say('awaiting_review')}</p>` : ''}
      <blockquote class="card" dir="auto">${escapeText(text)}</blockquote>
      <div class="actions">${backToApp(call, say('home'))}</div>`,
      { ...frame, isNews: true },
    );
  }
  const form = recognitionForm(call, visitor, { speaking, fields, problem: outcome });
  return page(textIn(language, 'recognise'), form + leaveQuestion(say), {
    ...frame,
    status: outcome ? 422 : 200,
    scripts: [pickColleague, pickPoints, askBeforeLeaving],
  });
}

const leaveQuestion = (say: Speaking['say']) =>
  `<dialog aria-labelledby="leave"><h2 id="leave">${say('webview_alert_title')}</h2><p>${say('webview_alert_subtitle')}</p>
    <form method="dialog" class="answers"><button class="plain">${say('cancel')}</button><button class="danger" value="leave">${say('go_back')}</button></form></dialog>`;

/**
 * Finds a colleague by their typed name or email address. Returns `undefined` if several people
 * have this name, because the user must then select one from the list.
 */
function colleagueCalled(company: Company, typed: string): Person | undefined {
  const name = typed.trim().toLocaleLowerCase();
  const namesakes = people(company).all.filter(
    (each) => each.fullName.toLocaleLowerCase() === name,
  );
  return namesakes.length === 1 ? namesakes[0] : people(company).withEmail(typed.trim());
}

interface Sent {
  readonly colleague: Person;
  readonly kind: 'appreciate' | 'awards';
  readonly value: string;
  readonly text: string;
  /** The points that were given with the thank-you. */
  readonly points: number;
}

/** Sends a thank-you or nomination. Returns it, or an error message for the user. */
function send(
  company: Company,
  visitor: Person,
  fields: FormData,
  { sayHere }: Speaking,
): Sent | string {
  const field = (name: string) => String(fields.get(name) ?? '');
  const colleague =
    people(company).withEmail(field('chosen')) ?? colleagueCalled(company, field('who'));
  if (!colleague) return sayHere('choose_colleague');
  const award = awardWith(field('what'));
  const [text, coreValueId, points] = [field('text'), field('value'), Number(field('points'))];
  if (!coreValueWith(coreValueId)) return 'Please choose one of our values.';
  try {
    if (award) {
      nominations(company).nominate(visitor, award, [colleague], { citation: text, coreValueId });
    } else thank(company, visitor, colleague, { text, coreValueId, points });
    const sent = { colleague, value: coreValueId, text };
    return award ? { ...sent, kind: 'awards', points: 0 } : { ...sent, kind: 'appreciate', points };
  } catch (error) {
    if (error instanceof NotPossible) return error.message;
    throw error;
  }
}
