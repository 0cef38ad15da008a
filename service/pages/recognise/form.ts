import type { Call } from '../../call';
import { awards } from '../../company/awards/awards';
import type { Person } from '../../company/people/person';
import { ledger } from '../../company/points';
import { signPicture } from '../../company/signs';
import { coreValues } from '../../company/values';
import { escapeText } from '../../markup';
import type { Speaking } from '../speaking';
import { storedPicture } from '../storedPicture';
import { colleagueField } from './colleagueField';

interface Entered {
  readonly speaking: Speaking;
  /** The values of a form that was rejected. */
  readonly fields?: FormData;
  readonly problem?: string;
}

const usualPoints = 25;
const otherPoints = [10, 25, 50, 100];

export function recognitionForm(call: Call, visitor: Person, entered: Entered): string {
  const { fields, problem = '' } = entered;
  const { say, points: amount } = entered.speaking;
  const toGive = ledger(call.company).balance(visitor, 'toGive');
  const before = (name: string, otherwise = '') => String(fields?.get(name) ?? otherwise);

  const oneOf = (name: string, first: string) => (value: string) =>
    `<input type="radio" name="${name}" value="${value}"${value === before(name, first) ? ' checked' : ''}>`;
  const picture = (path: string) => `<img src="${storedPicture(call, path)}" alt="">`;

  const whatRadio = oneOf('what', 'thanks');
  const thanks = `<label class="tile">${whatRadio('thanks')}${picture(signPicture('heart', '#d9486e'))}<span>${say('appreciate')}</span></label>`;
  const prizes = awards.map(
    ({ id, name, icon, points }) =>
      `<label class="tile">${whatRadio(id)}${picture(icon)}<span><bdi>${escapeText(name)}</bdi><small>${amount(points)}</small></span></label>`,
  );
  const valueRadio = oneOf('value', coreValues[0]?.id ?? '');
  const values = coreValues.map(
    ({ id, name }) =>
      `<label class="pill">${valueRadio(id)}${picture(`values/${id}.svg`)}<bdi>${escapeText(name)}</bdi></label>`,
  );
  const quick = otherPoints
    .filter((points) => points <= toGive)
    .map(
      (points) => `<button type="button" class="pill" data-points="${points}">${points}</button>`,
    );

  return `<form method="post" data-lost="${say('outcome_unknown')} ${say('try_again')}">
    ${colleagueField(call, visitor, { speaking: entered.speaking, typed: before('who'), chosen: before('chosen') })}
    <fieldset><legend>${say('reward_recognition')}</legend><div class="tiles">${thanks}${prizes.join('')}</div></fieldset>
    <div class="field points">
      <label for="points">${say('how_many_points_do_you_wish_to_send', say('point_text'))}</label>
      <input id="points" name="points" type="number" inputmode="numeric" step="any" value="${escapeText(before('points', String(Math.min(usualPoints, toGive))))}" aria-describedby="to-give">
      <div class="pills">${quick.join('')}</div>
      <span id="to-give" class="hint">${say('points_to_give', amount(toGive))}</span>
    </div>
    <fieldset><legend>${say('core_values')}</legend><div class="pills">${values.join('')}</div></fieldset>
    <div class="field" data-missing="${say('please_enter_message')}">
      <label for="text">${say('add_your_comment')}</label>
      <textarea id="text" name="text" required dir="auto">${escapeText(before('text'))}</textarea>
    </div>
    <div class="actions">
      <p class="error" role="alert" dir="auto">${escapeText(problem)}</p>
      <button>${say('send')}</button>
    </div>
  </form>`;
}
