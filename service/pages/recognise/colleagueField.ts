/*
 * Builds the HTML of the colleague search field together with the data that the browser script
 * needs. The other people of the company are sorted by how closely they work with the visitor,
 * reduced to `Colleague` entries and embedded as JSON. The script reads that JSON, fills the empty
 * list and writes the selected email into the hidden input, so the element ids and the name
 * `chosen` must stay the same in both places.
 */
import type { Call } from '../../call';
import { people } from '../../company/people/people';
import type { Person } from '../../company/people/person';
import { escapeText } from '../../markup';
import { initialsAndTint } from '../face';
import type { Speaking } from '../speaking';
import { storedPicture } from '../storedPicture';
import type { Colleague } from './pickColleague';

interface Entered {
  readonly speaking: Speaking;
  readonly typed: string;
  /** The email address of the selected colleague, because several people can have the same name. */
  readonly chosen: string;
}

/** Returns an input field for a colleague. `pickColleague` adds the suggestions. */
export function colleagueField(call: Call, visitor: Person, { speaking, typed, chosen }: Entered) {
  const { say, sayHere } = speaking;
  // Scores from 0 to 2. A person with the visitor's manager who is also in the visitor's
  // department gets 1 + 1 = 2, and a direct report in another department gets 1.
  const nearness = (person: Person) =>
    Number(person.managerId === visitor.managerId || person.managerId === visitor.id) +
    Number(person.department === visitor.department);
  // `filter` returns a new array, so `sort` doesn't reorder the company's own list. People with
  // equal scores keep their order.
  const others = people(call.company)
    .all.filter((person) => person !== visitor)
    .sort((one, other) => nearness(other) - nearness(one));
  const colleagues = others.map((person): Colleague => {
    const { email, fullName: name, designation: work, picture } = person;
    const address = picture && storedPicture(call, picture);
    return { email, name, work, picture: address, ...initialsAndTint(person) };
  });
  return `<div class="field who" data-missing="${sayHere('choose_colleague')}">
    <label for="who">${say('home_recognize_someone')}</label>
    <div class="search"><span id="face"></span><input id="who" name="who" required role="combobox" autocomplete="off" spellcheck="false" aria-autocomplete="list" aria-expanded="false" aria-controls="found" dir="auto" placeholder="${say('search_employee_here')}" value="${escapeText(typed)}"></div>
    <ul id="found" role="listbox" aria-label="${say('search_result')}" hidden></ul>
    <input type="hidden" name="chosen" value="${escapeText(chosen)}">
    <script type="application/json" id="colleagues">${JSON.stringify(colleagues).replaceAll('<', '\\u003c')}</script>
  </div>`;
}
