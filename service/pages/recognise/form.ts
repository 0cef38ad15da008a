/*
 * Builds the recognition form as an HTML string, both for the first visit and for a form that was
 * rejected. The submitted values pass through `previousValue`, which the text fields use directly
 * and the radio buttons through `oneOf`, so the user doesn't lose their input. The visitor's
 * balance of points to give limits the suggested amounts. Text that comes from users or company
 * data is escaped here, while the translator's texts go in as they are.
 */
import { awards } from '../../company/awards/awards';
import { iconPicture } from '../../company/icons';
import type { Person } from '../../company/people/person';
import { pointsLedger } from '../../company/points';
import { coreValues } from '../../company/values';
import { escapeText } from '../../markup';
import type { RequestContext } from '../../request-context';
import { storedPicture } from '../stored-picture';
import type { Translator } from '../translator';
import { colleagueField } from './colleague-field';

interface FormInput {
  readonly translator: Translator;
  /** The values of a form that was rejected. */
  readonly fields?: FormData;
  readonly problem?: string;
}

/**
 * Suggested amount for a new form, lowered to the balance if that is smaller: with 18 points left,
 * the field starts at 18.
 */
const DEFAULT_POINTS = 25;
const pointChoices = [10, 25, 50, 100];

export function recognitionForm(
  context: RequestContext,
  visitor: Person,
  enteredValues: FormInput,
): string {
  const { fields, problem = '' } = enteredValues;
  const { text, points: amount } = enteredValues.translator;
  const toGive = pointsLedger(context.company).balance(visitor, 'toGive');
  // The default applies only if the form has no such field or there is no earlier form. A field
  // that the user cleared is an empty string, which `??` keeps, so it stays empty.
  const previousValue = (name: string, defaultValue = '') =>
    String(fields?.get(name) ?? defaultValue);

  // Takes the group's name and default first and returns a function that makes one radio button.
  // The button is checked if its value equals the earlier choice, or the default if there was
  // none.
  const oneOf = (name: string, defaultValue: string) => (value: string) =>
    `<input type="radio" name="${name}" value="${value}"${value === previousValue(name, defaultValue) ? ' checked' : ''}>`;
  const picture = (path: string) => `<img src="${storedPicture(context, path)}" alt="">`;

  const whatRadio = oneOf('what', 'thanks');
  const thanks = `<label class="tile">${whatRadio('thanks')}${picture(iconPicture('heart', '#d9486e'))}<span>${text('appreciate')}</span></label>`;
  const prizes = awards.map(
    ({ id, name, icon, points }) =>
      `<label class="tile">${whatRadio(id)}${picture(icon)}<span><bdi>${escapeText(name)}</bdi><small>${amount(points)}</small></span></label>`,
  );
  // Preselects the first core value. With no core values the default is an empty string and the
  // group has no buttons.
  const valueRadio = oneOf('value', coreValues[0]?.id ?? '');
  const values = coreValues.map(
    ({ id, name }) =>
      `<label class="pill">${valueRadio(id)}${picture(`values/${id}.svg`)}<bdi>${escapeText(name)}</bdi></label>`,
  );
  // Leaves out amounts above the balance: with 60 points to give, the buttons are 10, 25 and 50.
  // The browser script finds them by `data-points`, and `type="button"` stops them from submitting
  // the form.
  const quickChoices = pointChoices
    .filter((points) => points <= toGive)
    .map(
      (points) => `<button type="button" class="pill" data-points="${points}">${points}</button>`,
    );

  // `data-lost` holds the message for a lost connection, which the script that submits the form
  // reads. The paragraph with the role `alert` is present even without a problem, so that script
  // can put its message there.
  return `<form method="post" data-lost="${text('outcome_unknown')} ${text('try_again')}">
    ${colleagueField(context, visitor, { translator: enteredValues.translator, typedName: previousValue('who'), selectedEmail: previousValue('chosen') })}
    <fieldset><legend>${text('reward_recognition')}</legend><div class="tiles">${thanks}${prizes.join('')}</div></fieldset>
    <div class="field points">
      <label for="points">${text('how_many_points_do_you_wish_to_send', text('point_text'))}</label>
      <input id="points" name="points" type="number" inputmode="numeric" step="any" value="${escapeText(previousValue('points', String(Math.min(DEFAULT_POINTS, toGive))))}" aria-describedby="to-give">
      <div class="pills">${quickChoices.join('')}</div>
      <span id="to-give" class="hint">${text('points_to_give', amount(toGive))}</span>
    </div>
    <fieldset><legend>${text('core_values')}</legend><div class="pills">${values.join('')}</div></fieldset>
    <div class="field" data-missing="${text('please_enter_message')}">
      <label for="text">${text('add_your_comment')}</label>
      <textarea id="text" name="text" required dir="auto">${escapeText(previousValue('text'))}</textarea>
    </div>
    <div class="actions">
      <p class="error" role="alert" dir="auto">${escapeText(problem)}</p>
      <button>${text('send')}</button>
    </div>
  </form>`;
}
