import { initialsOf, tintOf } from '#/views/media/initials';
import type { Call } from '../../call';
import { people } from '../../company/people/people';
import type { Person } from '../../company/people/person';
import { escapeText } from '../../markup';
import type { Speaking } from '../speaking';
import { storedPicture } from '../storedPicture';
import type { Colleague } from './pickColleague';

/** The pairs of colours for people without a photo. */
const TINTS = 6;

interface Entered {
  readonly say: Speaking['say'];
  readonly typed: string;
  /** The address of the colleague who was chosen from the list: names may be shared. */
  readonly chosen: string;
}

/** A field that finds colleagues by their names. `pickColleague` brings it to life. */
export function colleagueField(call: Call, visitor: Person, { say, typed, chosen }: Entered) {
  const nearness = (person: Person) =>
    Number(person.managerId === visitor.managerId || person.managerId === visitor.id) +
    Number(person.department === visitor.department);
  const others = people(call.company)
    .all.filter((person) => person !== visitor)
    .sort((one, other) => nearness(other) - nearness(one));
  const colleagues = others.map(
    ({ email, fullName, designation, picture }): Colleague => ({
      email,
      name: fullName,
      work: designation,
      picture: picture && storedPicture(call, picture),
      initials: initialsOf(fullName),
      tint: tintOf(fullName, TINTS),
    }),
  );
  return `<div class="field who">
    <label for="who">${say('home_recognize_someone')}</label>
    <input id="who" name="who" required role="combobox" autocomplete="off" spellcheck="false" aria-autocomplete="list" aria-expanded="false" aria-controls="found" dir="auto" placeholder="${say('search_employee_here')}" value="${escapeText(typed)}">
    <input type="hidden" name="chosen" value="${escapeText(chosen)}">
    <ul id="found" role="listbox" aria-label="${say('search_result')}" hidden></ul>
    <script type="application/json" id="colleagues">${JSON.stringify(colleagues).replaceAll('<', '\\u003c')}</script>
  </div>`;
}
