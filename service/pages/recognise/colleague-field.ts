import { people } from '../../company/people/people';
import type { Person } from '../../company/people/person';
import { escapeText } from '../../markup';
import type { RequestContext } from '../../request-context';
import { getInitialsAndColor } from '../avatar';
import { storedPicture } from '../stored-picture';
import type { Translator } from '../translator';
import type { Colleague } from './pick-colleague';

interface FieldInput {
  readonly translator: Translator;
  readonly typedName: string;
  /** The email address of the selected colleague, because several people can have the same name. */
  readonly selectedEmail: string;
}

/** Returns an input field for a colleague. `pickColleague` adds the suggestions. */
export function colleagueField(
  context: RequestContext,
  visitor: Person,
  { translator, typedName, selectedEmail }: FieldInput,
) {
  const { text, websiteText } = translator;
  const nearness = (person: Person) =>
    Number(person.managerId === visitor.managerId || person.managerId === visitor.id) +
    Number(person.department === visitor.department);
  const otherColleagues = people(context.company)
    .all.filter((person) => person !== visitor)
    .sort((a, b) => nearness(b) - nearness(a));
  const colleagues = otherColleagues.map((person): Colleague => {
    const { email, fullName: name, designation: work, picture } = person;
    const url = picture && storedPicture(context, picture);
    return { email, name, work, picture: url, ...getInitialsAndColor(person) };
  });
  return `<div class="field who" data-missing="${websiteText('choose_colleague')}">
    <label for="who">${text('home_recognize_someone')}</label>
    <div class="search"><span id="face"></span><input id="who" name="who" required role="combobox" autocomplete="off" spellcheck="false" aria-autocomplete="list" aria-expanded="false" aria-controls="found" dir="auto" placeholder="${text('search_employee_here')}" value="${escapeText(typedName)}"></div>
    <ul id="found" role="listbox" aria-label="${text('search_result')}" hidden></ul>
    <input type="hidden" name="chosen" value="${escapeText(selectedEmail)}">
    <script type="application/json" id="colleagues">${JSON.stringify(colleagues).replaceAll('<', '\\u003c')}</script>
  </div>`;
}
